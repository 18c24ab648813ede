/*
 * Puts together the notices one person sees, from templates that give an age in minutes, a module
 * number, a link and the text. The person's company and roles decide which groups of templates are
 * joined; the joined list is then sorted by age, and only after that numbered and given full
 * addresses. Many templates look up records such as tasks, mails or leaves, so that the notice
 * opens something that exists. When no record fits, the notice is left out or falls back to a
 * general text.
 */
import { serviceOrigin } from '../../src/core/hosts.ts'
import { ELeaveStatus } from '../../src/services/hr/leave/leaveStatus.ts'
import { AnnouncementStatus } from '../../src/services/ic/announcement.ts'
import { EListType, TaskStatus } from '../../src/services/tasks/taskRules.ts'
import { isSample } from '../collection.ts'
import { isWithin, type Person } from '../company.ts'
import { eforms } from '../eform/records.ts'
import { leaves } from '../hr/leave/records.ts'
import { internalRequests } from '../tasks/internalRequestSeeds.ts'
import { codeOf, listOf, taskPerson } from '../tasks/work/records.ts'
import { announcements, mayDecide } from './announcement.ts'
import { groupSeeds } from './forum/groupSeeds.ts'
import { threadSeeds } from './forum/threadSeeds.ts'
import { copyOf, isMine, mails } from './mail/records.ts'

/**
 * Both are in minutes, the unit of a Seed's first field: a day is 1440, so `day + 2 * hour` means
 * 1560 minutes ago.
 */
const [hour, day] = [60, 24 * 60]

/** The link begins with its service: "hr/me/leaves". ":id" is the number of the notice. */
type Seed = [minutesAgo: number, module: number, link: string, title: string, content: string, canApprove?: boolean]

/** What people hear of in every company. */
const everywhere = (me: Person): Seed[] => {
  // The company needs a group, and the first one found needs a thread: both ids are read below
  // without a check.
  const group = groupSeeds().find(({ companyId }) => companyId === me.selectedCompany)!
  const thread = threadSeeds().find(({ groupId }) => groupId === group.id)!
  // Tasks that people gave themselves are dropped, because the notice names somebody else as the
  // giver.
  const given = listOf(EListType.toMe, me).rows.filter(one => isSample(one) && one.createdBy !== me.zeniId)
  // A new task is preferred, then the first of any status. With an empty list this is undefined
  // and the notice is left out.
  const task = given.find(one => one.status === TaskStatus.new) ?? given[0]
  // The first message must come from somebody else, since the notice names its sender. Without
  // such a mail the notice stays, but links to the inbox and uses a stock sender and subject.
  const mail = mails.all().find(one => isSample(one) && copyOf(one, me) && !isMine(one.messages[0]!, me))
  /** Nobody hears from themselves. */
  const by = (name: string) => (name === me.fullName ? 'Bùi Thị Lan' : name)
  // The order of rows is free, as notificationSeeds sorts them. `satisfies Seed` keeps a row
  // inside a conditional spread a tuple; otherwise it would widen to a plain array and not fit the
  // return type.
  return [
    ...(task
      ? [
          [
            35,
            5,
            `tasks/tasks_v2/task/${task.id}`,
            `${taskPerson(task.createdBy)?.fullName} giao việc cho bạn`,
            `[${codeOf(task)}] ${task.name}`,
          ] satisfies Seed,
        ]
      : []),
    [70, 12, `ic/forum/${thread.id}/detail`, 'Có bài mới bạn quan tâm', `${group.name}: “${thread.name}”`],
    [
      130,
      21,
      `ic/internal_mail/inbox${mail ? `/detail/${mail.id}` : ''}`,
      `Thư mới từ ${mail?.messages?.[0]?.from?.name ?? by('Lê Thu Hà')}`,
      mail?.subject ?? 'Mở hộp thư để đọc.',
    ],
    [5 * hour, 11, 'ic/changes/:id', 'Quorvane có phiên bản mới', 'Xem những gì vừa thay đổi.'],
  ]
}

/**
 * Four rows are always there, the first in one of two wordings; a form, an internal request and
 * department 211 add one each, so the list has four to seven.
 */
const atRetail = (me: Person): Seed[] => {
  // The creator is tested first, so only this person's own forms need a first step with at least
  // one action.
  const form = eforms
    .all()
    .find(({ createdBy, approveds }) => createdBy === me.zeniId && approveds[0]!.actions![0]!.isDone)
  // Leaves are matched by the employee's `id`, not by the `zeniId` that forms and requests use.
  const leave = leaves
    .all()
    .find(one => isSample(one) && one.employeeId === me.id && one.status === ELeaveStatus.APPROVED)
  // The date in the text is cut from positions 5 to 10 of `from` and turned round, so MM-DD reads
  // DD/MM.
  return [
    leave
      ? [
          10,
          3,
          `hr/me/leaves/DetailOfMyLeave/${leave.id}`,
          'Phép năm của bạn đã được duyệt',
          `${leave.approverName} đồng ý cho bạn nghỉ ngày ${leave.from.slice(5, 10).split('-').reverse().join('/')}.`,
        ]
      : [10, 3, 'hr/me/timesheet', 'Bảng công tuần này đã có', 'Xem giờ vào, giờ ra của bạn, và báo khi thiếu công.'],
    ...(form
      ? [
          [
            6 * hour,
            4,
            `eform/forms/detail/${form.id}`,
            'Phiếu của bạn đã qua một bước duyệt',
            `${form.code} · ${form.formName}`,
          ] satisfies Seed,
        ]
      : []),
    ...(internalRequests.all().some(({ createdBy }) => createdBy === me.zeniId)
      ? [
          [
            day,
            9,
            'tasks/tfticket',
            'Góp ý của bạn đã có trả lời',
            'Phòng Nhân sự cảm ơn bạn và sẽ thử từ tháng sau.',
          ] satisfies Seed,
        ]
      : []),
    ...(me.mainPosition?.departmentId === 211
      ? [
          [
            day + 2 * hour,
            15,
            'tasks/maintenance/create/list',
            'Phiếu bảo trì đã hoàn tất',
            'Máy lạnh quầy 2 chạy lại.',
          ] satisfies Seed,
        ]
      : []),
    [
      day + 3 * hour,
      4,
      'eform/forms?form_export_result_id=phieu-thang-nay',
      'File bạn xuất đã sẵn sàng',
      'Danh sách phiếu yêu cầu. Nhấn để tải về.',
    ],
    [2 * day, 3, 'hr/me/checkin', 'Bạn quên chấm công?', 'Ca sáng chưa có giờ vào. Nhấn để chấm công.'],
    [8 * day, 14, 'ic/announcements/all/detail/7', 'Thông báo mới', 'Tạm dừng nhận phiếu quà tặng.'],
  ]
}

/** The food company has few of the features, and no stores. */
const atFactory = (): Seed[] => {
  // Nothing here depends on the person, so everybody in company 12 gets the same rows. Without a
  // pending leave within department 300 the first row is missing.
  const waiting = leaves.all().find(one => one.status === ELeaveStatus.PENDING && isWithin(one.departmentId, 300))
  // Their order in the collection sets their age, nine days apart: the first is 1 day old, the
  // second 10, the third 19.
  const news = announcements.all().filter(({ companyId }) => companyId === 12)
  return [
    ...(waiting
      ? [
          [
            15,
            3,
            `hr/supervisor/approveleave/${waiting.id}`,
            `${waiting.employee?.fullName} xin nghỉ phép`,
            `${waiting.reason}. Nhấn để xem và duyệt.`,
          ] satisfies Seed,
        ]
      : []),
    ...news.map(
      ({ id, name }, at): Seed => [(1 + at * 9) * day, 14, `ic/announcements/all/detail/${id}`, 'Thông báo mới', name],
    ),
  ]
}

const ofRisk: Seed = [
  23 * hour,
  22,
  'tasks/rmticket/detail/3302?tab=1',
  'Cần giải trình phiếu báo rủi ro #RR3302',
  'Cửa hàng Lê Lợi có đơn thiếu chứng từ giao hàng.',
]

const ofManagers = (me: Person): Seed[] => {
  const waiting = announcements.all().filter(({ status }) => status === AnnouncementStatus.waiting)
  // An announcement this person may decide comes first. Otherwise any waiting one is shown, and
  // the last field of its row, `canApprove`, comes from the same mayDecide check.
  const toDecide = waiting.find(one => mayDecide(one, me)) ?? waiting[0]
  return [
    [
      5,
      3,
      'hr/supervisor/employeerequest?employeeRequestId=700&type=1',
      'Nguyễn Thị An chờ bạn duyệt công',
      'Quên chấm công lúc vào ca.',
    ],
    ...(toDecide
      ? [
          [
            4 * hour,
            14,
            `ic/announcements/approve/detail/${toDecide.id}`,
            'Thông báo chờ duyệt',
            toDecide.name,
            mayDecide(toDecide, me),
          ] satisfies Seed,
        ]
      : []),
    ...(me.mainPosition?.departmentId === 211 ? [ofRisk] : []),
    [9 * day, 30, 'bpm/forms/detail/purchase-done', 'Phiếu đã hoàn tất', 'Đề nghị mua sắm văn phòng phẩm.'],
  ]
}

/** What comes every week, and on which day and hour before now. */
const weekly: Seed[] = [
  [3 * day, 26, 'hr/rpzk', 'Đã có lịch ca tuần mới', 'Xem ca của bạn, và báo quản lý nếu cần đổi.'],
  [4 * day + 2 * hour, 14, 'ic/announcements', 'Bản tin nội bộ', 'Người mới, ngày vui và những con số trong tuần.'],
  [
    5 * day + hour,
    24,
    'ic/lnd/subject/security',
    'Khoá học đang chờ bạn',
    'An toàn thông tin: học xong là có chứng nhận.',
  ],
  [
    6 * day + 4 * hour,
    20,
    'tasks/deploy/doing/detail/501',
    'Chương trình mới tại cửa hàng',
    'Trưng bày quầy theo mùa: xem việc của cửa hàng bạn.',
  ],
]
/**
 * The four weekly rows are repeated 13 times, which makes 52 notices. The oldest is 12 weeks plus
 * 6 days and 4 hours back, a little over 90 days.
 */
const weeks = 13

/** Everything that this person has been told in a quarter of a year, the newest first. */
export const notificationSeeds = (me: Person) =>
  [
    ...everywhere(me),
    ...(me.selectedCompany === 12
      ? atFactory()
      : [
          ...atRetail(me),
          ...(me.roles.includes('employee') ? [] : ofManagers(me)),
          ...Array.from({ length: weeks }, (_, week) =>
            weekly.map(([minutes, ...rest]): Seed => [minutes + week * 7 * day, ...rest]),
          ).flat(),
        ]),
  ]
    .toSorted(([one], [other]) => one - other)
    .map(([minutes, module, link, title, content, canApprove], index) => {
      // Numbers follow the sorted order, so the newest is 1, and one more recent row moves the
      // numbers of all older ones. This must come after the sort and before `:id` is filled in.
      const id = index + 1
      // With id 4, "ic/changes/:id" gives the service "ic" and the path "changes/4". A query stays
      // attached to the path.
      const [service = '', ...path] = link.replace(':id', String(id)).split('/')
      return {
        id,
        minutes,
        title,
        content,
        canApprove,
        data: { module, link: `${serviceOrigin(service)}/${path.join('/')}` },
      }
    })
