/*
 * Answers what the home page shows: entries of one kind, such as quotes or quick actions, and the
 * cards of the menu. Both depend on the person's selected company, where 12 is the food company
 * and other values get the retail version. Department and roles narrow this further for a few
 * entries. The lists are constants, and answers are built anew from them, so nothing is remembered
 * between calls.
 */
import { serviceOrigin } from '../../src/core/hosts.ts'
import { E_SIGN_ROLES } from '../../src/services/permissions.ts'
import { EHomepageKind, homepageOperations, type MenuCard } from '../../src/services/tasks/homepage.ts'
import type { Person } from '../company.ts'
import { rolesOf } from '../hr/permission.ts'
import { isLecturer } from '../ic/learning/cast.ts'
import { answer } from '../service.ts'

/**
 * The texts carry their line breaks as markup, in small and in capital letters, so whatever shows
 * them has to cope with both.
 */
const quotes = [
  'Chào ngày mới!',
  'Việc nhỏ làm đều mỗi ngày<br>sẽ thành kết quả lớn.',
  'Hỏi sớm năm phút,<br>đỡ sửa cả buổi chiều.',
  'Khách nhớ nụ cười<BR>lâu hơn nhớ giá tiền.',
  'Một lời cảm ơn đúng lúc<br>đáng giá hơn mười lời khen muộn.',
]

/**
 * The optional permissions are passed on with the action and not tested here, so a person without
 * them still receives the entry. The order of this list is the order of the answer.
 */
const quickActions: [key: string, name: string, permissions?: string[]][] = [
  ['mail', 'Soạn Thư'],
  ['create_works', 'Yêu cầu tạo công'],
  ['service_point', 'Tạo phiếu chấm điểm chủ động'],
  ['maintenance', 'Tạo phiếu yêu cầu bảo trì'],
  ['scm', 'Tạo phiếu dịch vụ hàng hóa'],
  ['iot', 'Tạo phiếu hỗ trợ kỹ thuật'],
  ['tf_internal', 'Gửi góp ý'],
  ['voted', 'Tạo bình chọn'],
  ['task_work', 'Tạo công việc'],
  ['task_project', 'Tạo dự án', ['ic_api.forum.admin']],
  ['createGroup', 'Tạo nhóm mới'],
]

/** What the food company has a menu entry for. */
const madeAtFactory = ['mail', 'maintenance', 'voted', 'task_work', 'task_project']

/**
 * Builds the entries of all four kinds for one person, and the caller picks the kind it needs. A
 * kind that does not apply, such as the wheel outside department 222, is an empty list and not an
 * absent one.
 */
const entriesOf = ({ selectedCompany, mainPosition }: Person): Record<number, object[]> => ({
  [EHomepageKind.quote]: quotes.map(name => ({ name })),
  // Only the food company has its payslips made elsewhere.
  [EHomepageKind.payslip]: [
    selectedCompany === 12 ? { status: 1, link: `${serviceOrigin('www')}/payslip` } : { status: 2, link: '' },
  ],
  [EHomepageKind.quickAction]: quickActions
    .filter(([key]) => selectedCompany !== 12 || madeAtFactory.includes(key))
    .map(([key, name, permissions]) => ({ key, name, permissions })),
  // Only the store in Hải Phòng plays.
  [EHomepageKind.wheel]: mainPosition?.departmentId === 222 ? [{ status: 1, name: 'Vòng quay tri ân' }] : [],
})

// The kind is made a number to look up the entries, and an unknown one gives an empty list. Ids
// count positions after filtering, so they do not identify an action across companies: maintenance
// ends in -3 for retail and in -1 at the food company.
answer(homepageOperations.get_homepage)(({ kind }, me) => ({
  data: (entriesOf(me)[Number(kind)] ?? []).map((entry, i) => ({ id: `${kind}-${i}`, ...entry })),
}))

/**
 * The keys are one string split at single spaces, so a doubled space would produce an entry with
 * an empty key.
 */
type Card = [keyObj: string, title: string, keys: string]

/**
 * Cards and their keys are answered in this order. A key that some people may not have is listed
 * here all the same and taken out for them by isFor.
 */
const retail: Card[] = [
  [
    'hr',
    'Nhân sự',
    'checkin timesheet leaves approveWorks approveLeaves approveRequests approveOvertime salary contact timeWorking create_works historyLeaves overtimeCreate overtimeMe salaryDashboard salaryWeb profile cardBusiness signature resetPassword',
  ],
  ['RPZK', 'Xếp ca', 'rpzkSchedule rpzkStore'],
  ['eform', 'Quy trình phê duyệt', 'eformWait eformMe'],
  ['tasks', 'Công việc', 'projects taskAssignToMe taskAssignByMe taskFollowed taskApproved taskReport'],
  ['lnd', 'Học tập', 'lnd_student lnd_lecturer lnd_subjects lnd_manager'],
  ['ic', 'Giao tiếp nội bộ', 'announcements magazine voted'],
  ['mail', 'Hộp thư', 'mail mail_star mail_send mail_draf mail_trash mail_create'],
  ['forum', 'Diễn đàn', 'TopicTab GroupTab Rating'],
  ['kwf', 'Vận hành thông minh', 'kwf_create kwf_handled_list kwf_created_list'],
  ['maintent', 'Bảo trì', 'maintenance'],
  ['iot', 'Hỗ trợ kỹ thuật', 'iot'],
  ['scm', 'Dịch vụ hàng hóa', 'scm'],
  ['servicepoint', 'Chấm điểm', 'gradingActive gradingStore gradingList issues qualityReport'],
  ['deploy', 'Triển khai', 'deployPrograms deployWorks deployApprove'],
  ['tfexticket', 'Chăm sóc khách hàng', 'ticketAssign ticketMe ticketFollow'],
  ['tfticket', 'Lắng nghe nhân viên', 'ticketInternalMe ticketInternalFollow ticketInternalCompany tf_internal'],
  ['rm', 'Quản lý rủi ro', 'rmAssigned rmBackLogs rmFollowing'],
  ['booking', 'Đặt tài nguyên', 'booking'],
  ['folders', 'Tài liệu', 'documents createFolder'],
  ['partner', 'Đối tác', 'cardOffer wheel'],
]

/** The food company has no stores, and people there sign up for their shifts themselves. */
const factory: Card[] = [
  [
    'hr',
    'Nhân sự',
    'checkin timesheet leaves registerWorks approveWorks approveLeaves approveRequests salary contact profile',
  ],
  ['maintent', 'Bảo trì xưởng', 'maintenance'],
  ['eform', 'Quy trình phê duyệt', 'eformWait eformMe'],
  ['tasks', 'Công việc', 'taskAssignToMe taskAssignByMe projects'],
  ['ic', 'Giao tiếp nội bộ', 'announcements voted'],
  ['mail', 'Hộp thư', 'mail mail_send mail_create'],
  ['folders', 'Tài liệu', 'documents createFolder'],
]

/** The company's own words for what people use most. */
const titles: Record<string, string> = {
  leaves: 'Nghỉ phép',
  historyLeaves: 'Lịch sử phép',
  salary: 'Thu nhập',
  salaryDashboard: 'Điểm thưởng',
  contact: 'Danh bạ',
  create_works: 'Tạo công',
  overtimeCreate: 'Xin làm thêm',
  overtimeMe: 'Giờ làm thêm',
  profile: 'Hồ sơ',
  signature: 'Chữ ký',
  approveLeaves: 'Duyệt phép',
  approveRequests: 'Duyệt yêu cầu',
  rpzkSchedule: 'Lịch của tôi',
  rpzkStore: 'Lịch cửa hàng',
  projects: 'Dự án',
  taskReport: 'Báo cáo',
  kwf_created_list: 'Phiếu tôi tạo',
  issues: 'Phiếu không đạt',
  deployWorks: 'Việc của tôi',
}

/** Entries that the organisation gives to some people only, by their roles. */
const restricted: Record<string, readonly string[]> = { signature: E_SIGN_ROLES }
/**
 * Teaching is decided by isLecturer and not by a role. For a key in restricted one matching role
 * is enough, and a key that is not listed there is open to everybody, so a new entry is visible
 * until it is restricted.
 */
const isFor = (key: string, me: Person) =>
  key === 'lnd_lecturer'
    ? isLecturer(me)
    : !restricted[key] || rolesOf(me).some(role => restricted[key]!.includes(role))

// Filters the keys before giving them titles. Somebody without a signing role gets the same card
// for staff matters, just without signature. A key absent from titles goes out with an undefined
// title, and a card would still be sent if its last entry were filtered out.
answer(homepageOperations.getMenuCards)((_, me) => ({
  data: (me.selectedCompany === 12 ? factory : retail).map(
    ([keyObj, title, keys]): MenuCard => ({
      keyObj,
      title,
      data: keys
        .split(' ')
        .filter(key => isFor(key, me))
        .map(keyApp => ({ keyApp, title: titles[keyApp] })),
    }),
  ),
}))
