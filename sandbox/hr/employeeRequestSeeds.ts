/*
 * Fills the shared employee requests with examples in different states: open, approved and
 * rejected, about works and about leaves. aboutWork and aboutLeave look up the record that a
 * request concerns and copy its details, so the examples depend on the seeded works and leaves and
 * on the order of the people. The whole list is built inside the function given to seedRequests,
 * so those lookups wait until it is called.
 */
import {
  type EmployeeRequest,
  ERequestStatus,
  ERequestType,
  type RequestType,
} from '../../src/services/hr/employeeRequest.ts'
import { seedThreads } from '../comment.ts'
import { people } from '../company.ts'
import { dateAgo, daysAgo } from '../time.ts'
import { seedRequests, works } from './attendance/records.ts'
import { clockOfUtc, departmentOf } from './attendance/shifts.ts'
import { employeeBy } from './attendance/work.ts'
import { leaves } from './leave/records.ts'

/* The requests to create work, 700 to 702, stand beside the works. People are named by their place in the list. */

const employeeId = (index: number) => people.all()[index]!.id
/**
 * Places in the people list, counted from zero, not employee ids. Moving people in that list gives
 * these requests to others.
 */
const [an, first, second, third, fourth] = [0, 8, 22, 36, 50]

/**
 * The part that the requests have in common. It starts them as open, so a settled example must
 * spread its own status after this one.
 */
const asked = (id: number, requesterId: number, requestNote: string, ago: number) => ({
  id,
  status: ERequestStatus.CREATE,
  requesterId,
  requestNote,
  requestDepartmentId: departmentOf(employeeBy(requesterId)!).id,
  createdAt: daysAgo(ago, '20:00'),
})

function aboutWork(id: number, index: number, ago: number, from: string, to: string, note: string): EmployeeRequest {
  const day = dateAgo(ago)
  // The work is matched by person and day. If there is none, the request is still made, with null
  // as its dataId.
  const work = works.all().find(one => one.employeeId === employeeId(index) && one.day === day)
  return {
    ...asked(id, employeeId(index), note, ago),
    type: ERequestType.APPROVE_TIMEKEEPING,
    dataId: work?.id ?? null,
    requestApproveDate: day,
    requestData: JSON.stringify({ checkin: `${day} ${from}`, checkout: `${day} ${to}` }),
  }
}

/**
 * Gives an empty list when the leave doesn't exist, so that the flat() at the end drops the
 * request quietly. A status in more that isn't zero dates the request five days back instead of
 * one, so settled requests look older than open ones.
 */
function aboutLeave(id: number, type: RequestType, leaveId: number, note: string, more?: Partial<EmployeeRequest>) {
  const leave = leaves.find(leaveId)
  if (!leave) return []
  const { from, to, leaveTypeId, leaveTypeCode, leaveTypeName } = leave
  return {
    ...asked(id, leave.employeeId, note, more?.status ? 5 : 1),
    type,
    dataId: leaveId,
    requestApproveDate: clockOfUtc(from).format('YYYY-MM-DD HH:mm'),
    requestData: JSON.stringify({ from, to, leaveTypeId, leaveTypeCode, leaveTypeName }),
    ...more,
  }
}

/**
 * Spread last over a request, these replace the open status that asked gave it.
 */
const rejected = { status: ERequestStatus.REJECT, approverNote: 'TỪ CHỐI PHIẾU YÊU CẦU' }
const approved = { status: ERequestStatus.APPROVED, approverNote: 'APPROVED EMPLOYEEREQUEST' }

/** Enough for two pages of those who approve the whole company. */
const elsewhere = () =>
  leaves
    .all()
    .filter(({ id, status }) => id >= 100 && id < 200 && status !== 1)
    .flatMap(({ id, status }) =>
      status === 2
        ? aboutLeave(650 + id, 0, id, 'Em đổi kế hoạch, xin đi làm lại')
        : aboutLeave(650 + id, 2, id, 'Em đã nhờ được người làm thay'),
    )

// Ids must not meet. Those from elsewhere are 650 plus the leave's id, so leaves 100 to 199 become
// requests 750 to 849, clear of the 710 to 743 written here. flat() merges single requests with
// the lists that aboutLeave and elsewhere return.
seedRequests(() =>
  [
    aboutWork(
      710,
      second,
      1,
      '08:00',
      '17:00',
      'Em đi giao đơn gấp cho khách ở Bình Thạnh từ đầu giờ, tới nơi mới chấm công được nên bị ghi là đi trễ. Anh duyệt đủ ca giúp em ạ.',
    ),
    aboutWork(711, third, 2, '14:00', '22:00', 'Máy chấm công khởi động lại lúc vào ca'),
    aboutLeave(720, 0, 15, 'Gia đình hoãn chuyến đi'),
    aboutLeave(721, 0, 17, 'Trường dời buổi họp'),
    aboutLeave(722, 2, 16, 'Em đã nhờ được bạn kiểm kê thay'),
    {
      ...asked(730, employeeId(fourth), 'Quên chấm công ca đêm', 6),
      type: ERequestType.CREATE_TIMEKEEPING,
      dataId: null,
      requestApproveDate: dateAgo(6),
      requestData: '{"checkin":"',
    },
    { ...aboutWork(740, first, 5, '08:00', '17:00', 'Chấm công bằng máy của bạn'), ...approved },
    { ...aboutWork(741, an, 7, '08:00', '17:00', 'Em có mặt từ đầu ca'), ...rejected },
    aboutLeave(742, 2, 7, 'Em đã đổi được ca', approved),
    aboutLeave(743, 0, 8, '', rejected),
    elsewhere(),
  ].flat(),
)

// The key must have the form of the commentToken that an employee request is shown with,
// 'employeeRequest-' and its id, or the thread won't be found.
seedThreads(() => ({
  'employeeRequest-700': [{ by: 'An', text: 'Hôm đó em mở cửa hàng, anh xem lại camera giúp em.' }],
}))
