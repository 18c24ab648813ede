import { registry } from '@/navigation/registry'
import type { Feature } from '@/navigation/routes'
import { legacyComments } from '@/record/comments/feature'
import { ticketPieces } from '@/record/page/feature'
import { workApproval } from './attendance/approval/feature'
import { workList } from './attendance/approval/workList/feature'
import { checkIn } from './attendance/checkIn/feature'
import { createWork } from './attendance/createNewWorks/feature'
import { face } from './attendance/face/feature'
import { attendance } from './attendance/feature'
import { ownTime } from './attendance/ownTime/feature'
import { employeeRequests } from './attendance/requests/feature'
import { formControls } from './bpm/controls/gallery/feature'
import { formCreation } from './bpm/create/feature'
import { formDetail } from './bpm/detail/feature'
import { bpm } from './bpm/feature'
import { flows } from './bpm/flows/feature'
import { formFollowers } from './bpm/followers/feature'
import { formLists } from './bpm/lists/feature'
import { formTables } from './bpm/tables/feature'
import { deployments } from './deployments/feature'
import { programmes } from './deployments/programmes/feature'
import { deploymentStores } from './deployments/stores/feature'
import { deploymentWorks } from './deployments/works/feature'
import { eforms } from './eforms/feature'
import { home } from './home/feature'
import { income } from './income/feature'
import { salary } from './income/salary/feature'
import { learningClasses } from './learning/classes/feature'
import { learningExam } from './learning/exam/feature'
import { learning } from './learning/feature'
import { learningHome } from './learning/home/feature'
import { learningManager } from './learning/manager/feature'
import { learningPlayer } from './learning/player/feature'
import { learningSubject } from './learning/subject/feature'
import { leaveApproval } from './leaves/approval/feature'
import { leaves } from './leaves/feature'
import { leaveForm } from './leaves/form/feature'
import { leaveHistory } from './leaves/history/feature'
import { mail } from './mail/feature'
import { mailLists } from './mail/lists/feature'
import { mailReading } from './mail/reading/feature'
import { mailWriting } from './mail/writing/feature'
import { announcements } from './news/announcements/feature'
import { comments } from './news/comments/feature'
import { news } from './news/feature'
import { forum } from './news/forum/feature'
import { groups } from './news/groups/feature'
import { threads } from './news/threads/feature'
import { overtime } from './overtime/feature'
import { businessCard } from './profile/businessCard/feature'
import { directory } from './profile/directory/feature'
import { profile } from './profile/feature'
import { profileSections } from './profile/sections/feature'
import { signatureDocuments } from './profile/signature/documents/feature'
import { signatureSetup } from './profile/signature/setup/feature'
import { treeCompany } from './profile/treeCompany/feature'
import { riskConclusion } from './risk/conclusion/feature'
import { riskExplaining } from './risk/explaining/feature'
import { risk } from './risk/feature'
import { riskLists } from './risk/lists/feature'
import { riskTicket } from './risk/ticket/feature'
import { checkListCreation } from './service_points/create/feature'
import { checkListDetail } from './service_points/detail/feature'
import { evidence } from './service_points/evidence/feature'
import { servicePoints } from './service_points/feature'
import { checkListFilter } from './service_points/filter/feature'
import { failedChecks } from './service_points/issues/feature'
import { checkListLists } from './service_points/lists/feature'
import { qualityReport } from './service_points/report/feature'
import { scoring } from './service_points/scoring/feature'
import { shifts } from './shifts/feature'
import { shiftRegistration } from './shifts/registration/feature'
import { schedule } from './shifts/schedule/feature'
import { storeSchedule } from './shifts/store/feature'
import { shiftTickets } from './shifts/tickets/feature'
import { tasks } from './tasks/feature'
import { taskForm } from './tasks/form/feature'
import { taskLists } from './tasks/lists/feature'
import { projects } from './tasks/projects/feature'
import { externalTickets } from './tickets/external/feature'
import { externalFilters } from './tickets/external/filters/feature'
import { externalLists } from './tickets/external/lists/feature'
import { externalResults } from './tickets/external/results/feature'
import { externalTicket } from './tickets/external/ticket/feature'
import { requestCreation } from './tickets/internal/create/feature'
import { requestDetail } from './tickets/internal/detail/feature'
import { internalTickets } from './tickets/internal/feature'
import { requestLists } from './tickets/internal/lists/feature'
import { campaignForm } from './tickets/stores/form/feature'
import { campaignHandling } from './tickets/stores/handling/feature'
import { campaignLists } from './tickets/stores/lists/feature'
import { maintenance } from './tickets/stores/maintenance'
import { campaignRequester } from './tickets/stores/requester/feature'
import { iotScm } from './tickets/stores/support'
import { booking } from './workspace/booking/feature'
import { documents } from './workspace/documents/feature'
import { workspace } from './workspace/feature'

/** The features of the application, one line each. */
export const features: Feature[] = [
  home,
  attendance,
  leaves,
  shifts,
  profile,
  income,
  salary,
  overtime,
  mail,
  news,
  maintenance,
  iotScm,
  internalTickets,
  externalTickets,
  tasks,
  taskForm,
  taskLists,
  projects,
  bpm,
  formCreation,
  flows,
  formFollowers,
  formTables,
  formDetail,
  formLists,
  formControls,
  eforms,
  learning,
  learningHome,
  learningManager,
  learningSubject,
  learningPlayer,
  learningExam,
  learningClasses,
  servicePoints,
  deployments,
  programmes,
  deploymentWorks,
  deploymentStores,
  risk,
  riskTicket,
  riskLists,
  riskExplaining,
  riskConclusion,
  workspace,
  booking,
  documents,
  profileSections,
  directory,
  businessCard,
  treeCompany,
  signatureSetup,
  signatureDocuments,
  comments,
  legacyComments,
  checkIn,
  ownTime,
  workApproval,
  workList,
  face,
  leaveForm,
  leaveHistory,
  leaveApproval,
  employeeRequests,
  shiftRegistration,
  schedule,
  storeSchedule,
  createWork,
  shiftTickets,
  ticketPieces,
  mailLists,
  mailReading,
  mailWriting,
  announcements,
  forum,
  threads,
  groups,
  campaignLists,
  campaignForm,
  campaignHandling,
  campaignRequester,
  requestLists,
  requestDetail,
  requestCreation,
  externalLists,
  externalFilters,
  externalResults,
  externalTicket,
  scoring,
  evidence,
  checkListLists,
  checkListFilter,
  checkListDetail,
  checkListCreation,
  qualityReport,
  failedChecks,
]

registry.register(features)
