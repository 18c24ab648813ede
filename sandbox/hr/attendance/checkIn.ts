/*
 * Clocks people in and out and tells the application where they stand. `currentWork` finds the
 * record that a person is in the middle of; department and shift come from it first, and from the
 * rota or the usual shift otherwise. `ruleOf` then judges the address and location. A clock-in
 * adds a record to `works`, which the managers' side decides on later, and a checkout completes
 * the one that is open. `refuseSecond` guards this path and the records that managers create.
 */
import { isSameId } from '../../../src/core/isSameId.ts'
import type { Span } from '../../../src/core/time/workTime.ts'
import { checkInOperations } from '../../../src/services/hr/attendance/checkIn.ts'
import { shiftOperations } from '../../../src/services/hr/attendance/shift.ts'
import { EEmployeeTimekeeping as EStatus } from '../../../src/services/hr/attendance/timekeeping.ts'
import { departments, type Person } from '../../company.ts'
import { answer, Refusal } from '../../service.ts'
import { dateAgo } from '../../time.ts'
import { distributions } from '../shifts/rota.ts'
import { checkInFaceOf } from './face.ts'
import { addressOf, checkInRules, departmentsOf, isOutside, mustMatch, placeOf } from './places.ts'
import { works } from './records.ts'
import { clockOfUtc, departmentOf, frameOn, planOf, shiftBy, shiftsOf, usualShift } from './shifts.ts'
import { endWork, makeWork, type Work } from './work.ts'

/**
 * Only entries with status 2 and distribution type 1 count as a plan. `startsWith` lets `applyDay`
 * carry more than the bare date.
 */
const planOn = (me: Person, day: string) =>
  distributions
    .all()
    .find(
      one => one.employeeId === me.id && one.applyDay.startsWith(day) && one.status === 2 && one.typeDistribution === 1,
    )
const plannedShift = (me: Person, day: string) => planOn(me, day)?.shift ?? usualShift(me, day)

/** What was clocked today, or in a night shift that ended less than four hours ago and isn't closed. */
function currentWork(me: Person) {
  const now = clockOfUtc()
  // The last test keeps an open night shift current past midnight. While the shift still runs the
  // difference is negative and passes; four hours after its end it no longer does.
  const isCurrent = ({ day, status, checkin, rpzkCheckoutTime }: Work) =>
    day === dateAgo(0) ||
    clockOfUtc(checkin).isSame(now, 'day') ||
    (status === EStatus.CHECKIN && now.diff(clockOfUtc(rpzkCheckoutTime), 'hour') < 4)
  // A record without a check-in trace is never current, whatever its day.
  return works.all().find(work => work.employeeId === me.id && work.checkinTrace && isCurrent(work))
}

function ruleOf(me: Person, departmentId: number, locations?: string) {
  const place = placeOf(departmentId)
  // `isIp` is about more than the address: the location sent along is judged with it.
  return {
    isIp: !isOutside({ ipAddress: addressOf(me), locations }, departmentId),
    isMustMatch: mustMatch(departmentId),
    depLocations: place.locations,
    tolerate: place.tolerate,
  }
}

function departmentAsked(me: Person, id: unknown) {
  // Searches the person's own departments only, so another one's id is refused as not found.
  const department = departmentsOf(me).find(one => isSameId(one.id, id))
  if (!department) throw new Refusal('Không tìm thấy đơn vị chấm công')
  return department
}

const notSetUp = 'Tài khoản của bạn chưa được thiết lập chấm công. Vui lòng liên hệ phòng Nhân sự.'

answer(checkInOperations.getCheckInStatus)(({ location }, me) => {
  if (checkInRules.isUnknown) return { data: undefined, message: notSetUp }
  const work = currentWork(me)
  // The open record goes first, so somebody who clocked in elsewhere, or for another shift than
  // planned, keeps seeing that one until it is over.
  const department = departments.find(work?.departmentId) ?? departmentOf(me)
  const shift = work?.shift ?? plannedShift(me, dateAgo(0))
  // `isIp` is taken out of the rule because the answer spells it `isIP`.
  const { isIp, ...rule } = ruleOf(me, department.id, location)
  // Status 0 means nothing clocked, 1 clocked in and still open, 2 a record in another state.
  return {
    message: undefined,
    data: {
      ...rule,
      status: work ? (work.status === EStatus.CHECKIN ? 1 : 2) : 0,
      isMustCheckout: shift.isMustCheckout,
      isLocation: !!department.isStore && !checkInRules.isLocationOff,
      isIP: isIp,
      clientIp: addressOf(me),
      departmentId: department.id,
      departmentName: department.name,
      shiftId: shift.id,
      shiftName: shift.name,
      checkinTime: work?.checkin,
      checkoutTime: work?.checkout,
      checkinNote: work?.checkinNote,
      employeeNoteIn: work?.employeeNoteIn,
      employeeNoteOut: work?.employeeNoteOut,
      checkInFace: checkInFaceOf(me),
    },
  }
})

answer(checkInOperations.getMeDitribute)((_, me) => ({ data: { isDitribute: !!departmentOf(me).isStore } }))
// Offers only those shifts of the department that have a time frame today.
answer(checkInOperations.getShiftsCheckIn)(({ departmentId }, me) => ({
  data: {
    shiftId: plannedShift(me, dateAgo(0)).id,
    isRPZK: me.selectedCompany === 11,
    shift: shiftsOf(departmentId).filter(shift => frameOn(shift, dateAgo(0))),
  },
}))
answer(checkInOperations.getDepartments_isGetAll)((_, me) => ({
  data: departmentsOf(me).map(({ id, name }) => ({ id, name })),
}))
answer(checkInOperations.checkLocationDepart)(({ departmentId, location }, me) => ({
  data: ruleOf(me, departmentAsked(me, departmentId).id, location),
}))

answer(shiftOperations.getconfigtimeworkinginfo)(({ day }, me) => {
  // A plan can send somebody to another department for a day; without one their own counts.
  const department = departments.find(planOn(me, day)?.departmentId) ?? departmentOf(me)
  const shift = plannedShift(me, day)
  return {
    data: {
      employeeId: me.id,
      departmentId: department.id,
      departmentName: department.name,
      shiftId: shift.id,
      shiftName: shift.name,
    },
  }
})

answer(checkInOperations.postCheckIn)((sent, me) => {
  if (checkInRules.isUnknown) throw new Refusal(notSetUp)
  if (sent.machineEmpId !== me.id) throw new Refusal('Bạn chỉ có thể chấm công cho chính mình')
  const current = currentWork(me)
  // A checkout goes to the department of the current record, even if the application sends
  // another. A clock-in uses the one that was sent.
  const { id: departmentId } = departmentAsked(me, (sent.isCheckout && current?.departmentId) || sent.departmentId)
  const { isIp, isMustMatch } = ruleOf(me, departmentId, sent.location)
  // Outside the permitted place, a department with a strict rule refuses outright. Elsewhere a
  // note is enough, which the next line demands.
  if (!isIp && isMustMatch) throw new Refusal('Địa chỉ IP và vị trí của bạn không hợp lệ')
  if (!isIp && !sent.note) throw new Refusal('Vui lòng chọn lý do chấm công ngoài IP cho phép')
  const now = clockOfUtc()
  const trace = {
    ipAddress: addressOf(me),
    locations: sent.location,
    checkInFace: sent.checkInFace ? JSON.parse(sent.checkInFace) : undefined,
  }

  if (sent.isCheckout) {
    // Also refuses when there is no current record, as the status is then undefined.
    if (current?.status !== EStatus.CHECKIN) throw new Refusal('Bạn không có ca nào cần kết thúc')
    Object.assign(endWork(current, now), {
      checkoutTrace: trace,
      checkoutNote: sent.note,
      employeeNoteOut: sent.employeeNoteOut,
    })
    return { data: true }
  }
  const shift = shiftBy(sent.shiftId)
  // At 01:00, a shift from 22:00 to 06:00 that began yesterday hasn't ended, so the record belongs
  // to yesterday. A day shift of yesterday is over by then, and the day is today.
  const isLastNight = shift && frameOn(shift, dateAgo(1)) && now.isBefore(planOf(shift, dateAgo(1)).span.end)
  const day = dateAgo(isLastNight ? 1 : 0)
  // Now is both start and end, a single moment. An open record counts as ending when it began, so
  // it doesn't overlap here; the next check deals with it.
  refuseSecond(me, shift?.id, day, { start: now, end: now }, 'Bạn đã chấm công cho ca này')
  // An open shift that needs no checkout doesn't stand in the way of the next.
  if (current?.status === EStatus.CHECKIN && current.shift.isMustCheckout)
    throw new Refusal('Bạn chưa kết thúc ca trước')
  works.add({
    ...makeWork(me, shift, day, { start: now }, departmentId),
    checkinTrace: trace,
    checkinNote: sent.note,
    employeeNoteIn: sent.employeeNoteIn,
  })
  return { data: true }
})

/** Nobody works twice at a time, and a shift of a day has one record for each person, unless that was rejected. */
export function refuseSecond(person: Person, shiftId: unknown, day: string, { start, end }: Span, message: string) {
  // Both comparisons are strict, so spans may touch: after work from 08:00 to 12:00, one from
  // 12:00 to 17:00 in another shift is accepted.
  const isSecond = (work: Work) =>
    (work.day === day && isSameId(work.shift.id, shiftId)) ||
    (clockOfUtc(work.checkin).isBefore(end) && clockOfUtc(work.checkout ?? work.checkin).isAfter(start))
  // Rejected records don't count, so the same shift can be recorded again after a rejection.
  const own = works.all().filter(({ employeeId, status }) => employeeId === person.id && status !== EStatus.REJECTED)
  if (own.some(isSecond)) throw new Refusal(message)
}
