/*
 * Plays the handling of internal requests against the sandbox, from transfer and rejection to
 * completion, after two tables that check `hasManagerFor` and `nextStep` alone. The screen tests
 * open a seeded request as a given colleague, press through the form and then read the seed itself
 * for what was stored. Changing a seed directly stands for a colleague who acts meanwhile, as the
 * open page doesn't hear of it. `failNext` and `loseNext` prepare the next call to fail or to lose
 * its answer, so they come before the press that makes it.
 */
import { screen } from '@testing-library/dom'
import { failureTexts } from '@/core/load/result'
import { goBack } from '@/navigation/navigate'
import type { Colleague } from '@/services/hr/employee'
import { uploadOperations } from '@/services/ic/upload'
import { VelmoraTask } from '@/services/tasks'
import { internalRequests } from '../../../../../sandbox/tasks/internalRequestSeeds'
import {
  chooseFiles,
  failNext,
  goOn,
  isInSight,
  loseNext,
  openScreen,
  press,
  said,
  settled,
  timesAsked,
  type,
} from '../../../../../tests/openScreen'
import { overlooked } from '../../../../../tests/overlooked'
import { personNamed } from '../../../../../tests/people'
import { getDataInternalTicket } from '../requestLists'
import { hasManagerFor } from './checkDepartMng'
import { nextStep } from './nextStep'

/**
 * The level also serves as the id. A manager id of 0 stands for a person without an account, since
 * `zeniId` is tested for truth.
 */
const unit = (departmentLevel: number, ...ids: number[]) => ({
  id: departmentLevel,
  name: '',
  departmentLevel,
  managers: ids.map(zeniId => ({ zeniId }) as Colleague),
})

// The creator is 1 throughout. With 1 at level 1 and 5 at level 2, the top unit has a taker and 2
// > 1, so the result is true; an empty level 3 on top makes it false, as only the last unit counts
// then. With the creator alone, the top and the creator's unit are the same and 1 > 1 fails. A
// manager of the department itself ends the check before any unit above is looked at.
test.each([
  ['a manager of its own, even the creator', unit(0, 1), true],
  ['others above it', { paths: [unit(1), unit(2, 5)] }, true],
  ['only the creator above it', { paths: [unit(1, 1)] }, false],
  ['somebody over the creator', { paths: [unit(1, 1), unit(2, 5)] }, true],
  ['somebody over the creator, but nobody at the top', { paths: [unit(1, 1), unit(2, 5), unit(3)] }, false],
  ['nobody', { paths: [unit(1)] }, false],
  ['nobody with an account', { ...unit(0, 0), paths: [unit(1, 0)] }, false],
])('a department with %s', (_, department, expected) => {
  expect(hasManagerFor(department, 1)).toBe(expected)
})

const written = { content: '<p>Xong</p>', attachments: [] }
// Content decides between the two steps: status 3 without any waits for an answer, with
// `feedbackContent` it can be completed, as can status 5 with `resultContent`. Status 6 offers no
// step despite its result, nor does 21.
test.each([
  [{ status: 3 }, 'answer'],
  [{ status: 3, feedbackContent: written }, 'complete'],
  [{ status: 5, resultContent: written }, 'complete'],
  [{ status: 6, resultContent: written }, undefined],
  [{ status: 21 }, undefined],
])('the step after %j', (request, expected) => {
  expect(nextStep(request)).toBe(expected)
})

/**
 * Returns the live record of the sandbox, so that writing to it changes what the next call to the
 * service finds.
 */
const request = (id: string) => internalRequests.find(id)!
const openRequest = (id: string, as: 'Hà' | 'Dũng') => openScreen('DetailTicketInternal', { data: { id } }, { as })
/**
 * Page and sheets can have buttons of the same name; the last visible one is taken.
 */
const button = (name: string) => screen.getAllByRole('button', { name }).findLast(isInSight)!
const isOff = (name: string) => button(name).getAttribute('aria-disabled') === 'true'
/**
 * Strips all but digits from a tab's text: 'Xong (12)' gives 12, and a tab without digits gives 0.
 */
const counts = () => screen.getAllByRole('tab').map(tab => Number(tab.textContent!.replace(/\D/g, '')))

async function find(field: string, name: string) {
  await type(field, `${name}{Enter}`)
  await press(name)
}
/**
 * Stops with the form open and classified, nothing sent yet.
 */
async function accept(classification: string) {
  await openRequest('1601', 'Hà')
  await press('Tiếp nhận')
  await press(classification)
}
async function assess() {
  await press('Góp ý tích cực')
  await press('Hoàn tất phiếu')
}

test("a request is transferred, then rejected with a reason, and the tabs' counts follow", async () => {
  await openRequest('1601', 'Hà')
  await press('Chuyển tiếp nhận')
  expect(isOff('Chuyển phiếu')).toBe(true)
  await press('Phòng Nhân sự')
  expect(isOff('Chuyển phiếu')).toBe(false)
  // A new search drops the department chosen before, so the button goes off again.
  await type('Tìm bộ phận', 'Phòng Công nghệ{Enter}')
  expect(isOff('Chuyển phiếu')).toBe(true)
  await find('Tìm bộ phận', 'Phòng Công nghệ thông tin')
  await press('Chuyển phiếu')
  expect(said).toEqual(['Chuyển tiếp nhận phiếu thành công'])
  expect(screen.queryByText('Từ chối')).toBeNull()

  request('1601').createdAt = new Date().toISOString()
  await goOn('InternalTicket', getDataInternalTicket(null)[2], { as: 'Dũng' })
  // Read before the rejection, as the expectation at the end is relative: one less open, one more
  // rejected, the middle unchanged.
  const [open, done, rejected] = counts()
  await press(`#${request('1601').code}`)
  await press('Từ chối')
  await type('Vui lòng thêm lý do từ chối', '   ')
  expect(isOff('Xác nhận')).toBe(true)
  await type('Vui lòng thêm lý do từ chối', ' Trùng phiếu ')
  failNext(VelmoraTask.rejectTFTicket)
  await press('Xác nhận')
  // The first press fails as arranged; the sheet stays with its text, so the second sends the same
  // reason.
  await press('Xác nhận')
  expect(request('1601')).toMatchObject({ status: 21, reasonReject: ' Trùng phiếu ' })
  expect(screen.queryByText(/Thêm nội dung phản hồi/)).toBeNull()
  goBack()
  await settled()
  expect(counts()).toEqual([open! - 1, done, rejected! + 1])
})

test('a cancelled request and a hidden one each leave the count of their tab', async () => {
  const list = getDataInternalTicket(null)[2]
  async function leavesCount(id: string, as: 'An' | 'Hà', step: () => Promise<void>) {
    request(id).createdAt = new Date().toISOString()
    await (as === 'An' ? openScreen : goOn)('InternalTicket', list, { as })
    const [open, ...ended] = counts()
    await press(`#${request(id).code}`)
    await press('Tuỳ chọn')
    await step()
    goBack()
    await settled()
    expect(counts()).toEqual([open! - 1, ...ended])
    expect(screen.queryByText(`#${request(id).code}`)).toBeNull()
  }
  await leavesCount('1601', 'An', async () => {
    await press('Hủy phiếu')
    await press('Hủy phiếu')
  })
  await leavesCount('1604', 'Hà', async () => {
    await press('Ẩn phiếu')
    await press('Tất cả mọi người')
    await type('Lý do ẩn phiếu', 'Có thông tin riêng')
    await press('Đồng ý')
  })
})

test('a request is given only to a department with somebody in it; in her own, Hà names the handler', async () => {
  await accept('Có xử lý')
  await press('Cập nhật')
  expect(screen.getByText('Bạn chưa chọn bộ phận xử lý')).toBeVisible()
  await press('Gán bộ phận xử lý')
  await find('Tìm kiếm', 'Khối Văn phòng')
  await press('Cập nhật')
  // The department has nobody in charge, so `checkDepartMng` shows its alert and the form stays
  // open for another choice.
  expect(screen.getByText(/^Không tìm thấy người phụ trách của đơn vị Khối Văn phòng\./)).toBeVisible()
  await press('Đóng')

  const ha = personNamed('Hà')
  await press('Gán bộ phận xử lý')
  await find('Tìm kiếm', ha.mainPosition!.departmentName!)
  await press('Cập nhật')
  // The form stopped at the missing handler before any call.
  expect(timesAsked(VelmoraTask.enterTFTicket)).toBe(0)
  await press('Người xử lý')
  await press(ha.fullName)
  await press('Cập nhật')
  expect(request('1601')).toMatchObject({ status: 5, handler: { user_Id: ha.zeniId } })
  expect(screen.getByText('+ Thêm kết quả xử lý')).toBeVisible()
})

test('a completion that fails after the acceptance is tried again without accepting twice', async () => {
  await accept('Chỉ ghi nhận, không xử lý')
  await type('Nội dung phản hồi', '  ')
  expect(isOff('Hoàn tất')).toBe(true)
  await type('Nội dung phản hồi', 'Dưới <5 ngày')
  failNext(VelmoraTask.completeTFTicket)
  await press('Hoàn tất')
  await assess()
  // Acceptance and answer got through, only the completion failed; the typed '<' is stored escaped
  // within a paragraph.
  expect(request('1601')).toMatchObject({ status: 3, feedbackContent: { content: '<p>Dưới &lt;5 ngày</p>' } })
  await press('Hoàn tất')
  await assess()
  // The retry finds the same answer in `stored` and goes straight to the completion.
  expect(said).toEqual([failureTexts.offline, 'Hoàn tất phiếu thành công'])
  expect(request('1601')).toMatchObject({ status: 6, assessContent: { type: 13 } })
  expect(screen.queryByText('Nhận xét và Hoàn tất')).toBeNull()
})

test('neither an acceptance nor a completion whose answer got lost is sent again', async () => {
  await accept('Chỉ ghi nhận, không xử lý')
  await type('Nội dung phản hồi', 'Đã ghi nhận')
  const steps = [VelmoraTask.enterTFTicket, VelmoraTask.completeTFTicket]
  steps.forEach(loseNext)
  // Round one loses the answer to the acceptance, round two gets past it and loses that of the
  // completion, and round three finds the request completed. The counts below show that no round
  // repeated a call that had arrived.
  for (const expected of [failureTexts.offline, failureTexts.offline, 'Hoàn tất phiếu thành công']) {
    await press('Hoàn tất')
    await assess()
    expect(said.at(-1)).toBe(expected)
  }
  expect(steps.map(timesAsked)).toEqual([1, 1])
})

test('what is added to an answer after its acceptance got lost is sent too', async () => {
  await accept('Chỉ ghi nhận, không xử lý')
  await type('Nội dung phản hồi', 'Đã ghi nhận')
  loseNext(VelmoraTask.enterTFTicket)
  await press('Cập nhật')
  await press('Thêm ảnh hoặc file đính kèm')
  await press('Đính kèm file')
  await chooseFiles(['Biên bản.pdf'])
  await press('Cập nhật')
  expect(timesAsked(VelmoraTask.enterTFTicket)).toBe(1)
  // The acceptance had already stored the first answer, so the extended one arrives as a result.
  expect(request('1601')).toMatchObject({ status: 3, resultContent: { attachments: [{ name: 'Biên bản.pdf' }] } })
})

test("a colleague's completion is not written over", async () => {
  await openRequest('1603', 'Dũng')
  await press('+ Thêm kết quả xử lý')
  await type('Nội dung kết quả', 'Đã thay đèn')
  await press('Gửi')
  await press('Nhận xét và Hoàn tất')
  request('1603').status = 6
  request('1603').assessContent = { type: 11, content: 'Góp ý xuất sắc' }
  await assess()
  // The page still offers the completion, but the changed status is noticed before the call goes
  // out.
  expect(said.at(-1)).toBe('Phiếu đã được chuyển sang trạng thái khác.')
  expect(timesAsked(VelmoraTask.completeTFTicket)).toBe(0)
})

test.each([
  ['was cancelled', { status: 20 }, 'Phiếu không còn chờ tiếp nhận.'],
  ['got another topic', { ticketCategoryId: 'category-2' }, failureTexts.quicker],
])('a request that %s meanwhile is not accepted', async (_, change, reason) => {
  await accept('Chỉ ghi nhận, không xử lý')
  await type('Nội dung phản hồi', 'Đã ghi nhận')
  Object.assign(request('1601'), change)
  await press('Cập nhật')
  expect([said, timesAsked(VelmoraTask.enterTFTicket)]).toEqual([[reason], 0])
})

test('a request that a colleague has accepted meanwhile is not rejected, and the question goes', async () => {
  await openRequest('1601', 'Hà')
  await press('Từ chối')
  await type('Vui lòng thêm lý do từ chối', 'Trùng phiếu')
  const { zeniId: user_Id, fullName: user_Name } = personNamed('Bình')
  Object.assign(request('1601'), { status: 3, personInChargeIds: [], receiver: { user_Id, user_Name } })
  await press('Xác nhận')
  // The sheet is open only while the next step is `accept`, so it goes once the page has the new
  // status.
  expect([said, screen.queryByText('Xác nhận')]).toEqual([[failureTexts.quicker], null])
})

test('a result is not sent without its file, and is still there for another try', async () => {
  await openRequest('1602', 'Dũng')
  await press('Nhận xử lý')
  await press('+ Thêm kết quả xử lý')
  await type('Nội dung kết quả', 'Đã thay đèn')
  await press('Thêm ảnh hoặc file đính kèm')
  await press('Đính kèm file')
  await chooseFiles(['Biên bản.pdf'])
  failNext(uploadOperations.getUrlUploadFile)
  await press('Gửi')
  // The upload comes before the sending, so its failure leaves the request without a result.
  expect(request('1602').resultContent).toBeFalsy()
  await press('Gửi')
  expect(request('1602').resultContent).toMatchObject({ attachments: [{ name: 'Biên bản.pdf', ext: 'pdf' }] })
  expect(screen.getByText('Nhận xét và Hoàn tất')).toBeVisible()
})

test('a result that ends the request takes it from the open ones, with a word', async () => {
  request('1603').createdAt = new Date().toISOString()
  await openScreen('InternalTicket', getDataInternalTicket(null)[2], { as: 'Dũng' })
  const [open, done, rejected] = counts()
  await press(`#${request('1603').code}`)
  await press('+ Thêm kết quả xử lý')
  await type('Nội dung kết quả', 'Đã thay đèn')
  await press('Gửi và Hoàn tất')
  await assess()
  expect(said).toEqual(['Hoàn tất phiếu thành công'])
  goBack()
  await settled()
  expect(counts()).toEqual([open! - 1, done! + 1, rejected])
})

test('a begun answer is asked about before the form closes or gives it up', async () => {
  await accept('Chỉ ghi nhận, không xử lý')
  await type('Nội dung phản hồi', 'Đã ghi nhận')
  // Two guards are tried: the switch of classification asks in `classify`, the closing through
  // `AskBeforeClosing`.
  for (const way of ['Có xử lý', 'Đóng']) {
    await press(way)
    await press('Hủy')
    expect(screen.getByLabelText('Nội dung phản hồi')).toHaveValue('Đã ghi nhận')
  }
  await press('Có xử lý')
  await press('Tiếp tục')
  await press('Chỉ ghi nhận, không xử lý')
  // Going on cleared the answer, so returning to the first classification finds an empty field.
  expect(screen.getByLabelText('Nội dung phản hồi')).toHaveValue('')
})

test.each([
  ['answers', '1603', '+ Thêm kết quả xử lý', 'Gửi'],
  ['completes', '1613', 'Nhận xét và Hoàn tất', 'Không nhận xét', 'Xác nhận'],
])('nobody %s a request that has gone to others meanwhile', async (_, id, ...steps) => {
  const take = async () => {
    for (const step of steps) {
      await press(step)
      // The form behind this button sends nothing without text.
      if (step.startsWith('+')) await type('Nội dung kết quả', 'Đã thay đèn')
    }
  }
  const handler = { user_Id: 1, user_Name: 'Vy' }
  const gone = {
    ticketCategoryId: 'category-2',
    handler,
    departmentHandling: { department_Id: 1, department_Name: 'Kho' },
  }
  expect(await overlooked(internalRequests, id, gone, () => openRequest(id, 'Dũng'), take)).toEqual([])
})

test("a colleague's result is replaced only after asking", async () => {
  await openRequest('1603', 'Dũng')
  await press('+ Thêm kết quả xử lý')
  await type('Nội dung kết quả', 'Đã thay đèn')
  request('1603').resultContent = { ...written, createdBy: personNamed('Hà').zeniId }
  await press('Gửi')
  expect(request('1603').resultContent).toMatchObject(written)
  // `send` runs again with the colleague's text as `replaced`, finds it unchanged and goes on to
  // write.
  await press('Thay thế')
  expect(request('1603').resultContent?.content).toBe('<p>Đã thay đèn</p>')
})
