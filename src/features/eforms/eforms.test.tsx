/*
 * Plays whole visits to the request forms against the sandbox: a user opens a list or a form,
 * presses what is visible, and the test checks the texts on screen, the messages in said and at
 * times the sandbox records. openScreen begins a visit and goOn continues it elsewhere, also as
 * another user, with the earlier decisions still in place. failNext, loseNext and holdNext each
 * prepare one coming call, so they have to stand before the press that sends it. Some tests change
 * a record directly to play a colleague who acts meanwhile.
 */
import { screen } from '@testing-library/dom'
import { serviceOrigin } from '@/core/hosts'
import { failureTexts } from '@/core/load/result'
import { navigation } from '@/navigation/navigate'
import { openPlace } from '@/navigation/openPlace'
import { commentOperations } from '@/services/comment'
import { VelmoraEform } from '@/services/eform'
import { actionsOf, decide, eforms } from '../../../sandbox/eform/records'
import { notices } from '../../../sandbox/ic/notification'
import { setMood } from '../../../sandbox/moods'
import { user } from '../../../tests/draw'
import {
  failNext,
  goOn,
  holdNext,
  loseNext,
  openScreen,
  press,
  said,
  settled,
  timesAsked,
  type,
} from '../../../tests/openScreen'
import { overlooked } from '../../../tests/overlooked'

/**
 * Opens the detail with nothing but an id, as a link does, so the screen has to fetch the rest of
 * the form itself.
 */
const openForm = (number: number) => openScreen('EformDetail', { row: { id: `eform-${number}` } }, { as: 'Hà' })
/**
 * Waits until the text appears. It takes the first match because the same words may stand in
 * several places.
 */
const sees = async (text: string | RegExp) => expect((await screen.findAllByText(text))[0]).toBeInTheDocument()
/**
 * Looks once and does not wait, so it proves something only after an awaited step that has brought
 * the screen to its new state. queryByText also throws when the text is there more than once.
 */
const seesNo = (text: string | RegExp) => expect(screen.queryByText(text)).toBeNull()

test('Hà reads the tables, passes the budget check, approves and steps on to a form with nothing of the first', async () => {
  await openScreen('EformWaitApprove', undefined, { as: 'Hà' })
  await press('PYC00001')
  for (const text of ['Băng rôn & áp phích', '6,400,000', 'Thương mại Sao Mai', /Em đã bổ sung báo giá/])
    await sees(text)
  // The field, then the fetched column in three lines and the total.
  expect(screen.getAllByText('Cửa hàng Lê Lợi')).toHaveLength(5)
  // A budget check that fails counts neither as passed nor as refused: no confirmation may appear
  // until the retry has brought a real verdict.
  failNext(VelmoraEform.getListBudget)
  await press('Duyệt')
  await sees(/Chưa kiểm tra được ngân sách/)
  seesNo('Xác nhận')
  await press('Thử lại')
  await press('Xác nhận')
  expect(said).toEqual(['Duyệt phiếu thành công'])
  await sees('Vui lòng thực hiện hoàn tất phiếu ở web')
  seesNo('Duyệt')

  await press('Phiếu sau')
  await sees('Kho 2024')
  // Each of these texts belongs to the first form. One left here would mean that state of the
  // detail screen survived the step to the next form.
  for (const text of ['Chi tiết chi phí', 'Người theo dõi', /hoàn tất phiếu ở web/, /Em đã bổ sung/]) seesNo(text)
  expect(screen.queryByLabelText('Xem ngân sách')).toBeNull()
  await press('Quay lại')
  seesNo('PYC00001')
  // Hà's approval has moved the form on, so it now stands in the completion tab of the next user.
  await goOn('EformWaitApprove', undefined, { as: 'Khang' })
  await press('Chờ hoàn tất')
  await press('PYC00001')
  await press('Vui lòng thực hiện hoàn tất phiếu ở web')
  // The "completion/" in the address is the linkApi of the tab from which the form was opened.
  // Just the start of the link is compared, as the token's value does not matter here.
  expect(navigation.getCurrentRoute()?.params).toEqual({
    link: expect.stringContaining('/forms/completion/detail/eform-1?access_token='),
  })
})

test('of parallel actions the chosen one is decided, and a rejection needs its reason', async () => {
  await openForm(2)
  await press('Từ chối')
  // Two actions wait side by side, so the rejection first asks which one is meant. The reason can
  // be typed only after that choice.
  await press(/^Trưởng phòng Nhân sự duyệt$/)
  await type('Lý do', 'Trùng lịch kiểm kê')
  await press('Xác nhận')
  expect(said).toEqual(['Đã từ chối phiếu'])
  seesNo('Hành chính duyệt đi lại')
  // The decided action stays on the form, and opening it shows the reason that was sent with the
  // rejection.
  await press('Trưởng phòng Nhân sự duyệt')
  await sees('Lý do: Trùng lịch kiểm kê')
})

test('a typed reason is asked about; whoever was slower sees where the form stands', async () => {
  await openScreen('EformWaitApprove', undefined, { as: 'Hà' })
  await press('PYC00007')
  await press('Từ chối')
  await type('Lý do', 'Thiếu chứng từ')
  // Leaving with a typed reason asks first, and "Hủy" goes back to the field with its text
  // untouched.
  await user.keyboard('{Escape}')
  await settled()
  await sees('Xác nhận thoát')
  await press('Hủy')
  expect(screen.getByLabelText('Lý do')).toHaveValue('Thiếu chứng từ')
  const form = eforms.find('eform-7')!
  // A colleague rejects the form while the reason is still open on Hà's screen. Her own rejection
  // then reads the form again in asRead, finds another status and ends before anything is sent.
  decide(form, actionsOf(form).find(one => one.isCurrentWaiting)!, form.createdBy, false, 'Trùng phiếu')
  await press('Xác nhận')
  expect(said).toEqual([failureTexts.quicker])
  await sees('Đã từ chối')
  seesNo('Duyệt')
  await press('Quay lại')
  seesNo('PYC00007')
})

test('nobody decides on another form than they have read', async () => {
  const reject = async () => {
    await press('Từ chối')
    await type('Lý do', 'Thiếu chứng từ')
    await press('Xác nhận')
  }
  // These are the parts that contentOf in requests.ts compares: the name, the sections and whether
  // the cost center is active. A part added there is tested only once it is added here too.
  const read = { formName: 'Tạm ứng', formSections: [], costCenter: { isActive: false } }
  expect(await overlooked(eforms, 'eform-7', read, () => openForm(7), reject)).toEqual([])
})

test('the list beneath a form follows a decision, also when a notice has led there', async () => {
  await openScreen('EformWaitApprove', undefined, { as: 'Hà' })
  await openPlace({ link: `${serviceOrigin('eform')}/forms/approval/detail/eform-7`, module: 4 })
  await settled()
  await press('Từ chối')
  await type('Lý do', 'Thiếu chứng từ')
  // Neither other followers nor a file's new address are in anybody's way.
  const form = eforms.find('eform-7')!
  // Followers are not among the compared parts, and contentOf cuts web addresses out of the
  // schema. The "?v=2" belongs to such an address and goes with it, so the rejection below still
  // passes.
  form.trackers = []
  for (const section of form.formSections!) {
    section.formDataJsonSchema = section.formDataJsonSchema?.replaceAll('handover.pdf', 'handover.pdf?v=2')
  }
  await press('Xác nhận')
  await press('Quay lại')
  seesNo('PYC00007')
})

test('a decision whose answer got lost is looked up; a deadline check that got lost has sent nothing', async () => {
  await openScreen('EformWaitApprove', undefined, { as: 'Hà' })
  await press('PYC00007')
  await press('Từ chối')
  await type('Lý do', 'Thiếu chứng từ')
  // The service carries out the rejection but its answer never arrives. The app cannot know the
  // outcome, so it says that it is unsure and then shows the form as it really stands.
  loseNext(VelmoraEform.rejected)
  await press('Xác nhận')
  expect(said).toEqual([failureTexts.unsure])
  await sees('Đã từ chối')
  await press('Quay lại')
  seesNo('PYC00007')
  await goOn('EformDetail', { row: { id: 'eform-16' } }, { as: 'Hà' })
  await press('Duyệt')
  // The deadline check runs before the approval is sent. When it fails, nothing has been decided,
  // so the plain offline text is right here and not the unsure one.
  failNext(VelmoraEform.checkvalid_approve_eta)
  await press('Xác nhận')
  expect(said).toEqual([failureTexts.offline])
})

test.each([
  [7, /vượt ngân sách khả dụng/],
  [13, /Kỳ ngân sách của ngày chi đã khoá/],
  [15, /Thiết lập ngân sách/],
])('the budget stops form %i', async (number, text) => {
  await openForm(number)
  await press('Duyệt')
  // Form 15 has to be told which action is meant before its budget result shows.
  if (number === 15) await press(/^Trưởng phòng Nhân sự duyệt$/)
  await sees(text)
  // "Tiếp tục" would belong to a warning and "Xác nhận" to a passed check. A stopped budget offers
  // neither.
  seesNo(/Tiếp tục|Xác nhận/)
})

test('a warning waits for the user; a form past its deadline is not sent', async () => {
  await openForm(4)
  await press('Duyệt')
  await sees('21,000,000')
  seesNo('Xác nhận')
  await press('Tiếp tục')
  await sees('Xác nhận')
  await goOn('EformDetail', { row: { id: 'eform-16' } }, { as: 'Hà' })
  await press('Duyệt')
  await press('Xác nhận')
  expect(said).toEqual(['Phiếu đã quá thời hạn xét duyệt.'])
  // approvedEform waits for the deadline check first, and a refusal there throws, so the approval
  // itself is never requested.
  expect(timesAsked(VelmoraEform.approved)).toBe(0)
})

test('An filters her forms, comments on one and deletes it', async () => {
  await openScreen('EformOfMe', undefined, { as: 'An' })
  await press('Bộ lọc')
  // In the list of her own forms the filter leaves out the line for the requester, see ownNames in
  // FillterEform.
  seesNo('Người yêu cầu')
  await press('Quy trình')
  await press('Đề nghị thanh toán')
  await press('Xong')
  await press('Áp dụng')
  seesNo('PYC00003')
  await press('PYC00001')
  await press('Viết bình luận')
  await type('Viết bình luận...', 'Em tạo nhầm')
  await press(/^Gửi/)
  expect(notices.all()[0]?.content).toBe('đã bình luận trong phiếu Đề nghị thanh toán - PYC00001')
  failNext(VelmoraEform.deleteEform)
  // The first round meets the failure prepared above and leaves the form in place. The second goes
  // through the same menu again and succeeds.
  for (let time = 0; time < 2; time++) {
    for (const name of ['Tuỳ chọn', 'Xóa phiếu', 'Xóa']) await press(name)
  }
  seesNo('PYC00001')
  await press(/^Bộ lọc/)
  await press('Đặt lại')
  await sees('PYC00003')
})

test('a comment that fails after a step to the next form is there again with its own', async () => {
  const field = 'Viết bình luận...'
  await openScreen('EformWaitApprove', undefined, { as: 'Hà' })
  await press('PYC00001')
  await press('Viết bình luận')
  await type(field, 'Báo giá cao quá')
  // The comment is on its way but stays unanswered until arrive is called. That leaves time to
  // step to the next form and to set the server error before the answer comes.
  const arrive = holdNext(commentOperations.addCommentNews)
  await press('Gửi')
  await press('Phiếu sau')
  setMood('server error', 'tasks/graphql/createComment')
  await arrive()
  await press('Phiếu trước')
  await press('Viết bình luận')
  expect(screen.getByLabelText(field)).toHaveValue('Báo giá cao quá')
})

test('a step of administrators waits for an approval, in the list and on the form', async () => {
  await openScreen('EformWaitApprove', undefined, { as: 'Dũng' })
  seesNo('Đang chờ hoàn tất')
  await press('PYC00011')
  await sees('Quản trị xác nhận')
  await sees('Đang chờ xét duyệt')
  // The step of administrators is not yet the one that the form waits on, so the form must still
  // be shown as waiting for an approval.
  seesNo('Đang chờ hoàn tất')
})
