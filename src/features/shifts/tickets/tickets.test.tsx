import { screen } from '@testing-library/dom'
import { failureTexts } from '@/core/load/result'
import { dayjs } from '@/core/time/day'
import { VelmoraHr } from '@/services/hr'
import { rightsOn } from '@/services/hr/shifts/shiftTicket'
import { distributions } from '../../../../sandbox/hr/shifts/rota'
import { tickets } from '../../../../sandbox/hr/shifts/shiftChanges'
import { notices } from '../../../../sandbox/ic/notification'
import { dateAgo } from '../../../../sandbox/time'
import { failNext, goOn, loseNext, openScreen, press, said, type } from '../../../../tests/openScreen'
import { shiftText } from './ticketTexts'

test.each([
  [0, 'canCancel', 'canAnswer', ''],
  [1, '', '', 'canDecide'],
  [3, '', 'canAnswer', ''],
  [2, '', '', ''],
  [4, '', '', ''],
  [5, '', '', ''],
])('in status %i the requester, the colleague and the approver may: %s, %s, %s', (status, ...expected) => {
  const people = { user: { zeniId: 1 }, userIsChanged: { zeniId: '2' }, approvers: [{ zeniId: 3 }] }
  const rightsOf = (zeniId: number) =>
    Object.entries(rightsOn({ id: 1, ticketId: 'DC1', status, ...people }, zeniId))
      .flatMap(([right, isGiven]) => (isGiven ? right : []))
      .join()
  expect([1, 2, 3, 4].map(rightsOf)).toEqual([...expected, ''])
})

test.each([
  ['2024-06-02', 'CN, 02/06/2024 08:00 - 17:00'],
  ['2024-06-03', 'Thứ 2, 03/06/2024 08:00 - 17:00'],
])('a shift on %s', (day, text) => {
  expect(shiftText({ startDate: `${day}T08:00:00`, endDate: `${day}T17:00:00` }, ',')).toBe(text)
})

const shiftOn = (inDays: number) => new RegExp(`, ${dayjs(dateAgo(-inDays)).format('L')} `)

/** Whether somebody's schedule draws the night of the stocktaking. */
async function hasTheNight(as: string) {
  await goOn('personalWorkSchedule', undefined, { as })
  for (const name of ['Lịch biểu', '3 ngày', '3 ngày sau']) await press(name)
  return screen.queryAllByText('Kiểm kê cuối kỳ').length > 0
}

/** The home learns who is a manager. */
async function asManager(begin: typeof goOn) {
  await begin('MenuApp', undefined, { as: 'Bình' })
  await press('Phiếu đổi ca')
}

test('An hands her night shift to Ánh, who accepts; Bình approves; both schedules change', async () => {
  await openScreen('rpzkShiftRequest', undefined)
  expect(screen.queryByText('Tôi duyệt')).toBeNull()
  await press('Tạo')
  for (const name of ['Cửa hàng', 'Cửa hàng Lê Lợi', 'Ca nguồn', shiftOn(5), 'Nhân viên được đổi', 'Nguyễn Ngọc Ánh'])
    await press(name)
  await type('Ghi chú', 'Nhờ Ánh trực thay')
  await press('Gửi yêu cầu')
  expect(said).toEqual(['Nguyễn Ngọc Ánh đã có ca trùng giờ với ca nguồn'])
  for (const name of ['Ca nguồn', shiftOn(3), 'Ca đích', shiftOn(3), 'Gửi yêu cầu']) await press(name)
  expect(said.at(-1)).toBe('Gửi yêu cầu thành công.')
  expect(screen.getByText('DC00121')).toBeVisible()

  await goOn('rpzkShiftRequest', { from_notification: true, shiftTicketId: '121' }, { as: 'Ánh' })
  expect(screen.getByText('Nhờ Ánh trực thay')).toBeVisible()
  await press('Chấp nhận')
  await press('Chấp nhận')
  expect(said.at(-1)).toBe('Chấp nhận đổi ca thành công.')
  // The list beneath shows it.
  expect(screen.getByText('DC00121')).toBeVisible()
  expect([await hasTheNight('An'), await hasTheNight('Ánh')]).toEqual([true, false])

  await asManager(goOn)
  for (const name of ['Tôi duyệt', 'DC00121', 'Duyệt', 'Duyệt', 'DC00121']) await press(name)
  expect(screen.getByText('Trần Văn Bình đã duyệt phiếu')).toBeVisible()

  expect([await hasTheNight('An'), await hasTheNight('Ánh')]).toEqual([false, true])
  expect(distributions.find(tickets.find(121)!.target!.id)!.employeeId).toBe(5101)
  expect(
    notices
      .all()
      .filter(({ link }) => link?.endsWith('hiftTicket/121'))
      .map(one => one.sendToUser),
  ).toEqual([[101, 109], [102], [101], [109]].map(numbers => numbers.map(number => 200000000000 + number)))
})

test('an approver steps to the next ticket and refuses that one, in his own name', async () => {
  await asManager(openScreen)
  for (const name of ['Tôi duyệt', 'DC00118', 'Phiếu sau', 'Từ chối']) await press(name)
  await type('Lý do từ chối', 'Thiếu người')
  failNext(VelmoraHr.U_shift_arrange_tiket_status)
  for (const name of ['Từ chối', 'Từ chối', 'Từ chối', 'DC00117']) await press(name)
  expect(screen.getByText('Trần Văn Bình đã từ chối phiếu')).toBeVisible()
  expect(screen.getByText('Lý do: Thiếu người')).toBeVisible()
  expect(tickets.find(118)!.status).toBe(1)
})

test('a manager who comes without a connection finds what to approve once it is back', async () => {
  await openScreen('MenuApp', undefined, { as: 'Bình' })
  for (const operation of [VelmoraHr.get_store_setting, VelmoraHr.getShiftTickets, VelmoraHr.getShiftTickets])
    failNext(operation)
  await press('Phiếu đổi ca')
  expect(screen.queryByText('Tôi duyệt')).toBeNull()
  await press('Thử lại')
  expect(screen.getByText('Tôi duyệt')).toBeVisible()
})

test('the requester cancels a ticket that waits, and the service lets her do nothing else', async () => {
  await openScreen('rpzkShiftRequest', undefined)
  for (const step of [
    { id: 119, status: 1 },
    { id: 118, status: 5 },
    { id: 118, status: 4 },
  ])
    expect(await VelmoraHr.U_shift_arrange_tiket_status(step)).toMatchObject({ error: true })
  const cancel = ['Tuỳ chọn', 'Hủy phiếu đổi ca', 'Xác nhận']
  for (const name of ['DC00119', ...cancel]) await press(name)
  expect(said).toEqual(['Hủy phiếu đổi ca thành công.'])
  expect(screen.queryByText('Chờ chấp nhận')).toBeNull()

  tickets.change(119, { status: 0 })
  await goOn('rpzkShiftRequest', undefined)
  await press('DC00119')
  tickets.change(119, { status: 1 })
  for (const name of cancel) await press(name)
  expect(screen.queryByLabelText('Tuỳ chọn')).toBeNull()
  await press('Quay lại')
  expect(screen.queryByText('Chờ chấp nhận')).toBeNull()
})

test('nobody accepts another exchange than the one they have read', async () => {
  await openScreen('rpzk_shiftRequestDetail', { shiftTicketId: 120, listId: [120], index: 0, typeTab: 1 })
  tickets.find(120)!.source.startDate = `${dateAgo(-9)}T22:00:00`
  for (const name of ['Chấp nhận', 'Chấp nhận']) await press(name)
  expect([said, tickets.find(120)!.status]).toEqual([[failureTexts.quicker], 0])
  expect(screen.getByText(/^Thứ 6 14\/03\/2031/)).toBeVisible()
})

test('a step whose answer gets lost shows what has become of the ticket', async () => {
  await openScreen('rpzkShiftRequest', undefined)
  await press('DC00119')
  loseNext(VelmoraHr.U_shift_arrange_tiket_status)
  for (const name of ['Tuỳ chọn', 'Hủy phiếu đổi ca', 'Xác nhận']) await press(name)
  expect(said).toEqual([failureTexts.unsure])
  expect(screen.queryByLabelText('Tuỳ chọn')).toBeNull()
  await press('Quay lại')
  expect(screen.queryByText('Chờ chấp nhận')).toBeNull()
})
