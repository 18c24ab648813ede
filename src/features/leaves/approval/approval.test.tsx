/*
 * Drives the approval screens against sandbox records, as an approver or an owner would, and
 * checks the toasts, the screen and the stored records. The first tests cover the pure conversions
 * of conditions, amounts and days. The others press through lists and pages, often changing a
 * record between showing and deciding, or making one service call fail or be refused. The leave
 * ids are those of the sandbox, so changing its records can break the expectations here.
 */
import { fireEvent, screen, waitFor } from '@testing-library/dom'
import { serviceOrigin } from '@/core/hosts'
import { failureTexts } from '@/core/load/result'
import { VelmoraHr } from '@/services/hr'
import { leaveAmountText } from '@/services/hr/leave/leaveAmount'
import { VelmoraIc } from '@/services/ic'
import { people } from '../../../../sandbox/company'
import { employeeRequests } from '../../../../sandbox/hr/attendance/records'
import { leaves } from '../../../../sandbox/hr/leave/records'
import { notices } from '../../../../sandbox/ic/notification'
import { daysAgo } from '../../../../sandbox/time'
import {
  failNext,
  goOn,
  isInSight,
  openScreen,
  press,
  refuseNext,
  said,
  settled,
  timesAsked,
  type,
} from '../../../../tests/openScreen'
import { inTimeZones } from '../../../../tests/timeZones'
import { conditionOf, filterOf, queryOf } from './condition'
import { getAboutTime, whenText } from './leaveTexts'

const asBinh = { as: 'Bình' } as const
const openLeave = (id: number) => openScreen('ApprovedLeaveDetail', { item: { id } }, asBinh)
/**
 * queryAllByText gives an empty list when nothing matches, so absence reads as false instead of
 * throwing. Text that is rendered but out of sight doesn't count.
 */
const isShown = (text: string | RegExp) => screen.queryAllByText(text).some(isInSight)
/**
 * A decision takes two presses: the button itself, then the confirmation.
 */
async function confirm(button: string) {
  await press(button)
  await press('Xác nhận')
}

test('a condition becomes a question, and the filter that it came from', () => {
  const departments = [7, 9].map(id => ({ id, name: '' }))
  const condition = { valueFromDate: '2031/03/01', departments }
  // The ids 7 and 9 are joined to "7,9", and the day keeps its slashes. toEqual ignores keys whose
  // value is undefined, so the parts that were not chosen needn't be listed.
  expect(queryOf(1, condition)).toEqual({ status: 1, departmentId: '7,9', from: '2031/03/01' })
  // The day goes from 2031/03/01 to 2031-03-01 in the filter and back again.
  expect(conditionOf(filterOf(condition))).toEqual(condition)
})

// The string "0" and the number 4 both fall back to the label for an unknown mode.
test.each([
  [1, 'Nghỉ theo giờ'],
  ['0', 'Chưa xác định'],
  [4, 'Chưa xác định'],
])('time mode %p', (mode, label) => expect(getAboutTime(mode)).toBe(label))

// In the first row 0.1875 of a day is rounded to 0.19, while the hours come from the exact value:
// 0.1875 × 8 = 1.5. A null amount gives no text at all. The no-break space in the result is
// swapped for a plain one so that the expected texts stay readable.
test.each([
  [{ actualLeavingTime: 0.1875, typeTimeLeave: 1 }, '0.19 ngày (1.5 giờ)'],
  [{ actualLeavingTime: 0.5, typeTimeLeave: 2 }, '0.5 ngày'],
  [{ actualLeavingTime: 6, typeTimeLeave: 0, leaveTypeUnit: 1 }, '6 tháng'],
  [{ actualLeavingTime: null, typeTimeLeave: 0 }, undefined],
])('the amount of %j', (leave, text) => expect(leaveAmountText(leave)?.replace('\u00a0', ' ')).toBe(text))

// The zones lie on both sides of Vietnam's, so a day taken from the device's clock would come out
// wrong in one of them.
inTimeZones(['Pacific/Honolulu', 'Asia/Ho_Chi_Minh', 'Pacific/Auckland'], () =>
  test('a day off is that day on every device', () => {
    const leave = { ...leaves.find(11)!, typeTimeLeave: 0 }
    const when = (from: string, to: string) => whenText({ ...leave, from, to })
    expect(when('2031-03-31T00:00:00+07:00', '2031-03-31T23:59:00+07:00')).toBe('Thứ hai, 31/03')
    // Without an offset the two ends are read differently. The start counts as UTC, so 17:00 on 30
    // March is midnight of 31 March at +07:00. The end keeps its written day: read as UTC, 23:59
    // on 1 April would already be 2 April.
    expect(when('2031-03-30T17:00:00', '2031-04-01T23:59:00')).toBe('31/03 – 01/04')
  }),
)

test('of four leaves approved at once the refused one still waits, chosen', async () => {
  await openScreen('ApprovedLeaves', undefined, asBinh)
  for (const box of screen.getAllByRole('checkbox')) fireEvent.click(box)
  await settled()
  // Refuses one of the four calls. The others must still go through, which is why decideAll waits
  // for every result instead of stopping at the first failure.
  refuseNext(VelmoraHr.getLeavesApprove, 'Kỳ lương đã khóa')
  await confirm('Duyệt 4 phiếu')
  expect(said).toEqual(['Duyệt thành công 3 phiếu, không thành công 1 phiếu. Kỳ lương đã khóa'])
  // Sorted, because it doesn't matter which of the four was refused.
  expect([11, 12, 13, 14].map(id => leaves.find(id)!.status).sort()).toEqual([1, 2, 2, 2])
  // getByRole throws unless exactly one checkbox is left, so this also proves that the three
  // approved leaves are gone.
  expect(screen.getByRole('checkbox')).toBeChecked()
  await confirm('Từ chối 1 phiếu')
  expect(isShown('Không có phiếu chờ duyệt')).toBe(true)
})

// The count in the button's name shows that the condition was kept after applying. Resetting only
// empties the draft, so the list grows back to four after the second apply.
test('the filter narrows the list until it is reset', async () => {
  await openScreen('ApprovedLeaves', undefined, asBinh)
  await press('Bộ lọc')
  await press('Loại phép')
  await press(leaves.find(13)!.leaveTypeName)
  await press('Áp dụng')
  expect(screen.getAllByRole('checkbox')).toHaveLength(1)
  await press('Bộ lọc (1)')
  await press('Đặt lại')
  await press('Áp dụng')
  expect(screen.getAllByRole('checkbox')).toHaveLength(4)
})

// Agreeing to a cancellation rejects the leave (status 3) and approves the request (status 2).
// Refusing leaves the leave approved at 2 and rejects the request. No note is typed, so decide
// fills in its standard ones.
test.each([
  ['Đồng ý', 3, { status: 2, approverNote: 'ĐỒNG Ý PHIẾU YÊU CẦU' }, 'Duyệt thành công.'],
  ['Từ chối', 2, { status: 3, approverNote: 'TỪ CHỐI PHIẾU YÊU CẦU' }, 'Từ chối thành công.'],
])('"%s" answers the cancellation that waits', async (button, status, request, toast) => {
  await openLeave(15)
  expect(isShown('Đề nghị huỷ')).toBe(true)
  await confirm(button)
  expect(leaves.find(15)!.status).toBe(status)
  expect(employeeRequests.find(720)).toMatchObject(request)
  expect(said).toEqual([toast])
  expect(isShown('Duyệt nghỉ phép')).toBe(true)
})

test('a status that the application does not know yet is no cancellation to approve', async () => {
  await openScreen('ApprovedLeaves', undefined, asBinh)
  // The status changes after the list was opened, and the page is then given only the id. Neither
  // the cancellation label nor a decision button may appear.
  leaves.change(11, { status: 4 })
  await goOn('ApprovedLeaveDetail', { item: { id: 11 } }, asBinh)
  expect(['Đề nghị huỷ', 'Đồng ý', 'Duyệt', 'Từ chối'].filter(isShown)).toEqual([])
})

test('a request that could not be closed is told, and closed without a second cancellation', async () => {
  await openLeave(15)
  // By now the leave itself has been rejected, and only closing the request fails. decide reports
  // that as unsettled instead of throwing, since half of the work is done.
  failNext(VelmoraHr.putEmployeeRequest)
  await confirm('Đồng ý')
  expect(said).toEqual([expect.stringContaining('chưa đóng được đề nghị huỷ')])
  expect(isShown('Từ chối')).toBe(false)
  // The second try finds the leave denied and goes straight to closing the request. Hence one call
  // to getLeavesReject in all, and a request that ends at 2.
  await confirm('Đồng ý')
  expect([timesAsked(VelmoraHr.getLeavesReject), employeeRequests.find(720)!.status]).toEqual([1, 2])
})

test('a failed decision returns to the list with its reason, unless there is something left to see', async () => {
  await openScreen('ApprovedLeaves', undefined, asBinh)
  await press('Nguyễn Thị An')
  await type('Ghi chú duyệt phép', 'Nhớ bàn giao')
  // The first failure comes with a typed note, so the page stays open and keeps it.
  failNext(VelmoraHr.getLeavesApprove)
  await confirm('Duyệt')
  expect(screen.getByLabelText('Ghi chú duyệt phép')).toHaveValue('Nhớ bàn giao')
  await type('Ghi chú duyệt phép', '')
  // The second failure has no note but a changed leave: the new end differs from the one shown, so
  // the page stays to let the approver see it.
  leaves.change(11, { to: leaves.find(11)!.from })
  await confirm('Duyệt')
  expect(isShown('Ghi chú duyệt phép')).toBe(true)
  // In which order the followers come back doesn't matter.
  leaves.find(11)!.follower!.reverse()
  // The third failure leaves nothing to keep or to see, so the page closes. Getting as far as this
  // refusal shows that the reversed followers did not count as a change.
  refuseNext(VelmoraHr.getLeavesApprove, 'Kỳ lương đã khóa')
  await confirm('Duyệt')
  expect(said.at(-1)).toBe('Kỳ lương đã khóa')
  expect(isShown('Duyệt nghỉ phép')).toBe(true)
})

test('a decision never undoes that of a colleague, and a note is not left behind unasked', async () => {
  await openScreen('ApprovedLeaves', undefined, asBinh)
  await press('Nguyễn Thị An')
  await type('Ghi chú duyệt phép', 'Nhớ bàn giao')
  // Going back with an unsent note asks first, and cancelling that question keeps the page open
  // for the decision below.
  await press('Quay lại')
  await press('Hủy')
  // A colleague denies the leave while it is open. Approving must then fail, show the colleague's
  // note and leave status 3 alone.
  leaves.change(11, { status: 3, approverNote: 'Hôm đó kiểm kê' })
  await confirm('Duyệt')
  expect(said.at(-1)).toBe(failureTexts.quicker)
  expect([isShown('Hôm đó kiểm kê'), leaves.find(11)!.status]).toEqual([true, 3])
  await press('Quay lại')

  for (const box of screen.getAllByRole('checkbox')) fireEvent.click(box)
  await settled()
  // The same in the list: of the three chosen, the one denied meanwhile is skipped and the other
  // two are approved.
  leaves.change(12, { status: 3 })
  await confirm('Duyệt 3 phiếu')
  expect(said.at(-1)).toMatch(/^Duyệt thành công 2 phiếu, không thành công 1 phiếu/)
  expect(leaves.find(12)!.status).toBe(3)
})

// Each row changes something that the list shows and inList compares, so a new field there
// deserves a row here.
test.each([
  ['more days', { to: daysAgo(-12, '17:00'), actualLeavingTime: 6 }],
  ['another type', { leaveTypeName: 'Nghỉ không lương' }],
  ['another reason', { reason: 'Đi chơi' }],
])('a leave that has got %s since it was shown is approved neither in the list nor on its page', async (_, change) => {
  await openScreen('ApprovedLeaves', undefined, asBinh)
  // A copy, so that the later change to the record can't alter what is put back.
  const before = { ...leaves.find(11)! }
  await press(/^Chọn phiếu của Nguyễn Thị An/)
  leaves.change(11, change)
  await confirm('Duyệt 1 phiếu')
  await press('Nguyễn Thị An')
  // The page was opened on the changed leave, so putting the old values back makes the page
  // outdated in its turn.
  leaves.change(11, before)
  await confirm('Duyệt')
  expect([said[0], said.at(-1)]).toEqual([expect.stringContaining(failureTexts.quicker), failureTexts.quicker])
  expect(leaves.find(11)!.status).toBe(1)
})

test('the owner decides nothing, but asks to have a denied leave approved', async () => {
  await openScreen('ApprovedLeaveDetail', { item: { id: 10 }, disableHandle: true }, { as: 'An' })
  expect(isShown('Duyệt')).toBe(false)
  await press('Tuỳ chọn')
  await press('Đề nghị duyệt')
  // A note of spaces counts as empty and keeps the button disabled.
  await type('Nhập nội dung cần duyệt phép', '  ')
  expect(screen.getByRole('button', { name: 'Đề nghị duyệt' })).toHaveAttribute('aria-disabled', 'true')
  await type('Nhập nội dung cần duyệt phép', 'Em đã tìm được người thay')
  failNext(VelmoraHr.postLeaveRequest)
  await press('Đề nghị duyệt')
  await press('Đề nghị duyệt')
  // The first press is lost and the second succeeds. waitFor is needed because OwnerRequest holds
  // the success toast back for 500 ms.
  await waitFor(() => expect(said).toEqual([failureTexts.unsure, 'Đã gửi yêu cầu thành công']))
  await goOn('ApprovedLeaveDetail', { item: { id: 10 } }, asBinh)
  expect(isShown('Em đã tìm được người thay')).toBe(true)
})

test('a plea for approval never becomes one to cancel', async () => {
  await openScreen('ApprovedLeaveDetail', { item: { id: 10 }, disableHandle: true }, { as: 'An' })
  await press('Tuỳ chọn')
  await press('Đề nghị duyệt')
  await type('Nhập nội dung cần duyệt phép', 'Em đã tìm được người thay')
  // The leave gets approved while the owner is still writing. An approved leave can only be asked
  // to be cancelled, so the written plea must be dropped and not sent as the other kind.
  leaves.change(10, { status: 2 })
  await press('Đề nghị duyệt')
  expect(said).toEqual(['Trạng thái của phiếu nghỉ phép đã thay đổi'])
  expect(screen.queryByLabelText('Nhập nội dung cần huỷ phép')).toBeNull()
})

test('a comment reaches the owner, and opens the leave to whoever it mentions', async () => {
  const [an, binh] = people.all()
  const link = `${serviceOrigin('hr')}/me/leaves/DetailOfMyLeave/18`
  const asReader = { item: { id: 18 }, disableHandle: true }
  await openScreen('ApprovedLeaveDetail', asReader, { as: 'An' })
  await VelmoraIc.sentNotiTicket({ link, content: '', mentionIds: [], taggedIds: [an!.zeniId], module: 3 })
  expect(notices.all()[0]?.sendToUser).toEqual([binh!.zeniId])
  // The sender tagged their own account in the first comment, and that must not open the leave to
  // them. Only the mention sent by the other person does.
  expect(await VelmoraHr.getDetailOfMyLeave(18)).toMatchObject({ error: true })
  await goOn('ApprovedLeaveDetail', asReader, asBinh)
  await VelmoraIc.sentNotiTicket({ link, content: '', sendToUser: [an!.zeniId], taggedIds: [an!.zeniId], module: 3 })
  await goOn('ApprovedLeaveDetail', asReader, { as: 'An' })
  expect(isShown('Đưa bố mẹ đi khám')).toBe(true)
})
