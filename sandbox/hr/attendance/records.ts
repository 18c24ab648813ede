/*
 * Builds the sample records of attendance: requests, timekeepings, overtime and holidays, with
 * days counted back from today. A row of clock times passes through clocked, which uses makeWork
 * and, where needed, approveWork, so hours and late or early marks are worked out by the same code
 * as for live check-ins. Create-work requests are turned into works as well, so both collections
 * describe the same requests. An extra route adds a very large day to the lists already in use.
 */
import { clampToWindow, spanOn } from '../../../src/core/time/workTime.ts'
import type { Holiday } from '../../../src/services/hr/attendance/ownTime.ts'
import type { Shift } from '../../../src/services/hr/attendance/shift.ts'
import {
  EEmployeeTimekeeping as EStatus,
  type OverTimeEntry,
  type RequestedWork,
} from '../../../src/services/hr/attendance/timekeeping.ts'
import type { EmployeeRequest } from '../../../src/services/hr/employeeRequest.ts'
import { collection } from '../../collection.ts'
import { type Person, people } from '../../company.ts'
import { service } from '../../service.ts'
import { dateAgo, daysAgo } from '../../time.ts'
import { checkInFaceOf } from './face.ts'
import { awayAddress, placeOf } from './places.ts'
import {
  clockOfLocal,
  clockOfUtc,
  dayShift,
  departmentOf,
  freeShift,
  lateShift,
  nightShift,
  planOf,
  shiftBy,
  usualShift,
  utcText,
} from './shifts.ts'
import { approveWork, employeeBy, makeWork, type Work } from './work.ts'

/* Check-in, timesheet, calendar, approval and the counts all read these. People are named by their place in the list. */

const person = (index: number) => people.all()[index]!
const [an, binh, ha] = [0, 1, 2]
/** An's colleagues in the store. */
const [first, second, third, fourth] = [8, 22, 36, 50]
/** In the food company's workshop. */
const packers = [20, 34, 48]

/**
 * The address is that of the person's own department, so the trace counts as inside. A person
 * without an enrolled face gets a trace with no face at all.
 */
function traceOf(who: Person) {
  const url = checkInFaceOf(who)?.url
  return {
    ipAddress: placeOf(departmentOf(who).id)!.ipAddresses![0],
    checkInFace: url ? { url, originalImage: url, similarFaceRate: 97.5 } : undefined,
  }
}
/**
 * This address and position replace the trace from traceOf when a record should look as if it was
 * made elsewhere.
 */
const away = { ipAddress: awayAddress, locations: '10.8012;106.7112' }

/**
 * This runs once for the requests and once more for the works made from them. Ids come from the
 * position in the list, 700 to 702, so both runs agree and a work's requestId finds its request.
 */
const workRequests = (): EmployeeRequest[] =>
  (
    [
      [an, 4, 'Quên chấm công lúc vào ca'],
      [first, 2, 'Máy chấm công hết pin'],
      [second, 3, 'Đi họp ở văn phòng cả buổi sáng'],
    ] as const
  ).map(([index, ago, requestNote], i) => {
    const day = dateAgo(ago)
    const department = departmentOf(person(index))
    const work: RequestedWork = {
      employeeId: person(index).id,
      departmentId: department.id,
      departmentName: department.name,
      shiftId: dayShift.id,
      shiftName: dayShift.name,
      checkin: `${day} 08:00`,
      checkout: `${day} 17:00`,
      checkinTime: '08:00',
      checkoutTime: '17:00',
      relaxBeginTime: '12:00',
      relaxEndTime: '13:00',
    }
    // The asked hours travel as JSON text in requestData, and workOfRequest parses them back. A
    // change to the fields of the work has to suit both ends.
    return {
      id: 700 + i,
      type: 1,
      status: 1,
      requesterId: work.employeeId,
      dataId: null,
      requestNote,
      requestApproveDate: day,
      requestData: JSON.stringify(work),
      requestDepartmentId: department.id,
      requestShiftId: dayShift.id,
      requestShiftName: dayShift.name,
      createdAt: daysAgo(ago, '19:00'),
    }
  })

/**
 * The list holds functions, not requests, so a seed is worked out when the collection is filled. A
 * seed added after that has no part in that filling.
 */
const requestSeeds = [workRequests]
/** For sample requests about records that are kept elsewhere, or that need `works` themselves. */
export const seedRequests = (seed: () => EmployeeRequest[]) => void requestSeeds.push(seed)
export const employeeRequests = collection<EmployeeRequest>(() => requestSeeds.flatMap(seed => seed()))

/** A create-work request waits in the approval list as a record, and is decided with it. */
export function workOfRequest(request: EmployeeRequest): Work {
  const asked: RequestedWork = JSON.parse(request.requestData)
  // The asked times are local clock times already, so no hours are added, unlike times read from a
  // stored checkin.
  const span = { start: clockOfLocal(asked.checkin), end: clockOfLocal(asked.checkout) }
  // Having an end, the work comes out of makeWork as checked out, which isWaiting accepts, and so
  // it can be decided. A request without a shift gets one made from its own hours, so its plan is
  // exactly the span asked for.
  return {
    ...makeWork(
      employeeBy(request.requesterId)!,
      request.requestShiftId ? shiftBy(request.requestShiftId) : freeShift(span),
      request.requestApproveDate,
      span,
      request.requestDepartmentId,
    ),
    statusRequest: 1,
    requestId: request.id,
    checkinNote: asked.checkinNote,
    employeeNoteIn: request.requestNote,
  }
}

/**
 * Turns clock times on a day some days ago into a finished record. A missing end, or one that
 * still lies ahead, leaves the person at work with no check-out trace.
 */
function clocked(who: Person, ago: number, shift: Shift, from: string, to?: string, more?: Partial<Work>) {
  const day = dateAgo(ago)
  const { start, end } = spanOn(clockOfLocal(day), from, to)
  // Last night's shift may still be running.
  const hasLeft = to && end.isBefore(clockOfUtc())
  const work = makeWork(who, shift, day, { start, end: hasLeft ? end : undefined })
  // The extra fields come last so that they win over the worked-out ones: fromOutside swaps the
  // check-in trace, and approved or rejected records replace the status that makeWork set.
  Object.assign(work, { checkinTrace: traceOf(who), checkoutTrace: hasLeft ? traceOf(who) : null }, more)
  // Approval has to follow the merge, because the status arrives with the extra fields. The
  // planned span is passed in so that time before or after the shift isn't approved, while
  // actualWorkingHours keeps coming from the clocked times.
  return work.status === EStatus.APPROVED ? approveWork(work, clampToWindow(planOf(shift, day).span, start, end)) : work
}

const approved = { status: EStatus.APPROVED }
const fromOutside = {
  checkinTrace: away,
  checkinNote: 'Đi gặp khách hàng',
  employeeNoteIn: 'Giao đơn ở Bình Thạnh',
}

/** An forgot yesterday, has asked for the fourth day, and was on leave or free on the others. */
const daysWithoutAn = [1, 4, 6, 9, 16, 17, 23]
/**
 * The row is picked by the days ago modulo five, so day 8 takes row 3: in at 07:45 and out at
 * 16:58.
 */
const habits = [
  ['07:52', '17:04'],
  ['07:58', '17:12'],
  ['08:07', '17:01'],
  ['07:45', '16:58'],
  ['07:55', '17:30'],
] as const

/**
 * Makes one record a day, going backwards from yesterday. From day 7 on, one day in seven is left
 * free: 13, 20, 27 and so on.
 */
function pastOf(who: Person, days: number, skipped: number[]) {
  return Array.from({ length: days }, (_, i) => i + 1)
    .filter(ago => !skipped.includes(ago) && (ago < 7 || ago % 7 !== 6))
    .map(ago => {
      const [from, to] = habits[ago % habits.length]!
      const shift = usualShift(who, dateAgo(ago))
      // The special days return before the ordinary case, so their order and numbers decide what
      // each day shows. Day 3 is late, from outside and undecided.
      if (ago === 3) return clocked(who, ago, shift, '08:25', to, fromOutside)
      if (ago === 7)
        return clocked(who, ago, shift, '10:40', '15:00', {
          status: EStatus.REJECTED,
          approverNote: 'Không có mặt tại nơi làm việc',
        })
      // Day 10 keeps its usual hours but is marked as entered by a manager.
      if (ago === 10) return clocked(who, ago, shift, from, to, { ...approved, isCreatedByManager: true })
      // This matches days 5, 26 and 47 within the 62 days of the longest history, which gives an
      // approved night shift now and then.
      if (ago % 21 === 5)
        return clocked(who, ago, nightShift, '21:50', '06:05', { ...approved, approverNote: 'Trực kiểm kê' })
      // Days 1 and 2 stay undecided, so there is fresh work to approve; older ordinary days are
      // approved.
      return clocked(who, ago, shift, from, to, ago > 2 ? approved : undefined)
    })
}

/**
 * The last step replaces the ids from makeWork with 3000 plus the position, so they are the same
 * after each refill. A row put in the middle moves the ids of the rows after it.
 */
export const works = collection<Work>(() =>
  [
    ...pastOf(person(an), 62, daysWithoutAn),
    ...pastOf(person(binh), 12, []),
    ...pastOf(person(ha), 12, []),
    clocked(person(first), 1, dayShift, '07:56', '17:03'),
    clocked(person(second), 1, dayShift, '08:20', '17:00', fromOutside),
    clocked(person(third), 1, dayShift, '08:00', '11:00', { employeeNoteOut: 'Con ốm, xin về sớm' }),
    clocked(person(fourth), 1, nightShift, '21:55', '06:02'),
    clocked(person(second), 2, lateShift, '13:58'),
    clocked(person(third), 2, lateShift, '14:05', '22:00'),
    clocked(person(fourth), 2, nightShift, '22:10', '23:30', { employeeNoteOut: 'Mất điện, đóng cửa sớm' }),
    ...[first, second, third].map(index => clocked(person(index), 5, dayShift, '07:50', '17:05', approved)),
    ...[9, 10, 12, 13].map(index => clocked(person(index), 1, dayShift, '07:57', '17:10')),
    ...workRequests().map(workOfRequest),
    // The first of them forgot yesterday.
    ...packers.slice(1).map(index => clocked(person(index), 1, dayShift, '07:54', '17:06')),
    ...packers.flatMap(index => [
      clocked(person(index), 2, lateShift, '13:51', '22:03'),
      clocked(person(index), 3, dayShift, '07:58', '17:02', approved),
    ]),
  ].map((work, i) => ({ ...work, id: 3000 + i })),
)

/** With the department in which it was worked, whose manager approves it also after a move. */
type Overtime = OverTimeEntry & { departmentId: number }

/**
 * The break is given in hours, not minutes.
 */
function overtime(id: number, who: Person, ago: number, from: string, to: string, relaxTime: number): Overtime {
  const { start, end } = spanOn(clockOfLocal(dateAgo(ago)), from, to)
  // From 18:00 to 21:00 is 180 minutes, or 3 hours, and a break of 0.5 leaves 2.5. For 22:00 to
  // 01:30 without a break the result is 3.5, which needs spanOn to put the end on the next day.
  const actualTotal = end.diff(start, 'minute') / 60 - relaxTime
  // The approved times start out equal to the asked ones, while approvedTotal stays null. The
  // check-in lies ten minutes outside at both ends, yet actualHours follows the asked span: 17:50
  // to 21:10 still counts 2.5.
  return {
    id,
    orgId: who.orgId,
    employeeId: who.id,
    departmentId: departmentOf(who).id,
    status: 2,
    from: utcText(start),
    to: utcText(end),
    approvedFrom: utcText(start),
    approvedTo: utcText(end),
    relaxTime,
    actualTotal,
    approvedTotal: null,
    overTimeCheckIn: {
      signOverTimeId: id,
      shiftName: `Tăng ca ${from}`,
      status: EStatus.CHECKOUT,
      checkIn: utcText(start.subtract(10, 'minute')),
      checkOut: utcText(end.add(10, 'minute')),
      checkinTrace: traceOf(who),
      checkoutTrace: traceOf(who),
      employeeNoteIn: 'Nhận hàng về kho',
      actualHours: actualTotal,
    },
  }
}

export const overtimes = collection<Overtime>(() => [
  overtime(801, person(first), 1, '18:00', '21:00', 0.5),
  overtime(802, person(binh), 1, '18:00', '21:00', 0.5),
  overtime(803, person(third), 3, '22:00', '01:30', 0),
  { ...overtime(804, person(an), 8, '18:00', '21:00', 0.5), approveNote: 'Hỗ trợ kho nhập hàng' },
])

/**
 * A negative number of days ago lies ahead, so the second holiday starts in 16 days and lasts two
 * days. The first is a single day in the past.
 */
export const holidays = collection<Holiday>(() => [
  {
    id: 1,
    name: 'Ngày thành lập công ty',
    fromTime: `${dateAgo(23)}T00:00:00`,
    toTime: `${dateAgo(23)}T23:59:00`,
    createdAt: daysAgo(90),
  },
  {
    id: 2,
    name: 'Ngày hội gia đình An Phú',
    fromTime: `${dateAgo(-16)}T00:00:00`,
    toTime: `${dateAgo(-17)}T23:59:00`,
    createdAt: daysAgo(90),
  },
])

/** Yesterday's day shift in the store gets 500 more people. */
export function addLargeDay() {
  // The first added employee serves as the sign that this has run; a second press would otherwise
  // repeat all 500 ids.
  if (employeeBy(70_000)) return
  // Names are borrowed from places 8 to 57 of this copy, so the list needs at least 58 people.
  const known = [...people.all()]
  const staff = Array.from({ length: 500 }, (_, i) => ({
    ...person(first),
    id: 70_000 + i,
    zeniId: 200000070000 + i,
    userId: `AP${70_000 + i}`,
    fullName: known[8 + (i % 50)]!.fullName,
  }))
  people.all().push(...staff)
  // One in five leaves at 16:40, before the shift ends, which makes 100 early departures among the
  // 500. These works keep their ids from newId.
  works.all().push(...staff.map((who, i) => clocked(who, 1, dayShift, '07:55', i % 5 ? '17:04' : '16:40')))
}
service.post('/sandbox/attendance/largeDay', c => {
  addLargeDay()
  return c.redirect('/attendance', 303)
})
