/*
 * Holds the sandbox's leaves together with the builders of their fields and the rules on who finds
 * and decides them. The small field functions copy a person or a type into a leave, both for the
 * seeds here and for requests that come in later. `leave` assembles a seed from them, and the
 * `leaves` collection starts from those seeds. Times are stored as zoned texts, which lets periods
 * be filtered by their first ten letters.
 */
import type { Dayjs } from 'dayjs'
import type { Period } from '../../../src/services/hr/attendance/shift.ts'
import type { Leave, LeavePerson } from '../../../src/services/hr/leave/leave.ts'
import { ELeaveStatus } from '../../../src/services/hr/leave/leaveStatus.ts'
import { collection } from '../../collection.ts'
import { seedThreads } from '../../comment.ts'
import { type Person, people } from '../../company.ts'
import { dateAgo, daysAgo } from '../../time.ts'
import { clockOfLocal, dayShift, departmentOf, localText } from '../attendance/shifts.ts'
import { approves } from '../attendance/work.ts'
import { rolesOf } from '../permission.ts'
import { annualLeave, hourlyLeave, type KeptLeaveType, sickLeave, unpaidLeave } from './types.ts'

/* History, approval, timesheet, schedule, balances and the counts all read these. */

/** The first ten letters of such a time are the company's day. */
export const zonedText = (clock: Dayjs) => `${localText(clock)}+07:00`

/**
 * Picks the listed fields one by one, so that nothing else of a person travels with a leave.
 */
export const named = ({ id, zeniId, userId, fullName, photo, mainPosition }: Person): LeavePerson => ({
  id,
  zeniId,
  userId,
  fullName,
  photo,
  jobtitleName: mainPosition?.jobtitleName,
})

/**
 * Leaves out the person themselves, and asks for both the role and the right to approve their
 * department.
 */
export const approversOf = (who: Person, role: string) =>
  people.all().filter(one => one.id !== who.id && rolesOf(one).includes(role) && approves(one, departmentOf(who).id))
/**
 * Takes the first match in the order of the roles: a manager before either kind of admin.
 * Undefined when nobody qualifies.
 */
const approverOf = (who: Person) => ['manager', 'hr_api.admin', 'admin'].flatMap(role => approversOf(who, role))[0]

/**
 * Copies made when the leave is created. A later change of name, job title or department doesn't
 * reach leaves that exist.
 */
export const ownerFields = (who: Person) => ({
  employeeId: who.id,
  employee: named(who),
  employeeDepartmentName: departmentOf(who).name,
  employeeJobTitleName: who.mainPosition?.jobtitleName,
})
/**
 * Without an approver every field is still present but undefined, so assigning them to a leave
 * clears the previous approver.
 */
export const approverFields = (approver: Person | undefined) => ({
  approverId: approver?.id,
  approver: approver && named(approver),
  approverName: approver?.fullName,
  approverZeniId: approver?.zeniId,
})
/**
 * Sets id, name, unit and pay together; changing one alone would leave a leave that contradicts
 * its type.
 */
export const typeFields = (type: KeptLeaveType) => ({
  leaveTypeId: type.id,
  leaveTypeName: type.name,
  leaveTypeCode: type.code,
  leaveTypeUnit: type.unit,
  isHourly: type.isHourly,
  payType: type.payType,
})
export const asFollower = (who: Person) => ({ employeeName: who.fullName, employee: named(who) })

/**
 * The numbers below are positions in `people.all()`, so reordering the people hands these leaves
 * to others.
 */
const person = (index: number) => people.all()[index]!
const [an, binh] = [0, 1]
/** An's colleagues in the store. */
const [first, second, third, fourth] = [8, 22, 36, 50]
/**
 * Counts days backwards: 6 is six days ago and -7 is a week ahead.
 */
const at = (ago: number, time: string) => zonedText(clockOfLocal(`${dateAgo(ago)} ${time}`))

/**
 * Builds a whole day leave of the annual type, waiting for the person's first approver, unless
 * `more` says otherwise. The amount is the plain count of days, from 17 to 16 days ago giving 2,
 * without regard to shifts or holidays. So seeds of half days or hours must bring their own
 * amount. Past leaves were created two days before they began, coming ones two days ago.
 */
function leave(id: number, index: number, fromAgo: number, toAgo: number, more?: Partial<Leave>): Leave {
  const who = person(index)
  return {
    id,
    status: ELeaveStatus.PENDING,
    from: at(fromAgo, '08:00'),
    to: at(toAgo, '17:00'),
    createdAt: daysAgo(Math.max(fromAgo, 0) + 2),
    reason: 'Việc gia đình',
    departmentId: departmentOf(who).id,
    shiftId: dayShift.id,
    shiftName: dayShift.name,
    typeTimeLeave: 0,
    actualLeavingTime: fromAgo - toAgo + 1,
    follower: [],
    commentToken: `leave-${id}`,
    ...ownerFields(who),
    ...approverFields(approverOf(who)),
    ...typeFields(annualLeave),
    ...more,
  }
}

/**
 * These fragments are spread into the seeds; where two set the same field, the later one wins.
 */
const approved = { status: ELeaveStatus.APPROVED }
const denied = (approverNote: string) => ({ status: ELeaveStatus.DENIED, approverNote })
const unpaid = typeFields(unpaidLeave)
/**
 * `elsewhere` goes through these in turn, so leave 105 has the same reason as leave 100.
 */
const reasons = ['Về quê', 'Đưa con đi khám', 'Dự đám cưới em gái', 'Làm giấy tờ nhà đất', 'Du lịch cùng gia đình']

/** Enough for several pages of those who approve the whole company. */
const elsewhere = () =>
  people
    .all()
    .flatMap((who, index) => (index >= 8 && departmentOf(who).id !== 211 ? [index] : []))
    .map((index, i) =>
      leave(100 + i, index, -2 - (i % 12), -2 - (i % 12) - (i % 2), {
        reason: reasons[i % reasons.length],
        ...(i % 7 === 3 && unpaid),
        ...(i % 5 === 1 && approved),
        ...(i % 10 === 2 && denied('Trùng đợt kiểm kê')),
      }),
    )

/**
 * The ids written here stay below 100, where those of `elsewhere` begin. A seed that changes its
 * start also sets the matching amount: from 13:00 it is 0.5, and the hourly one from 15:00 to
 * 17:00 is 2 / 8 = 0.25.
 */
export const leaves = collection<Leave>(() => [
  leave(7, an, 6, 6, { ...approved, approverNote: 'Nhớ bàn giao quầy', follower: [asFollower(person(first))] }),
  leave(8, an, 9, 9, { ...approved, ...unpaid }),
  leave(9, an, 17, 16, { ...approved, ...typeFields(sickLeave), reason: 'Sốt cao', sickType: 1, sickName: 'Cúm mùa' }),
  leave(10, an, 2, 2, {
    ...denied('Cửa hàng thiếu người'),
    typeTimeLeave: 3,
    from: at(2, '13:00'),
    actualLeavingTime: 0.5,
  }),
  leave(11, an, -7, -7, { follower: [first, second].map(person).map(asFollower) }),
  leave(12, first, -3, -4),
  leave(13, second, -5, -5, unpaid),
  leave(14, third, -9, -11, { reason: 'Về quê' }),
  leave(15, first, -12, -13, { ...approved, reason: 'Du lịch cùng gia đình' }),
  leave(16, second, -10, -10, { ...denied('Hôm đó kiểm kê'), reason: 'Dự đám cưới em gái' }),
  leave(17, fourth, -6, -6, {
    ...approved,
    ...typeFields(hourlyLeave),
    typeTimeLeave: 1,
    from: at(-6, '15:00'),
    actualLeavingTime: 0.25,
    reason: 'Họp phụ huynh',
  }),
  leave(18, binh, -14, -15, { reason: 'Đưa bố mẹ đi khám' }),
  ...elsewhere(),
])

// The key must equal the `commentToken` that `leave` gives the record with id 7.
seedThreads(() => ({
  'leave-7': [
    { by: 'An', text: 'Em đã nhờ bạn đổi ca hôm đó ạ.' },
    { by: 'Bình', text: '↳Được, anh duyệt rồi nhé.' },
  ],
}))

/** Somebody's leaves that touch a period. */
export const leavesOf = (employeeId: number, { fromDate, toDate }: Period) =>
  leaves
    .all()
    .filter(one => one.employeeId === employeeId && one.from.slice(0, 10) <= toDate && one.to.slice(0, 10) >= fromDate)

/** Nobody decides on a leave of their own. */
export const decides = (me: Person, leave: Leave) =>
  leave.employeeId !== me.id && (leave.approverId === me.id || approves(me, leave.departmentId))
