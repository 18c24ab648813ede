/*
 * Drives the detail page as a named person, by its labels, and checks what was said, what was
 * asked of the services and what is stored. Two tables call the rules directly instead. A change
 * to `internalRequests` after the page has opened plays the colleague who was quicker, since the
 * page still holds its older copy. The helpers that make a call fail, be refused or lose its
 * answer act on the next one, so they stand before the press that sends it.
 */
import { screen } from '@testing-library/dom'
import { failureTexts } from '@/core/load/result'
import { navigation, open } from '@/navigation/navigate'
import { VelmoraHr } from '@/services/hr'
import type { Colleague } from '@/services/hr/employee'
import { VelmoraTask } from '@/services/tasks'
import { internalRequests } from '../../../../../sandbox/tasks/internalRequestSeeds'
import {
  failNext,
  goOn,
  loseNext,
  openScreen,
  press,
  refuseNext,
  said,
  settled,
  timesAsked,
  type,
} from '../../../../../tests/openScreen'
import { checkStarContent, rightsOf } from './rules'

const route = 'DetailTicketInternal'
const button = (name: string) => screen.getByRole('button', { name })
/**
 * The params that a list hands over, with mocks that record what the detail tells it. Tests that
 * pass only an id open the page as a notice does.
 */
const withList = (id: string) => ({ data: { id }, deleteItem: jest.fn(), changeStatus: jest.fn() })

// The rows sit on both sides of each limit. One minute short of 24 hours still gives two days, and
// 24 hours give one. From 48 hours on the end time is named, as tomorrow's until midnight has
// passed. Exactly 72 hours is not expired yet; one second more is.
test.each([
  ['2031-03-02T09:14', '2 ngày', false],
  ['2031-03-02T09:15', '1 ngày', false],
  ['2031-03-03T09:14', '1 ngày', false],
  ['2031-03-03T09:15', '09:15 ngày mai', false],
  ['2031-03-04T00:00', '09:15 hôm nay', false],
  ['2031-03-04T09:15', '09:15 hôm nay', false],
  ['2031-03-04T09:15:01', '09:15 hôm nay', true],
])('completed on 1 March at 09:15, the rating has at %s until %s', (now, left, isExpired) => {
  // The last step is stored in UTC: 02:15 there is 09:15 at UTC+7, the clock that the rows are
  // written in.
  expect(checkStarContent('2031-03-01T02:15:00', now)).toMatchObject({ left, isExpired })
})

// Person 1 created the request, person 2 is in charge and person 3 is neither. At status 5 the
// step is no longer person 2's, yet being named in `personInChargeIds` still lets them hide the
// request and change its handler. An administrator loses `editType` as soon as the request isn't
// waiting.
test.each([
  ['the creator', 2, 1, [], ['myCreate', 'actionsFollow', 'canCancel']],
  ['the creator', 3, 1, [], ['myCreate', 'actionsFollow']],
  ['the person in charge', 2, 2, [], ['inCharge', 'editType', 'actionsFollow', 'canHide']],
  ['the person in charge', 5, 2, [], ['actionsFollow', 'canHide', 'canChangeHandler']],
  ['an administrator', 2, 3, ['admin'], ['editType', 'canHide']],
  ['an administrator', 3, 3, ['admin'], ['canHide']],
  ['anybody else', 2, 3, ['hr'], []],
])('the rights of %s at status %i', (_, status, zeniId, roles, expected) => {
  const request = { status, createdBy: 1, personInChargeIds: [{ user_Id: 2 }] }
  const rights = Object.entries(rightsOf(request, { zeniId } as Colleague, roles))
  // The comparison minds the order, so the expected names have to follow the order of the keys
  // that `rightsOf` returns.
  expect(rights.flatMap(([name, has]) => (has ? name : []))).toEqual(expected)
})

test('hiding needs an audience and a reason, and keeps them when it fails', async () => {
  await openScreen(route, { data: { id: '1601' } }, { as: 'Hà' })
  await press('Tuỳ chọn')
  await press('Ẩn phiếu')
  await press('Những người không liên quan góp ý này')
  // The audience is chosen by now, so only the blank reason can be what disables the button.
  await type('Lý do ẩn phiếu', '  ')
  expect(button('Đồng ý')).toHaveAttribute('aria-disabled', 'true')
  await type('Lý do ẩn phiếu', ' Có tên riêng ')
  // Only the first of the two presses fails. The second succeeds without anything being entered
  // again, which shows that the sheet kept its input.
  failNext(VelmoraTask.hideTFTicket)
  await press('Đồng ý')
  await press('Đồng ý')
  expect(said).toEqual([failureTexts.unsure, 'Phiếu đã được ẩn'])
  expect(screen.getByText('Phiếu đã ẩn')).toBeVisible()
  expect(screen.queryByLabelText('Tuỳ chọn')).toBeNull()
  expect(internalRequests.find('1601')?.hiddenBox).toMatchObject({ hiddenType: 2, reason: ' Có tên riêng ' })
})

test.each([
  ['Bình', 1],
  ['Quyên', 0],
] as const)('%s opens a hidden request, and finds its mark %i times', async (as, marks) => {
  await openScreen(route, { data: { id: '1615' } }, { as })
  expect(screen.getByText('Nội dung phiếu')).toBeVisible()
  expect(screen.queryAllByText('Phiếu đã ẩn')).toHaveLength(marks)
})

/**
 * The same label is pressed twice, first among the options and then to confirm.
 */
async function cancel() {
  await press('Tuỳ chọn')
  await press('Hủy phiếu')
  await press('Hủy phiếu')
}

test('the creator cancels a waiting request, which leaves her list', async () => {
  const params = withList('1601')
  await openScreen(route, params, { as: 'An' })
  await cancel()
  expect(said).toEqual(['Hủy phiếu thành công!'])
  expect(params.deleteItem).toHaveBeenCalledWith({ id: '1601' })
  expect(screen.queryByLabelText('Tuỳ chọn')).toBeNull()
})

test('a request that was accepted meanwhile is not cancelled', async () => {
  await openScreen(route, { data: { id: '1601' } }, { as: 'An' })
  // The page still shows the request as waiting and so still offers to cancel it. The step reads
  // the request again, finds status 3 and never calls the service, which is why the count below is
  // 0.
  internalRequests.change('1601', { status: 3 })
  await cancel()
  expect(said).toEqual(['Bạn không thể hủy phiếu. Góp ý đã bị hủy.'])
  expect(timesAsked(VelmoraTask.cancelTFTicket)).toBe(0)
  // The reload at the end of the step brings the status that the colleague set.
  expect(screen.getByText('Đã tiếp nhận')).toBeVisible()
})

test('only the creator rates, once', async () => {
  const params = { data: { id: '1605' } }
  await openScreen(route, params, { as: 'Bình' })
  expect(screen.getByText('Chưa có đánh giá')).toBeVisible()
  expect(screen.queryByText('Thêm đánh giá ngay')).toBeNull()
  // Changes the person on a neutral page, so that the detail is then opened, and loaded, as the
  // creator.
  await goOn('Page404', { module: 0 }, { as: 'An' })
  // A block without stars is no rating.
  Object.assign(internalRequests.find('1605')!, { reviewContent: { star: 0 } })
  open(route, params)
  await settled()
  await press('Thêm đánh giá ngay')
  await press('4 sao')
  // Four stars alone don't suffice; a remark has to be chosen too.
  expect(button('Đánh giá')).toHaveAttribute('aria-disabled', 'true')
  await press('Cảm ơn đã ghi nhận ý kiến của tôi')
  // Closing the sheet, going back and then declining to leave must lose nothing: the reopened
  // sheet can be sent at once, with the same four stars.
  await press('Đóng')
  await press('Quay lại')
  await press('Hủy')
  await press('Thêm đánh giá ngay')
  await press('Đánh giá')
  expect(said).toEqual(['Đánh giá thành công.'])
  expect(screen.getByRole('img', { name: '4 sao' })).toBeVisible()
  expect(screen.queryByText('Thêm đánh giá ngay')).toBeNull()
})

test('a rating that another device has given already is said to be there, and shown', async () => {
  await openScreen(route, { data: { id: '1605' } }, { as: 'An' })
  await press('Thêm đánh giá ngay')
  await press('4 sao')
  await press('Cảm ơn đã ghi nhận ý kiến của tôi')
  // Comes after the sheet was filled in, so the service is the one to refuse. Its own words are
  // shown, and the reload replaces the four stars chosen here by the five that are stored.
  Object.assign(internalRequests.find('1605')!, { reviewContent: { star: 5 } })
  await press('Đánh giá')
  expect(said).toEqual(['Phiếu đã được đánh giá.'])
  expect(screen.getByRole('img', { name: '5 sao' })).toBeVisible()
})

test('leaving asks about a reason that was typed, but not about a rating that has arrived', async () => {
  // Passes through another page, so that the person can change and the detail has something to go
  // back to.
  async function begin(id: string, as: 'Hà' | 'An') {
    await goOn('Page404', { module: 0 }, { as })
    open(route, { data: { id } })
    await settled()
  }
  await openScreen('Page404', { module: 0 }, { as: 'An' })
  await begin('1605', 'An')
  await press('Thêm đánh giá ngay')
  await press('4 sao')
  await press('Cảm ơn đã ghi nhận ý kiến của tôi')
  // The rating is stored and only its answer is lost. The reload finds the four stars, so nothing
  // unsent is left to ask about.
  loseNext(VelmoraTask.reviewContent)
  await press('Đánh giá')
  expect(screen.getByRole('img', { name: '4 sao' })).toBeVisible()
  await press('Quay lại')
  expect(screen.queryByText('Xác nhận thoát')).toBeNull()

  await begin('1601', 'Hà')
  await press('Tuỳ chọn')
  await press('Ẩn phiếu')
  await type('Lý do ẩn phiếu', 'Có tên riêng')
  // Closing the sheet keeps the reason, and a reason that isn't blank is what raises the question.
  await press('Đóng')
  await press('Quay lại')
  expect(screen.getByText('Xác nhận thoát')).toBeVisible()
})

test('two sheets that hold something ask one question, and leaving closes one page', async () => {
  await openScreen('InternalTicket', undefined, { as: 'Hà' })
  // Lies between the list and the detail on purpose: if leaving closed two pages, the route at the
  // end would be the list and not this one.
  open('Page404', { module: 0 })
  await settled()
  open(route, { data: { id: '1614' } })
  await settled()
  await press('Nhận xét và Hoàn tất')
  await press(/khác/i)
  await type('Nhận xét của bạn', 'Hay')
  await press('Đóng')
  await press('Tuỳ chọn')
  await press('Ẩn phiếu')
  await type('Lý do ẩn phiếu', 'Có tên riêng')
  await press('Đóng')
  await press('Quay lại')
  await press('Thoát')
  // Both sheets still hold input, so a second question would show here if each of them asked its
  // own.
  expect([screen.queryByText('Xác nhận thoát'), navigation.getCurrentRoute()?.name]).toEqual([null, 'Page404'])
})

test('another topic is confirmed first, and one without a person in charge is explained', async () => {
  const params = withList('1601')
  await openScreen(route, params, { as: 'Hà' })
  // The first topic is refused, and 'Đóng' closes the alert that explains it. That alert isn't
  // part of `said`, so only the second topic leaves a message.
  for (const [topic, answers] of [
    ['Ý kiến khác', ['Xác nhận', 'Đóng']],
    ['Chế độ và chính sách', ['Xác nhận']],
  ] as const) {
    await press('Đổi chủ đề')
    await press(topic)
    for (const answer of answers) await press(answer)
  }
  expect(said).toEqual(['Đã thay đổi chủ đề thành công'])
  expect(params.deleteItem).toHaveBeenCalledTimes(1)
  // The detail loads again after each topic, but the categories are kept from the first load.
  expect(timesAsked(VelmoraTask.getAllTFCategory)).toBe(1)
})

test('a request is taken into handling, and its card follows', async () => {
  const params = withList('1602')
  await openScreen(route, params, { as: 'Dũng' })
  await press('Nhận xử lý')
  expect(screen.getByText('Thông tin người xử lý')).toBeVisible()
  expect(params.changeStatus).toHaveBeenLastCalledWith(expect.objectContaining({ id: '1602', status: 5 }))
})

// The failures are passed as functions because the detail loads while the page opens: they have to
// be set up before that, not after.
test.each([
  ['a lost connection', () => failNext(VelmoraTask.getTFTicket), failureTexts.offline],
  ['a missing right', () => refuseNext(VelmoraTask.getTFTicket, 'Phiếu này đã ẩn.'), 'Phiếu này đã ẩn.'],
])('the detail names %s', async (_, before, text) => {
  await openScreen(route, { data: { id: '1602' } }, { as: 'Dũng', before })
  expect(screen.getByText(text)).toBeVisible()
})

test('after a refusal the request stands as it is by now', async () => {
  await openScreen(route, { data: { id: '1602' } }, { as: 'Dũng' })
  // The page goes on offering the step of the older status. Only the reload after the refusal can
  // bring the button looked for below.
  internalRequests.change('1602', { status: 5 })
  refuseNext(VelmoraTask.handleTFTicket, 'Phiếu đã được nhận.')
  await press('Nhận xử lý')
  expect(screen.getByText('+ Thêm kết quả xử lý')).toBeVisible()
})

test('a history that names no department has it from the request', async () => {
  // Without these ids no step can look its department up, so a name can come only from
  // `departmentHandling`.
  for (const { to } of internalRequests.find('1602')?.activities ?? []) delete to?.operatorId
  await openScreen(route, { data: { id: '1602' } }, { as: 'An' })
  // Asks for a letter of any alphabet after the title, which '--' would not satisfy.
  expect(screen.getAllByText('Đã gán bộ phận xử lý').at(-1)?.parentElement).toHaveTextContent(/xử lý \p{L}/u)
})

test('a request is completed without an assessment, and with the answer that was read', async () => {
  const params = withList('1614')
  await openScreen(route, params, { as: 'Hà' })
  for (let time = 0; time < 2; time++) {
    await press('Nhận xét và Hoàn tất')
    await press('Không nhận xét')
    // Changes the answer between reading and confirming, so the first round is stopped as
    // overtaken. The reload then shows this text, the second round writes the same again, and the
    // comparison passes.
    internalRequests.find('1614')!.feedbackContent!.content = '<p>Đã sửa</p>'
    await press('Xác nhận')
  }
  expect(said).toEqual([failureTexts.quicker, 'Hoàn tất phiếu thành công'])
  expect(params.deleteItem).toHaveBeenCalledTimes(1)
  expect(screen.getByText('Không có nhận xét cho phiếu góp ý này')).toBeVisible()
})

test('a request whose last follower was removed can be followed again', async () => {
  await openScreen(route, { data: { id: '1601' } }, { as: 'An' })
  await press('1 người theo dõi')
  await press(/^Xoá .*Bình/)
  await press('Đóng')
  // No follower is left at this point, so the sheet is reached by the button for adding one and
  // not by the count.
  await press('+ Thêm người theo dõi')
  await press('Bắt đầu theo dõi')
  expect(said).toEqual(['Xóa người theo dõi thành công', 'Theo dõi phiếu thành công'])
  await press('Đóng')
  expect(screen.getByLabelText('1 người theo dõi')).toBeVisible()
})

test('the handler is changed within the department', async () => {
  await openScreen(route, { data: { id: '1602' } }, { as: 'Hà' })
  await press('Chọn người xử lý')
  await press('Phạm Quốc Dũng')
  await press('Giao xử lý')
  // Matched with its case: the lower-case words are the title of the new step in the history, not
  // the button that was pressed.
  expect(screen.getByText('giao xử lý')).toBeVisible()
  expect(screen.getByText('Đổi người xử lý')).toBeVisible()
})

test.each([
  [
    'handler',
    '1602',
    ['Chọn người xử lý', 'Phạm Quốc Dũng', 'Giao xử lý'],
    { handler: { user_Id: 1, user_Name: 'Vy' } },
  ],
  ['topic', '1601', ['Đổi chủ đề', 'Chế độ và chính sách', 'Xác nhận'], { ticketCategoryId: 'category-2' }],
])('the %s that a colleague has just given a request stays', async (_, id, presses, change) => {
  await openScreen(route, { data: { id } }, { as: 'Hà' })
  for (const name of presses) {
    // The change lands just before the last press, when the page and its sheet were both filled
    // from the older request.
    if (name === presses.at(-1)) internalRequests.change(id, change)
    await press(name)
  }
  expect(said).toEqual([failureTexts.quicker])
  expect(internalRequests.find(id)).toMatchObject(change)
})

test('the twenty people of a history come with one request', async () => {
  await openScreen(route, { data: { id: '1612' } }, { as: 'An' })
  // Each person is asked for separately, but without waiting for the one before, so the calls can
  // be gathered into one. The missing '--' shows that nobody was dropped on the way.
  expect(timesAsked(VelmoraHr.getListByCondition)).toBe(1)
  expect(screen.queryByText('--')).toBeNull()
})
