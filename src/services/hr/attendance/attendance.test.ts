import { setCheckInRules } from '../../../../sandbox/hr/attendance/places'
import { addLargeDay } from '../../../../sandbox/hr/attendance/records'
import { dateAgo } from '../../../../sandbox/time'
import { callAs, changePerson } from '../../../../tests/services'
import { dataOf } from '../../../core/load/result'
import { VelmoraHr } from '../index'

const [an, binh] = [5101, 5102]
const daysAgo = (from: number, to = from) => ({ fromDate: dateAgo(from), toDate: dateAgo(to) })
const listed = async (from: number, to = from) =>
  dataOf(await VelmoraHr.getListFramesWorks(daysAgo(from, to))).data.flatMap(entry => entry.timekeepingApproves ?? [])
const approve = (id: number, type?: number) =>
  VelmoraHr.postApprovedWorks(id, { Status: 3, isQuickApprove: true }, type)
const refused = (text: string) => ({ error: true, message: expect.stringContaining(text) })
const clock = (isCheckout: boolean, note: string | null = null, location = '') =>
  VelmoraHr.postCheckIn(
    { machineId: 'Mobile', departmentId: 211, shiftId: 2, machineEmpId: an, note, isRPZK: true },
    location,
    isCheckout,
  )

test('a shift is clocked once, from an allowed place or with a reason', async () => {
  await callAs('An')
  setCheckInRules({ isAway: true, isMustMatch: true })
  expect(await clock(false, 'Đi giao hàng')).toMatchObject(refused('không hợp lệ'))
  setCheckInRules({ isAway: true })
  expect(await clock(false)).toMatchObject(refused('lý do'))
  await clock(false, null, '10.7732;106.7005')
  expect(await VelmoraHr.getCheckInStatus()).toMatchObject({ data: { status: 1, isIP: false } })
  await clock(true, 'Đi giao hàng')
  expect(await VelmoraHr.getCheckInStatus()).toMatchObject({ data: { status: 2 } })
  expect(await clock(false, 'Đi giao hàng')).toMatchObject(refused('đã chấm công'))
})

test('a request is counted, approved by the manager alone, and ends in the timesheet', async () => {
  await callAs('An')
  const day = dateAgo(1)
  const requestData = JSON.stringify({ checkin: `${day} 22:00`, checkout: `${dateAgo(0)} 06:00` })
  await VelmoraHr.suggestRemoveLeave({
    type: 1,
    status: 1,
    requesterId: an,
    dataId: null,
    requestNote: '',
    requestApproveDate: day,
    requestData,
    RequestDepartmentId: 211,
    RequestShiftId: 4,
  })
  const { id } = dataOf(await VelmoraHr.getTimesheet(daysAgo(1))).employeeTimekeepings![0]!
  expect(await approve(id)).toMatchObject(refused('không có quyền'))
  await changePerson('Bình')
  const everything = { page: 1, page_size: 100, query: '', type: null, jobtitleId: null, departmentId: null }
  const waiting = dataOf(await VelmoraHr.getListRequest(everything)).data.filter(({ status }) => status === 1)
  expect(await VelmoraHr.getCountRequest()).toMatchObject({ data: { requestCount: waiting.length, leaveCount: 4 } })
  expect(await approve((await listed(1)).find(work => work.employeeId === binh)!.id)).toMatchObject(
    refused('chính mình'),
  )
  await approve(id, 3)
  expect(await VelmoraHr.getCountRequest()).toMatchObject({ data: { requestCount: waiting.length - 1 } })
  await changePerson('An')
  expect(dataOf(await VelmoraHr.getTimesheet(daysAgo(1))).employeeTimekeepings).toMatchObject([
    {
      checkin: `${day}T15:00:00`,
      approveIn: `${dateAgo(0)}T02:30:00`,
      actualWorkingHours: 7.5,
      approvedWorkingHours: 3.5,
    },
  ])
})

test('the quick approval keeps to its conditions and moves on between polls', async () => {
  await callAs('Bình')
  const asked = { ...daysAgo(3, 1), departmentId: 211, ipStatus: 1, approveType: 0 }
  expect(dataOf(await VelmoraHr.getQuickApprove(asked))).toEqual({ total: 2 })
  expect(dataOf(await VelmoraHr.getRunlogApprove())).toEqual({ totalRun: 2, totalRuned: 1 })
  expect(dataOf(await VelmoraHr.getRunlogApprove())).toEqual({ totalRun: 2, totalRuned: 2 })
  expect((await listed(3, 1)).filter(({ status }) => status === 3).map(work => work.approvedWorkingHours)).toEqual([
    8, 8,
  ])
  addLargeDay()
  expect((await listed(1)).length).toBeGreaterThan(500)
})
