/*
 * Drives the handling pages through the rendered screen and checks the outcome in the sandbox's
 * stored tickets, in the messages said and in the number of requests. A test usually opens a
 * ticket, presses through rows and sheets, and writes straight to the stored ticket where a
 * colleague is to get in between. failNext, loseNext and refuseNext are set just before the press
 * whose request they are meant to hit, so the order of these lines is part of each test.
 */
import { screen, within } from '@testing-library/dom'
import userEvent from '@testing-library/user-event'
import { failureTexts } from '@/core/load/result'
import { dayjs } from '@/core/time/day'
import { navigation, open } from '@/navigation/navigate'
import { uploadOperations } from '@/services/ic/upload'
import { VelmoraTask } from '@/services/tasks'
import { notices } from '../../../../../sandbox/ic/notification'
import { campaignTickets } from '../../../../../sandbox/tasks/campaignTicket'
import {
  choosePhotos,
  failNext,
  goOn,
  loseNext,
  openScreen,
  press,
  pull,
  refuseNext,
  said,
  settled,
  timesAsked,
  type,
} from '../../../../../tests/openScreen'
import { personNamed } from '../../../../../tests/people'

/**
 * Keyed by the first digit of a ticket's id, so "8004" opens ProcessTicketIOT.
 */
const routes = { 6: 'ProcessTicketMainten', 7: 'ProcessTicketSCM', 8: 'ProcessTicketIOT' } as const
/**
 * The cast only satisfies the type checker; "7001" still looks up 7 at run time.
 */
const openTicket = (id: string, as = 'Trường') => openScreen(routes[Number(id[0]) as 6], { dataTicket: { id } }, { as })
/**
 * Returns the sandbox's own record, not a copy, so assigning to it changes what the next request
 * finds.
 */
const stored = (id: string) => campaignTickets.find(id)!
/**
 * Taken through JSON so that later changes to the stored ticket do not reach the copy; comparing
 * with stored itself would prove nothing.
 */
const copyOf = (id: string) => JSON.parse(JSON.stringify(stored(id)))
const answers = (id: string) => stored(id).additionalInfo?.map(({ value }) => value)
/**
 * The query variant gives an empty list when no option is there, which lets a test expect [].
 */
const offered = () => screen.queryAllByRole('radio').map(one => one.textContent)
/**
 * Rows are labelled "label: value", so this finds a row whatever its value is. The label goes into
 * the pattern unescaped and must hold no special characters.
 */
const pressRow = (label: string) => press(new RegExp(`^${label}: `))
async function choose(name: string | RegExp) {
  screen.getByRole('radio', { name }).click()
  await settled()
}
const systemFailure = failureTexts.system
const saved = 'Cập nhật thông tin thành công'

/** The pictures of the block with that title. */
const picturesIn = (title: string) =>
  within(screen.getByRole('button', { name: title }).parentElement!)
    .queryAllByLabelText(/\.(png|jpg)$/)
    .map(one => one.getAttribute('aria-label'))

// Follows one ticket from the dependent choices through completion, reopening and a new status,
// because each stage could disturb the pictures and answers left by the one before.
test('a technical ticket’s fields follow each other; completed and reopened, its pictures stay in their places', async () => {
  await openTicket('8004')
  // Copied before the completion adds a picture, to tell the requester's picture from the
  // handler's later on.
  const [requested] = copyOf('8004').attachments
  await pressRow('Nhóm thiết bị')
  await choose('Quầy thu ngân')
  await pressRow('Hiện tượng')
  // The symptoms depend on the device, which is not chosen yet, so there is nothing to offer.
  expect(offered()).toEqual([])
  await userEvent.setup({ delay: null }).keyboard('{Escape}')
  await settled()
  await pressRow('Thiết bị')
  expect(offered()).toEqual(['Máy bán hàng', 'Máy in'])
  await choose('Máy in')
  await pressRow('Hiện tượng')
  expect(offered()).toEqual(['Kẹt giấy', 'In mờ'])
  await choose('In mờ')
  await pressRow('Hạn xử lý')
  await press(dayjs().format('D [tháng] M, YYYY'))
  await press('Xong')

  await pressRow('Trạng thái')
  // Opens the completion form; the status is not stored before that form is sent.
  await choose('Đã hoàn tất')
  await type('Ghi chú', 'Đã vệ sinh đầu in')
  await press('Nguyên nhân')
  await press('Bẩn đầu in')
  await press(/Thêm hình ảnh/)
  await press('Chọn từ thư viện')
  await choosePhotos(['sau.jpg'])
  // The upload comes before the update, so when it fails the ticket must not have been sent at
  // all.
  failNext(uploadOperations.postImage)
  await press('Hoàn tất')
  expect(timesAsked(VelmoraTask.updateTask)).toBe(0)
  failNext(VelmoraTask.updateTask)
  await press('Hoàn tất')
  // The second failure hits the update itself, and the ticket still has the status from before.
  expect(stored('8004').ticket_Status).toBe(3)
  await press('Hoàn tất')
  // One message for each of the three presses: failed upload, failed update, success.
  expect(said).toEqual([failureTexts.offline, failureTexts.unsure, saved])
  expect(answers('8004')).toEqual(['Quầy thu ngân', 'Máy in', 'In mờ', 'Bẩn đầu in', ''])
  expect(screen.getByText('Đã vệ sinh đầu in')).toBeVisible()
  expect(screen.getByText('Nguyên nhân').parentElement).toHaveTextContent(/Bẩn đầu in$/)
  expect(screen.getByText('Cửa hàng chưa đánh giá kết quả xử lý của yêu cầu này.')).toBeVisible()
  const { attachments } = copyOf('8004')
  // The handler's picture comes first and carries isConfig; the requester's follows unchanged.
  expect(attachments).toEqual([expect.objectContaining({ isConfig: true }), requested])

  await press('Tuỳ chọn')
  await press('Mở lại phiếu')
  // The rating arrives while the reopening sheet is open. The first confirmation therefore stops
  // with the ticket still at 4, and the second goes through.
  stored('8004').result = { resultMark: { mark: 2 }, description: 'Vẫn mờ' }
  await press('Xác nhận')
  expect([said.at(-1), stored('8004').ticket_Status]).toEqual([failureTexts.quicker, 4])
  await press('Xác nhận')
  expect(screen.queryByText('Đã vệ sinh đầu in')).toBeNull()
  await pressRow('Trạng thái')
  await choose('Đã tiếp nhận')
  await press('Lưu thay đổi')
  // Saving a mere status must send the pictures back as they were, including isConfig, or they
  // would change blocks.
  expect(stored('8004')).toMatchObject({ ticket_Status: 1, attachments })
  expect([picturesIn('Yêu cầu xử lý'), picturesIn('Kết quả xử lý')]).toEqual([[requested.name], [attachments[0].name]])
  await goOn('TabStack', { screen: 'NotificationTab' }, { as: 'Bình' })
  expect(screen.getByText(/đã mở lại phiếu KT08004/)).toBeVisible()
})

// Three picks make one draft, and a failed save must keep all of them.
test('the first handler, a deadline and a status are saved together, and outlast a failed save', async () => {
  await openTicket('6001')
  const before = copyOf('6001')
  await pressRow('Người phụ trách')
  await choose(/Trường/)
  await pressRow('Hạn xử lý')
  await press(dayjs().format('D [tháng] M, YYYY'))
  await press('Xong')
  await pressRow('Trạng thái')
  await choose('Đang xử lý')
  failNext(VelmoraTask.updateTask)
  await press('Lưu thay đổi')
  // The failure left the stored ticket untouched; the same button then sends the same draft again.
  expect(stored('6001')).toEqual(before)
  await press('Lưu thay đổi')
  expect(said).toEqual([failureTexts.unsure, saved])
  const { attachments, additionalInfo } = before
  expect(stored('6001')).toMatchObject({
    ticket_Status: 3,
    assignTo: { id: personNamed('Trường').zeniId },
    attachments,
    additionalInfo,
  })
  // Only the day was picked and the time came from the picker's default, the current time. The
  // margin allows for the minutes being cut off and for the test's own running time.
  expect(Math.abs(dayjs().diff(stored('6001').plan_End_At, 'minute'))).toBeLessThan(3)
  // Once stored, the picks equal the ticket and the draft is gone.
  expect(screen.queryByText('Lưu thay đổi')).toBeNull()
  await press('Xem lịch sử trạng thái')
  expect(screen.getAllByRole('listitem')[0]).toHaveTextContent(/Đang xử lý.*Trường/)
})

// Plays three meetings with a colleague in turn: changes to other parts, to the same answer, and
// to the same status.
test('a save leaves alone what was not touched: old answers, and what a colleague has done meanwhile', async () => {
  await openScreen('TabStack', undefined, { as: 'Trường' })
  open('ProcessTicketMainten', { dataTicket: { id: '6004' } })
  await settled()
  // The key "old" belongs to no field of the form, yet its answer has to survive each save.
  Object.assign(stored('6004'), { content: 'Gọi trước khi đến' }).additionalInfo?.push({ key: 'old', value: '12' })
  const { content, attachments, assignTo, plan_End_At } = copyOf('6004')
  await pull()
  await pressRow('Mô tả thêm')
  await type('Nhập nội dung', 'Ống thoát bị tắc')
  // Escape closes the sheet without confirming; the text stays, and going back asks about it.
  await userEvent.setup({ delay: null }).keyboard('{Escape}')
  await settled()
  await press('Quay lại')
  await press('Hủy')
  await pressRow('Mô tả thêm')
  // Confirms without typing again, which works only if the sheet kept the text.
  await press('Xác nhận')
  await pressRow('Hạng mục')
  await choose('Điện lạnh')
  // The colleague's changes come after the page was loaded, so the draft knows nothing of them.
  const { additionalInfo } = Object.assign(stored('6004'), { ticket_Status: 1 })
  Object.assign(additionalInfo?.[1] ?? {}, { value: 'Rò rỉ nước' })
  await press('Lưu thay đổi')
  // The status stays at the colleague's 1 because the draft held no status of its own.
  expect(stored('6004')).toMatchObject({ content, attachments, assignTo, plan_End_At, ticket_Status: 1 })
  // In order: the user's choice, the colleague's answer, the old one, and the typed text added at
  // the end.
  expect(answers('6004')).toEqual(['Điện lạnh', 'Rò rỉ nước', '12', 'Ống thoát bị tắc'])

  await pressRow('Hạng mục')
  await choose('Nội thất')
  // This time the colleague changes the very answer that the user has picked anew. The pick is
  // dropped and the page shows theirs.
  Object.assign(stored('6004').additionalInfo![0]!, { value: 'Điện nước' })
  await press('Lưu thay đổi')
  expect(screen.getByLabelText('Hạng mục: Điện nước')).toBeVisible()

  await pressRow('Trạng thái')
  await choose('Đang xử lý')
  // The user picked 3 while the ticket stood at 1; it is now 2, so the save must stop and leave 2
  // in place.
  stored('6004').ticket_Status = 2
  await press('Lưu thay đổi')
  expect([said.at(-1), stored('6004').ticket_Status]).toEqual([failureTexts.quicker, 2])
  // Their status is in sight, and nothing is left that would undo it.
  expect(screen.queryByText('Lưu thay đổi')).toBeNull()
  await press('Trạng thái: Đã gán người xử lý')
  await choose('Đang xử lý')
  await press('Lưu thay đổi')
  // Picked again with the colleague's status in view, 3 is stored.
  expect(stored('6004').ticket_Status).toBe(3)
})

// A draft exists only while it differs from the stored ticket, so the save button has to vanish by
// itself.
test('nothing is to be saved after a pick was taken back, nor once an overdue deadline was looked at', async () => {
  await openTicket('6004')
  await press('Trạng thái: Đang xử lý')
  await choose('Đã tiếp nhận')
  expect(screen.getByText('Lưu thay đổi')).toBeVisible()
  await press('Trạng thái: Đã tiếp nhận')
  // Stored is 3, the first pick was 1, and this one leads back to 3.
  await choose('Đang xử lý')
  expect(screen.queryByText('Lưu thay đổi')).toBeNull()
  stored('6004').plan_End_At = dayjs().subtract(2, 'day').toISOString()
  await pull()
  await pressRow('Hạn xử lý')
  // Submitting the picker untouched must not count as a change, even with a deadline two days
  // past.
  await press('Xong')
  expect(screen.queryByText('Lưu thay đổi')).toBeNull()
})

test('a completion whose answer got lost is not sent twice', async () => {
  await openTicket('7001')
  await pressRow('Trạng thái')
  await choose('Đã hoàn tất')
  // The update is carried out and only its answer is lost, so the user is told that the outcome is
  // unsure.
  loseNext(VelmoraTask.updateTask)
  await press('Hoàn tất')
  await press('Hoàn tất')
  expect(said).toEqual([failureTexts.unsure, saved])
  // The second press found the completion already stored and reported success without another
  // update.
  expect(timesAsked(VelmoraTask.updateTask)).toBe(1)

  // A colleague's is not the user's own.
  await openTicket('7002')
  await pressRow('Trạng thái')
  await choose('Đã hoàn tất')
  // Here the completion found is somebody else's, so the user must not be told that it was theirs.
  stored('7002').ticket_Status = 4
  await press('Hoàn tất')
  expect(said).toEqual([failureTexts.quicker])
})

test('a ticket is refused with a reason that outlasts three failures, and its requester is told', async () => {
  await openTicket('7001')
  await press('Tuỳ chọn')
  await press('Từ chối xử lý')
  await type('Lý do từ chối', 'Đã giao đủ')
  // The status changes while the reason is being typed; the first confirmation notices it before
  // any request goes out.
  stored('7001').ticket_Status = 1
  await press('Xác nhận')
  expect([said, timesAsked(VelmoraTask.changeTicketStatus)]).toEqual([[failureTexts.quicker], 0])
  refuseNext(VelmoraTask.changeTicketStatus, 'Không được')
  await press('Xác nhận')
  loseNext(VelmoraTask.changeTicketStatus)
  await press('Xác nhận')
  // The refusal takes two requests, and the second must wait until the first has been answered
  // with success.
  expect(timesAsked(VelmoraTask.updateActiveStatusOfTask)).toBe(0)
  failNext(VelmoraTask.updateActiveStatusOfTask)
  await press('Xác nhận')
  await press('Xác nhận')
  // The first message was checked above; these belong to the four confirmations after it.
  expect(said.slice(1)).toEqual([
    systemFailure,
    failureTexts.offline,
    failureTexts.offline,
    'Đã từ chối phiếu thành công',
  ])
  // The reason was typed once, so finding it here shows that the sheet kept it through the
  // failures.
  expect(screen.getByText(/Lý do: Đã giao đủ/)).toHaveTextContent(/Đã từ chối lúc .* bởi .*Trường\./)
  // A refused ticket is finished, which takes away the options, the status button and the deadline
  // row.
  expect(screen.queryByLabelText(/^(Tuỳ chọn|Trạng thái: |Hạn xử lý: )/)).toBeNull()
  await goOn('TabStack', { screen: 'NotificationTab' }, { as: 'Bình' })
  expect(screen.getByText(/đã từ chối phiếu HH07001/)).toBeVisible()
})

test('a comment tells those mentioned, the handler and the creator, each with the page from which they go on', async () => {
  await openTicket('8003')
  await type('Viết bình luận...', 'Nhờ @minh khang')
  await press('Võ Minh Khang')
  await press('Gửi')
  // side tells the pages apart: "doing" leads to the handler's, "create" to the one for the
  // others.
  const told = (name: string, side: string, content: RegExp) => ({
    sendToUser: [personNamed(name).zeniId],
    link: expect.stringMatching(new RegExp(`/iot/${side}/detail/8003$`)),
    content: expect.stringMatching(content),
    module: 17,
  })
  expect(notices.all()).toMatchObject([
    told('Bình', 'create', /^đã bình luận trong phiếu yêu cầu hỗ trợ kỹ thuật KT08003$/),
    told('Trường', 'doing', /^đã bình luận trong phiếu yêu cầu hỗ trợ kỹ thuật KT08003$/),
    told('Khang', 'create', /Trường đã nhắc đến bạn .* KT08003$/),
  ])

  // A reply is checked on another ticket type, by the newest notice alone.
  await goOn('ProcessTicketSCM', { dataTicket: { id: '7004' } }, { as: 'Trường' })
  await press('Trả lời')
  await type('Viết phản hồi...', 'Sáng mai có hàng')
  await press('Gửi')
  expect(notices.all()[0]).toMatchObject({
    sendToUser: [personNamed('Bình').zeniId],
    link: expect.stringMatching(/\/scm\/create\/detail\/7004$/),
  })
})

// The page was loaded with the former handler and is not loaded again, so the recipient cannot
// come from what it shows.
test('a comment reaches whoever has the ticket by now, on the page from which they go on', async () => {
  await openScreen('DetailTicketMainten', { dataTicket: { id: '6004' } }, { as: 'Bình' })
  const { zeniId: id, fullName: name } = personNamed('Khang')
  stored('6004').assignTo = { id, name }
  await type('Viết bình luận...', 'Vẫn còn chảy nước')
  await press('Gửi')
  expect(notices.all().at(-1)).toMatchObject({
    sendToUser: [id],
    link: expect.stringMatching(/\/doing\/detail\/6004$/),
  })
})

// Only iotHandling sets turnsAway. The maintenance page therefore stays open with its controls
// gone, while the technical one is replaced.
test('without the right a maintenance ticket is only read, and a technical one leads to the requester’s page', async () => {
  await openTicket('6004', 'Bình')
  expect(screen.getByText('Yêu cầu bảo trì')).toBeVisible()
  expect(screen.queryByLabelText(/^(Tuỳ chọn|Trạng thái: |Hạng mục: )/)).toBeNull()
  await goOn('SupportInfo', undefined, { as: 'Bình' })
  open('VotedScreenModal')
  open('ProcessTicketIOT', { dataTicket: { id: '8004' } })
  await settled()
  expect(said).toEqual(['Bạn không có quyền xử lý phiếu!'])
  const names = navigation.getRootState()!.routes.map(({ name }) => name)
  // The two screens beneath are still there and the handling page is not, so going back does not
  // lead to it again.
  expect(names).toEqual(['SupportInfo', 'VotedScreenModal', 'DetailTicketIOT'])
})

// Without the list setup is missing and hasRight is undefined rather than false, which must not
// count as lacking the right.
test('a handler is not turned away because the list of handlers failed to come', async () => {
  await openScreen('TabStack', undefined, { as: 'Trường' })
  failNext(VelmoraTask.getTicketAssigners)
  open('ProcessTicketIOT', { dataTicket: { id: '8001' } })
  await settled()
  await press('Thử lại')
  // No message at all, neither before nor after the retry.
  expect(said).toEqual([])
  expect(screen.getByLabelText('Trạng thái: Chờ tiếp nhận')).toBeVisible()
})
