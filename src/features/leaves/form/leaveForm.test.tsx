import { screen } from '@testing-library/dom'
import type { Dayjs } from 'dayjs'
import { dataOf, failureTexts } from '@/core/load/result'
import { dayjs } from '@/core/time/day'
import { VelmoraHr } from '@/services/hr'
import { leaves } from '../../../../sandbox/hr/leave/records'
import { daysAgo } from '../../../../sandbox/time'
import {
  failNext,
  goOn,
  holdNext,
  isInSight,
  openScreen,
  press,
  refuseNext,
  said,
  timesAsked,
  type,
} from '../../../../tests/openScreen'

const inDays = (days: number) => dayjs().add(days, 'day')
const sees = (text: string | RegExp) => expect(screen.getByText(text)).toBeVisible()

async function pick(row: string, day: Dayjs) {
  await press(row)
  const chosen = dayjs(
    screen
      .getByText(row, { selector: '[role=button] *, button *', ignore: false })
      .nextSibling?.textContent?.match(/\d+/g)
      ?.reverse()
      .join('-'),
  )
  const months = day.startOf('month').diff(chosen.startOf('month'), 'month')
  for (let turn = 0; turn < Math.abs(months); turn++) await press(months > 0 ? 'Tháng sau' : 'Tháng trước')
  await press(day.format('D [tháng] M, YYYY'))
}
async function choose(row: string, item: string) {
  await press(row)
  await press(item)
}
async function leavesFrom(day: Dayjs) {
  const period = { fromDate: day.format('YYYY-MM-DD'), toDate: day.add(1, 'year').format('YYYY-MM-DD') }
  return dataOf(await VelmoraHr.leaveHistory(period)).data.reverse()
}
const annualDays = async () => dataOf(await VelmoraHr.detailLeave()).data[0]?.usable

test('a day and a half costs its days once it is approved, and a cancellation gives them back', async () => {
  await openScreen('CreateLeaves', undefined, { as: 'An' })
  const friday = inDays(28).day(5)
  sees('AP00102 - Trần Văn Bình - Cửa hàng trưởng')
  await choose('Ca làm việc', 'Ca hành chính')
  await pick('Từ ngày', friday)
  await pick('Đến ngày', friday.add(1, 'day'))
  sees('Khả dụng 11 ngày, sau phiếu này còn 9.5 ngày')
  await press('Gửi phiếu')
  expect(said).toEqual(['Gửi phiếu nghỉ phép thành công'])
  const [leave] = await leavesFrom(friday)
  expect(leave).toMatchObject({ reason: 'Bị ốm', actualLeavingTime: 1.5, status: 1, follower: [] })
  expect(await VelmoraHr.getLeavesApprove(leave!.id, ' ')).toMatchObject({ error: true })

  for (const [decide, left] of [
    [VelmoraHr.getLeavesApprove, 9.5],
    [VelmoraHr.getLeavesReject, 11],
  ] as const) {
    await goOn('AddUserFollowLeaves', {}, { as: 'Bình' })
    dataOf(await decide(leave!.id, ' '))
    await goOn('AddUserFollowLeaves', {}, { as: 'An' })
    expect(await annualDays()).toBe(left)
  }
})

test('more than the balance is split into unpaid days, unless the salary is locked', async () => {
  await openScreen('CreateLeaves', undefined, { as: 'An' })
  await pick('Từ ngày', inDays(-62))
  await pick('Đến ngày', inDays(-50))
  sees('Khả dụng 11 ngày, còn thiếu 2 ngày')
  await press('Gửi phiếu')
  sees(/^Bạn chỉ có thể tạo tối đa 11 ngày phép với loại phép này/)
  await press('Đồng ý')
  expect(said).toEqual([expect.stringContaining(`Kỳ lương của ngày ${inDays(-62).format('L')} đã bị khóa`)])

  await pick('Từ ngày', inDays(30))
  await pick('Đến ngày', inDays(42))
  await press('Gửi phiếu')
  failNext(VelmoraHr.checkLockSalary)
  await press('Đồng ý')
  sees('Xảy ra lỗi tạo phép, vui lòng thử lại')
  await press('Đồng ý')
  expect(timesAsked(VelmoraHr.createLeave)).toBe(0)

  await press('Gửi phiếu')
  await press('Đồng ý')
  expect(await leavesFrom(inDays(30))).toMatchObject([
    { leaveTypeName: 'Phép năm', actualLeavingTime: 11, to: `${inDays(40).format('YYYY-MM-DD')}T17:00:00+07:00` },
    {
      leaveTypeName: 'Nghỉ không lương',
      actualLeavingTime: 2,
      from: `${inDays(41).format('YYYY-MM-DD')}T08:00:00+07:00`,
    },
  ])
})

test('what another leave has taken off the balance meanwhile is shown, and can be split off', async () => {
  await openScreen('CreateLeaves', undefined, { as: 'An' })
  await pick('Từ ngày', inDays(30))
  await pick('Đến ngày', inDays(32))
  leaves.change(11, { status: 2, actualLeavingTime: 10 })
  await press('Gửi phiếu')
  expect(said).toEqual(['Số phép tồn không đủ để nghỉ phép'])
  sees('Khả dụng 1 ngày, còn thiếu 2 ngày')
  await press('Gửi phiếu')
  sees(/^Bạn chỉ có thể tạo tối đa 1 ngày phép/)
})

test('nothing is sent without a reason or an amount, and a failed send keeps everything', async () => {
  await openScreen('CreateLeaves', undefined, { as: 'An' })
  await type('Lý do nghỉ phép', '   ')
  await press('Gửi phiếu')
  sees('Vui lòng nhập lý do nghỉ phép.')
  await press('Đồng ý')
  await type('Lý do nghỉ phép', 'Đi khám')
  await choose('Loại bệnh', 'Cúm mùa')

  failNext(VelmoraHr.getActualLeave)
  await choose('Thời gian nghỉ', 'Buổi chiều')
  await press('Gửi phiếu')
  sees(/^Chưa tính được tổng thời gian/)
  await press('Tính lại')
  sees('0.5 ngày')
  expect(timesAsked(VelmoraHr.createLeave)).toBe(0)

  failNext(VelmoraHr.createLeave)
  await press('Gửi phiếu')
  refuseNext(VelmoraHr.createLeave, 'Cửa hàng đã đủ người nghỉ')
  await press('Gửi phiếu')
  await press('Gửi phiếu')
  expect(said.slice(2)).toEqual(['Cửa hàng đã đủ người nghỉ', 'Gửi phiếu nghỉ phép thành công'])
  expect((await leavesFrom(dayjs()))[0]).toMatchObject({ reason: 'Đi khám', sickName: 'Cúm mùa', typeTimeLeave: 3 })
})

test('a late amount is dropped, and sending waits for the right one', async () => {
  await openScreen('CreateLeaves', undefined, { as: 'An' })
  const late = holdNext(VelmoraHr.getActualLeave)
  await choose('Thời gian nghỉ', 'Buổi sáng')
  const right = holdNext(VelmoraHr.getActualLeave)
  await choose('Ca làm việc', 'Ca đào tạo')
  await press('Thời gian nghỉ')
  sees('Ca làm việc này chỉ cho phép nghỉ nguyên ngày.')
  await press('Nguyên ngày')
  await press('Gửi phiếu')
  await late()
  sees('Đang tính ngày phép...')
  expect(timesAsked(VelmoraHr.createLeave)).toBe(0)
  await right()
  expect(timesAsked(VelmoraHr.createLeave)).toBe(1)
})

test('a waiting leave is edited with its followers, but never beyond the balance', async () => {
  await openScreen('AddUserFollowLeaves', {}, { as: 'An' })
  const late = holdNext(VelmoraHr.meLeaveDetail)
  await goOn('UpdateLeaves', { item: { id: 11 } }, { as: 'An' })
  await type('Lý do nghỉ phép', 'Quá sớm')
  await late()
  await press('Thêm người theo dõi')
  await press(/^Xóa Nguyễn/)
  await type('Nhập tên người theo dõi', 'thu ha')
  await press('Lê Thu Hà')
  await type('Nhập tên người theo dõi', 'thu ha')
  sees('Không tìm thấy thu ha')
  await press('Quay lại')

  await pick('Đến ngày', inDays(30))
  await press('Cập nhật phiếu')
  await pick('Đến ngày', inDays(8))
  // In which order they come back doesn't matter.
  leaves.find(11)!.follower!.reverse()
  await press('Cập nhật phiếu')
  expect(said.slice(2)).toEqual(['Số phép tồn không đủ để nghỉ phép', 'Cập nhật phiếu nghỉ phép thành công'])
  expect(dataOf(await VelmoraHr.meLeaveDetail(11))).toMatchObject({
    reason: 'Việc gia đình',
    actualLeavingTime: 2,
    follower: [{}, { employeeName: 'Lê Thu Hà' }],
  })
})

test('what was changed on another device meanwhile is shown, and kept beside what is typed here', async () => {
  await openScreen('UpdateLeaves', { item: { id: 11 } }, { as: 'An' })
  await type('Lý do nghỉ phép', 'Về quê')
  leaves.change(11, { typeTimeLeave: 3, from: daysAgo(-7, '13:00'), actualLeavingTime: 0.5 })
  await press('Cập nhật phiếu')
  expect(said).toEqual([failureTexts.quicker])
  sees('Buổi chiều')
  await press('Cập nhật phiếu')
  expect(leaves.find(11)).toMatchObject({ reason: 'Về quê', typeTimeLeave: 3, actualLeavingTime: 0.5 })
})

test('what failed to load is loaded again without losing what was typed', async () => {
  await openScreen('AddUserFollowLeaves', {}, { as: 'Hà' })
  failNext(VelmoraHr.leaveTypeEdit)
  failNext(VelmoraHr.userApproved)
  await goOn('CreateLeaves', undefined, { as: 'Hà' })
  await type('Lý do nghỉ phép', 'Về quê')
  await press('Gửi phiếu')
  sees('Vui lòng chọn loại phép.')
  await press('Đồng ý')
  failNext(VelmoraHr.userApproved)
  await press('Thử lại')
  sees('Phép năm')
  await press('Thử lại')
  sees(/Phạm Quốc Dũng/)
  expect(screen.getAllByDisplayValue('Về quê').some(isInSight)).toBe(true)
})
