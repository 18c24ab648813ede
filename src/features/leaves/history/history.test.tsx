/*
 * Tests the range and the grouping by themselves, then the whole screen against sandbox records.
 * The screen tests begin with `openWith`, which leaves a single record, dated today. They then
 * change records directly, as an approver or another device would, and the screen learns of it
 * only through a pull or an action that reloads.
 */
import { screen } from '@testing-library/dom'
import { failureTexts } from '@/core/load/result'
import { dayjs } from '@/core/time/day'
import { VelmoraHr } from '@/services/hr'
import { employeeRequests } from '../../../../sandbox/hr/attendance/records'
import { leaves } from '../../../../sandbox/hr/leave/records'
import { user } from '../../../../tests/draw'
import { failNext, loseNext, openScreen, press, pull, said, type } from '../../../../tests/openScreen'
import { groupsOf, rangeOf } from './history'

// A leap February shows that the end comes from the calendar, and the second row that the last day
// still belongs to its own month.
test.each([
  ['2024-02-10', '2024-02-01', '2024-02-29'],
  ['2024-11-30', '2024-11-01', '2024-11-30'],
])('the month of %s', (day, fromDate, toDate) => {
  expect(rangeOf(dayjs(day), 'month')).toMatchObject({ fromDate, toDate })
})

// Spans are first and last days in March 2031, and ids are positions in the list. In the first row
// leave 1 runs from 10 to 12 and joins the group that leave 0 opened on 12, besides its own. In
// the second, leave 0 comes before any group of 12 exists and stays under 10 alone. In the third,
// both days lead to the same group, which must not list leave 1 twice.
test.each([
  ['its last day has a group', ['12-12', '10-12'], ['12: 0,1', '10: 1']],
  ['its last day gets a group later', ['10-12', '12-12'], ['10: 0', '12: 1']],
  ['two share one day', ['10-10', '10-10'], ['10: 0,1']],
])('groups of leaves when %s', (_, spans, expected) => {
  const rows = spans.map((span, id) => {
    const [from, to] = span.split('-').map(day => `2031-03-${day}T08:00:00+07:00`)
    return { ...leaves.find(7)!, id, from: from!, to: to! }
  })
  expect(groupsOf(rows).map(({ date, list }) => `${date.slice(0, 2)}: ${list.map(({ id }) => id)}`)).toEqual(expected)
})

/** An's history with only this leave, moved to today. */
async function openWith(id: number) {
  await openScreen('HistoryLeaves', undefined, { as: 'An' })
  // `filter` gives a new array, so removing records does not disturb the loop.
  for (const other of leaves.all().filter(one => one.id !== id)) leaves.remove(other.id)
  const day = dayjs().format('YYYY-MM-DD')
  leaves.change(id, { from: `${day}T08:00:00+07:00`, to: `${day}T17:00:00+07:00` })
  // The screen was loaded before these changes and shows them only after a pull.
  await pull()
}
/**
 * Relies on the count being drawn directly before the name in its tile.
 */
const counter = (name: string) => screen.getByText(name).previousSibling?.textContent

test('a waiting leave is deleted once the service agrees', async () => {
  await openWith(11)
  expect(['Phiếu đã tạo', 'Phiếu chờ duyệt', 'Phiếu đã duyệt'].map(counter)).toEqual(['1', '1', '0'])
  expect(screen.getByText('Hôm nay')).toBeVisible()
  await press('Xóa phiếu')
  // Makes the first of the two presses fail. The second finds the button still there, so the sheet
  // has to stay open after a failure.
  failNext(VelmoraHr.removeLeave)
  await press('Xóa')
  await press('Xóa')
  expect(said).toEqual(['Không có kết nối. Vui lòng kiểm tra mạng rồi thử lại.', 'Xóa phiếu nghỉ phép thành công.'])
  expect(screen.getByText('Chưa có phiếu nghỉ phép')).toBeVisible()
})

test('a leave that is moved to next month is shown there; why it is no longer deleted is said', async () => {
  await openWith(11)
  await press('Sửa phiếu')
  await press('Từ ngày')
  await press('Tháng sau')
  const day = dayjs().add(1, 'month').date(15)
  await press(day.format('D [tháng] M, YYYY'))
  await press('Cập nhật phiếu')
  // The form came back with a day outside the shown month, so the history moved to that month by
  // itself.
  expect(screen.getByText(day.format('[Tháng] MM/YYYY'))).toBeVisible()
  await press('Xóa phiếu')
  // Changed behind the screen, which still offers the deletion; the refusal therefore comes from
  // the service.
  leaves.change(11, { status: 2 })
  await press('Xóa')
  expect(said.at(-1)).toBe('Phiếu đã được xử lý, bạn không thể sửa hoặc xóa')
})

test('of two half days each has its buttons; a refused cancellation can be asked for again', async () => {
  await openWith(11)
  // Leave 12 copies the times of 11, so both stand in one group and each needs buttons of its own.
  const { id: _, ...half } = leaves.find(11)!
  leaves.add({ ...half, id: 12, status: 2, approverNote: ' ' })
  // A request for leave 12 that has been refused already, so it must not hold back the
  // cancellation button.
  const request = {
    type: 0,
    dataId: 12,
    status: 3,
    requesterId: half.employeeId,
    requestNote: '',
    requestData: '',
  } as const
  employeeRequests.add({ ...request, id: 1, requestApproveDate: '' })
  await pull()
  // Only leave 11 can be edited here, as leave 12 has status 2 and offers a cancellation instead.
  // The blank note of 12 must not bring up the note button.
  expect(screen.getAllByLabelText('Sửa phiếu')).toHaveLength(1)
  expect(screen.getByText('Yêu cầu hủy')).toBeVisible()
  expect(screen.queryByLabelText('Xem ghi chú')).toBeNull()
  leaves.change(12, { status: 1 })
  await pull()
  expect(screen.getAllByLabelText('Sửa phiếu')).toHaveLength(2)
})

test('a cancellation is asked for once, and its note outlasts a failure', async () => {
  await openWith(9)
  await press('Yêu cầu hủy')
  // The blanks around the text show that it is trimmed before it is sent.
  await type('Nhập nội dung cần huỷ phép', ' Em đi làm được ')
  await user.keyboard('{Escape}')
  await press('Hủy')
  failNext(VelmoraHr.suggestRemoveLeave)
  await press('Đề nghị huỷ')
  await press('Đề nghị huỷ')
  // The list must match in length too, so two presses may leave only one request.
  expect(employeeRequests.all().filter(({ type, dataId }) => type === 0 && dataId === 9)).toMatchObject([
    { status: 1, requestNote: 'Em đi làm được', requestApproveDate: dayjs().format('YYYY-MM-DD 08:00') },
  ])
  expect(screen.getByText('Đã gửi yêu cầu hủy')).toBeVisible()
  expect(screen.queryByText('Yêu cầu hủy')).toBeNull()

  // Once the leave is rejected, its badge depends on the answer to the cancellation: a refused one
  // keeps "Đã từ chối", a granted one turns it into "Đã hủy".
  leaves.change(9, { status: 3 })
  for (const [status, text] of [
    [3, 'Đã từ chối'],
    [2, 'Đã hủy'],
  ] as const) {
    employeeRequests.all().find(({ dataId }) => dataId === 9)!.status = status
    await pull()
    expect(screen.getByText(text)).toBeVisible()
  }
  await press('Bạn có lịch nghỉ phép')
  expect(screen.getByText('Đã hủy')).toBeVisible()
})

test('nor is it asked for again from the list, once the answer to the leave’s own page got lost', async () => {
  await openWith(9)
  // Asks from the leave's own page, which uses another service method than the list does.
  for (const name of ['Bạn có lịch nghỉ phép', 'Tuỳ chọn', 'Đề nghị huỷ']) await press(name)
  await type('Nhập nội dung cần huỷ phép', 'Em đi làm được')
  loseNext(VelmoraHr.postLeaveRequest)
  await press('Đề nghị huỷ')
  expect(said).toEqual([failureTexts.unsure])
  await press('Quay lại')
  // The request was made although its answer got lost, and the list has to show so after going
  // back.
  expect(screen.getByText('Đã gửi yêu cầu hủy')).toBeVisible()
})

test('a cancellation that is typed while the leave is rejected can no longer be sent', async () => {
  await openWith(9)
  await press('Yêu cầu hủy')
  await type('Nhập nội dung cần huỷ phép', 'Em đi làm được')
  // The open sheet knows nothing of this, so the request goes out and is refused. The reload that
  // follows finds the leave no longer open to cancelling and takes the sheet away.
  leaves.change(9, { status: 3 })
  await press('Đề nghị huỷ')
  expect(said).toEqual(['Trạng thái của phiếu nghỉ phép đã thay đổi'])
  expect(screen.queryByText('Đề nghị huỷ')).toBeNull()
})
