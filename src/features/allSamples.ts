import type { Sample } from '../navigation/routes'
import { samples as legacyComments } from '../record/comments/samples.ts'
import { samples as ticketPieces } from '../record/page/samples.ts'
import { samples as shell } from '../shell/samples.ts'
import { samples as workApproval } from './attendance/approval/samples.ts'
import { samples as workList } from './attendance/approval/workList/samples.ts'
import { samples as checkIn } from './attendance/checkIn/samples.ts'
import { samples as createWork } from './attendance/createNewWorks/samples.ts'
import { samples as face } from './attendance/face/samples.ts'
import { samples as ownTime } from './attendance/ownTime/samples.ts'
import { samples as employeeRequests } from './attendance/requests/samples.ts'
import { samples as attendance } from './attendance/samples.ts'
import { samples as formControls } from './bpm/controls/gallery/samples.ts'
import { samples as formCreation } from './bpm/create/samples.ts'
import { samples as formDetail } from './bpm/detail/samples.ts'
import { samples as flows } from './bpm/flows/samples.ts'
import { samples as formFollowers } from './bpm/followers/samples.ts'
import { samples as formLists } from './bpm/lists/samples.ts'
import { samples as bpm } from './bpm/samples.ts'
import { samples as formTables } from './bpm/tables/samples.ts'
import { samples as programmes } from './deployments/programmes/samples.ts'
import { samples as deployments } from './deployments/samples.ts'
import { samples as deploymentStores } from './deployments/stores/samples.ts'
import { samples as deploymentWorks } from './deployments/works/samples.ts'
import { samples as eforms } from './eforms/samples.ts'
import { samples as home } from './home/samples.ts'
import { samples as salary } from './income/salary/samples.ts'
import { samples as learning } from './learning/samples.ts'
import { samples as leaveApproval } from './leaves/approval/samples.ts'
import { samples as leaveForm } from './leaves/form/samples.ts'
import { samples as leaveHistory } from './leaves/history/samples.ts'
import { samples as leaves } from './leaves/samples.ts'
import { samples as mailLists } from './mail/lists/samples.ts'
import { samples as mailReading } from './mail/reading/samples.ts'
import { samples as mail } from './mail/samples.ts'
import { samples as mailWriting } from './mail/writing/samples.ts'
import { samples as announcements } from './news/announcements/samples.ts'
import { samples as comments } from './news/comments/samples.ts'
import { samples as forum } from './news/forum/samples.ts'
import { samples as groups } from './news/groups/samples.ts'
import { samples as news } from './news/samples.ts'
import { samples as threads } from './news/threads/samples.ts'
import { samples as overtime } from './overtime/samples.ts'
import { samples as businessCard } from './profile/businessCard/samples.ts'
import { samples as directory } from './profile/directory/samples.ts'
import { samples as profile } from './profile/samples.ts'
import { samples as profileSections } from './profile/sections/samples.ts'
import { samples as signatureDocuments } from './profile/signature/documents/samples.ts'
import { samples as signatureSetup } from './profile/signature/setup/samples.ts'
import { samples as treeCompany } from './profile/treeCompany/samples.ts'
import { samples as riskConclusion } from './risk/conclusion/samples.ts'
import { samples as riskExplaining } from './risk/explaining/samples.ts'
import { samples as riskLists } from './risk/lists/samples.ts'
import { samples as risk } from './risk/samples.ts'
import { samples as riskTicket } from './risk/ticket/samples.ts'
import { samples as checkListCreation } from './service_points/create/samples.ts'
import { samples as checkListDetail } from './service_points/detail/samples.ts'
import { samples as evidence } from './service_points/evidence/samples.ts'
import { samples as checkListFilter } from './service_points/filter/samples.ts'
import { samples as failedChecks } from './service_points/issues/samples.ts'
import { samples as checkListLists } from './service_points/lists/samples.ts'
import { samples as qualityReport } from './service_points/report/samples.ts'
import { samples as servicePoints } from './service_points/samples.ts'
import { samples as scoring } from './service_points/scoring/samples.ts'
import { samples as shiftRegistration } from './shifts/registration/samples.ts'
import { samples as shifts } from './shifts/samples.ts'
import { samples as schedule } from './shifts/schedule/samples.ts'
import { samples as storeSchedule } from './shifts/store/samples.ts'
import { samples as shiftTickets } from './shifts/tickets/samples.ts'
import { samples as taskForm } from './tasks/form/samples.ts'
import { samples as taskLists } from './tasks/lists/samples.ts'
import { samples as projects } from './tasks/projects/samples.ts'
import { samples as externalFilters } from './tickets/external/filters/samples.ts'
import { samples as externalLists } from './tickets/external/lists/samples.ts'
import { samples as externalResults } from './tickets/external/results/samples.ts'
import { samples as externalTickets } from './tickets/external/samples.ts'
import { samples as externalTicket } from './tickets/external/ticket/samples.ts'
import { samples as requestCreation } from './tickets/internal/create/samples.ts'
import { samples as requestDetail } from './tickets/internal/detail/samples.ts'
import { samples as requestLists } from './tickets/internal/lists/samples.ts'
import { samples as internalTickets } from './tickets/internal/samples.ts'
import { samples as campaignForm } from './tickets/stores/form/samples.ts'
import { samples as campaignHandling } from './tickets/stores/handling/samples.ts'
import { samples as campaignLists } from './tickets/stores/lists/samples.ts'
import { samples as campaignRequester } from './tickets/stores/requester/samples.ts'
import { samples as booking } from './workspace/booking/samples.ts'
import { samples as documents } from './workspace/documents/samples.ts'
import { samples as workspace } from './workspace/samples.ts'

/** How to open each route. Scripts read this in plain Node, so a `samples.ts` imports nothing but types. */
export const samples: Record<string, Sample> = {
  ...attendance,
  ...bpm,
  ...formCreation,
  ...flows,
  ...formFollowers,
  ...formTables,
  ...formDetail,
  ...formLists,
  ...formControls,
  ...deployments,
  ...programmes,
  ...deploymentWorks,
  ...deploymentStores,
  ...eforms,
  ...home,
  ...salary,
  ...overtime,
  ...learning,
  ...leaves,
  ...mail,
  ...news,
  ...profile,
  ...risk,
  ...riskTicket,
  ...riskLists,
  ...riskExplaining,
  ...riskConclusion,
  ...servicePoints,
  ...shifts,
  ...taskForm,
  ...taskLists,
  ...projects,
  ...externalTickets,
  ...internalTickets,
  ...workspace,
  ...booking,
  ...documents,
  ...profileSections,
  ...directory,
  ...businessCard,
  ...treeCompany,
  ...signatureSetup,
  ...signatureDocuments,
  ...comments,
  ...legacyComments,
  ...checkIn,
  ...ownTime,
  ...workApproval,
  ...workList,
  ...face,
  ...leaveForm,
  ...leaveHistory,
  ...leaveApproval,
  ...employeeRequests,
  ...shiftRegistration,
  ...schedule,
  ...storeSchedule,
  ...createWork,
  ...shiftTickets,
  ...ticketPieces,
  ...mailLists,
  ...mailReading,
  ...mailWriting,
  ...announcements,
  ...forum,
  ...threads,
  ...groups,
  ...campaignLists,
  ...campaignForm,
  ...campaignHandling,
  ...campaignRequester,
  ...requestLists,
  ...requestDetail,
  ...requestCreation,
  ...externalLists,
  ...externalFilters,
  ...externalResults,
  ...externalTicket,
  ...scoring,
  ...evidence,
  ...checkListLists,
  ...checkListFilter,
  ...checkListDetail,
  ...checkListCreation,
  ...qualityReport,
  ...failedChecks,
  ...shell,
}
