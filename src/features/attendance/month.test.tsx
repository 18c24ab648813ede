/*
 * Plays one month of a store against the sandbox services and checks that separate views of it add
 * up to the same hours. The steps share the sandbox's record lists, the signed-in person and a
 * fake clock, so their order matters: plan shifts, settle leaves and an exchange, clock day by
 * day, approve, then compare. The last step moves the clock on and expects a late refusal to be
 * turned down.
 */
import { screen } from '@testing-library/dom'
import { answerOf, dataOf } from '@/core/load/result'
import { VelmoraHr } from '@/services/hr'
import type { Timekeeping } from '@/services/hr/attendance/timekeeping'
import { type Person, people } from '../../../sandbox/company'
import { employeeRequests, overtimes, works } from '../../../sandbox/hr/attendance/records'
import { dayShift, lateShift, nightShift } from '../../../sandbox/hr/attendance/shifts'
import { leaves } from '../../../sandbox/hr/leave/records'
import { assignment, distributions } from '../../../sandbox/hr/shifts/rota'
import { tickets } from '../../../sandbox/hr/shifts/shiftChanges'
import { goOn, openScreen, press, said, settled, signIn, type } from '../../../tests/openScreen'
import { personNamed } from '../../../tests/people'

const march = (date: number, time = '') => `2031-03-${String(date).padStart(2, '0')}${time}`
/**
 * Reads the time as wall time at +07:00, whatever the zone of the machine that runs the test.
 */
const setClock = (at: string) => jest.setSystemTime(new Date(`${at}+07:00`))
/**
 * Awaits each press before the next, since a name may appear only through the press before it.
 */
const walk = async (...names: (string | RegExp)[]) => {
  for (const name of names) await press(name)
}
const approvedOf = (records: (Timekeeping | null | undefined)[]) =>
  records.reduce((sum, record) => sum + (record?.approvedWorkingHours ?? 0), 0)

/**
 * 1 March 2031 is a Saturday, so the dates left out (2, 9, 16, 23 and 30) are the Sundays, and 26
 * days remain.
 */
const workDays = Array.from({ length: 31 }, (_, i) => i + 1).filter(date => date % 7 !== 2)
const usualTimes = {
  [dayShift.id]: ['07:55', '17:04'],
  [lateShift.id]: ['13:50', '22:03'],
  [nightShift.id]: ['21:52', '06:05'],
}
/** She doesn't check out, forgets her phone another day, and ends the month on leave. */
const forgetful = { 6: ['07:55'], 12: [], 31: [] }

test('a store plays its March, and timesheets, lists, schedules and payslips agree to the minute', async () => {
  // Setting `length` to 0 empties the lists in place, so whoever holds the same array sees it
  // empty too.
  const before = () => {
    setClock(march(1, 'T07:00'))
    for (const { all } of [works, leaves, overtimes, employeeRequests, distributions, tickets]) all().length = 0
  }
  await openScreen('SupportInfo', undefined, { before })
  const person = (index: number) => people.all()[index]!
  const [an, binh, anh, huy, tam, chau] = [person(0), person(1), person(8), person(22), person(36), person(50)]
  // The expected totals follow from 26 days. Day and late shifts count 8 hours: 208 in full, and
  // 200 with one day of leave, the forgotten clockings being made good. Nights count 7.5 hours:
  // 195, less 70 minutes for 22:40 to 05:30 on the 25th, is 193:50. Leaving at 15:02 instead of
  // 17:00 costs 1:58, hence 206:02, and the two hours of leave are a quarter of a day.
  const staff = [
    { who: an, shift: dayShift, oddTimes: forgetful, hours: 200, leaveDays: 1 },
    { who: anh, shift: dayShift, hours: 208 },
    { who: huy, shift: lateShift, hours: 208 },
    { who: tam, shift: nightShift, oddTimes: { 25: ['22:40', '05:30'] }, hours: 193 + 50 / 60, late: 1, early: 1 },
    { who: chau, shift: dayShift, oddTimes: { 20: ['07:58', '15:02'] }, hours: 206 + 2 / 60, leaveDays: 0.25 },
  ]
  for (const { who, shift } of staff)
    for (const date of workDays) distributions.add(assignment(who, march(date), shift))
  // Looks the row up at each call, so the exchange and the change of department below show in what
  // is clocked later. It finds a row for work days only.
  const planOf = (who: Person, date: number) =>
    distributions.all().find(({ employeeId, applyDay }) => employeeId === who.id && applyDay.startsWith(march(date)))!

  // Each leave is approved before the next is created, because the approval takes
  // `leaves.all()[0]` and so relies on the newest standing first.
  for (const [who, leaveTypeId, from, to] of [
    [chau, 3, march(20, ' 15:00'), march(20, ' 17:00')],
    [an, 1, march(31, ' 08:00'), '2031-04-01 17:00'],
  ] as const) {
    const leave = { from, to, leaveTypeId, timeLeaveType: 0, isHourly: false, actualLeavingTime: 0, reason: 'Việc nhà' }
    await signIn(who)
    answerOf(await VelmoraHr.createLeave({ ...leave, shiftId: dayShift.id, follower: [] }, false))
    await signIn(binh)
    answerOf(await VelmoraHr.getLeavesApprove(leaves.all()[0]!.id, ''))
  }
  await signIn(an)
  // These are the ids of two planned rows of the 14th, not of shifts, although the fields are
  // called so.
  const exchange = { shiftId: planOf(an, 14).id, shiftIdChanged: planOf(huy, 14).id, userIdChanged: huy.id }
  answerOf(await VelmoraHr.shift_arrange_tiket({ departmentId: 211, note: '', ...exchange }))
  // The colleague who gives up the shift answers first, then `binh`, each with a status of their
  // own.
  for (const who of [huy, binh]) {
    await signIn(who)
    answerOf(await VelmoraHr.U_shift_arrange_tiket_status({ id: 1, status: who === huy ? 1 : 5 }))
  }

  for (const date of workDays) {
    // From the 17th on one person belongs to another department. The planned rows have to move
    // along, since the clocking below takes its department from them; ISO dates compare correctly
    // as text.
    if (date === 17) {
      anh.mainPosition!.departmentId = 212
      for (const row of distributions.all())
        if (row.employeeId === anh.id && row.applyDay >= march(17)) row.departmentId = 212
    }
    for (const { who, oddTimes } of staff) {
      const { departmentId, shiftId } = planOf(who, date)
      // An empty list is not nullish, so the 12th and the 31st stay without any clocking instead
      // of falling back to the usual times.
      const times = (oddTimes as Record<number, string[]> | undefined)?.[date] ?? usualTimes[shiftId]!
      for (const [index, time] of times.entries()) {
        setClock(march(date, `T${time}`))
        // A check-out that reads earlier than its check-in belongs to the next day: '06:05' sorts
        // before '21:52', so 24 hours are added. The next person's first time sets the clock back
        // again.
        if (index && time < times[0]!) jest.setSystemTime(Date.now() + 24 * 3_600_000)
        if (!index) await signIn(who)
        const payload = { machineId: 'Mobile', departmentId, shiftId, machineEmpId: who.id, note: null } as const
        // The last argument is false for the first time of a day and true for the second, which
        // makes that one the check-out.
        answerOf(await VelmoraHr.postCheckIn({ ...payload, isRPZK: true }, '', !!index))
      }
    }
  }
  // From 18:00 to 21:00, and clocked until 20:30.
  const [from, to] = [march(21, 'T11:00:00'), march(21, 'T14:00:00')]
  // Added straight to the records. The times are in UTC: 13:30 is 20:30 at +07:00, which leaves
  // 2.5 of the 3 planned hours for the payslip.
  overtimes.add({
    ...{ id: 1, orgId: chau.orgId, employeeId: chau.id, departmentId: 211, status: 2, from, to },
    overTimeCheckIn: {
      signOverTimeId: 1,
      shiftName: 'Tăng ca',
      status: 2,
      checkIn: from,
      checkOut: march(21, 'T13:30:00'),
    },
  })

  setClock('2031-04-01T09:00')
  await goOn('Timesheet', undefined, { as: 'An' })
  await walk('Yêu cầu tạo công', /^Ngày/, 'Tháng trước', '12 tháng 3, 2031', 'Chọn ca làm việc', 'Ca ngày')
  await type('Lý do', 'Quên điện thoại')
  await press('Gửi yêu cầu tạo công')
  // 116 is 25 + 13 + 26 + 26 + 26: one person lacks the day of leave, and another counts here only
  // until the 17th. The 13 work days from then on fall to the second approver.
  for (const [as, count] of [
    ['Bình', 116],
    ['Hà', 13],
  ] as const) {
    await goOn('ApprovedWork', undefined, { as })
    await walk('Duyệt theo điều kiện', 'Như đã chấm', 'Duyệt công', 'Xác nhận duyệt')
    while (!said.length) await settled()
    expect(said).toEqual([`Đã duyệt công cho ${count} nhân viên`])
  }
  await walk('21/03/2031', 'Tăng ca', 'Duyệt', 'Chọn tất cả', 'Duyệt', 'Duyệt', 'Quay lại')
  // The `\1` demands the same number on both sides, so a day with 4/5 approved would not match.
  expect(screen.getAllByText(/^Đã duyệt (\d)\/\1 ca$/)).toHaveLength(workDays.length)

  for (const { who, hours, late = 0, early = 0, leaveDays = 0 } of staff) {
    const period = { fromDate: march(1), toDate: march(31) }
    await signIn(personNamed('Hà'))
    const listed = dataOf(await VelmoraHr.getListFramesWorks({ employeeIds: who.id, ...period })).data[0]
    await goOn('Timesheet', undefined, { before: () => signIn(who) })
    await press('Kỳ lương trước')
    // The page rounds to a tenth, 193:50 showing as 193.8h, so the exact hours are compared below.
    expect(document.body).toHaveTextContent(
      `${hours.toFixed(1)}hĐã duyệt0hChờ duyệt0hTừ chốiSố lần chấm công trễ${late}Số lần kết ca sớm${early}Số ngày nghỉ có lương${leaveDays}Số`,
    )
    const schedule = dataOf(await VelmoraHr.getShift_personal_timeworking_mobile(march(1), '2031-04-01'))
    const paidFor = async (formula: number) => {
      const days = dataOf(await VelmoraHr.getDetailSalary(499, who.id, formula, 1))
      return days.reduce((sum, { values }) => sum + Number(values![0]!.value), 0)
    }
    // `toBeCloseTo` allows 0.005 hours by default, 18 seconds, so a single minute of difference
    // fails.
    expect(approvedOf(listed?.timekeepingApproves ?? [])).toBeCloseTo(hours)
    // Timekeepings that hang on a planned shift and those listed apart are summed together.
    expect(
      approvedOf([...schedule.events!.map(one => one.employeeTimekeeping), ...schedule.employeeTimekeepings!]),
    ).toBeCloseTo(hours)
    expect(await paidFor(11)).toBeCloseTo(hours)
    expect([await paidFor(14), await paidFor(13)]).toEqual([leaveDays, who === chau ? 2.5 : 0])
  }

  // The same approver now tries to deny a night that was approved before, and the locked pay
  // period has to prevent it.
  setClock('2031-04-10T18:01')
  await goOn('ApprovedWork', undefined, { as: 'Bình' })
  await walk('31/03/2031', 'Ca đêm', tam.fullName!, 'Từ chối', 'Từ chối')
  expect(said).toEqual([expect.stringMatching(/^Kỳ lương của ngày 31.03.2031 đã bị khóa/)])
}, 60_000)
