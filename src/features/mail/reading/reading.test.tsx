import { screen, within } from '@testing-library/dom'
import { failureTexts } from '@/core/load/result'
import { goBack, navigation, open } from '@/navigation/navigate'
import { VelmoraIc } from '@/services/ic'
import type { MailMessage } from '@/services/ic/mail'
import { boundActions, store } from '@/store'
import { hostileBody, salesTable } from '../../../../sandbox/ic/mail/bodies'
import { mails } from '../../../../sandbox/ic/mail/records'
import { failNext, goOn, holdNext, openScreen, press, said, settled, timesAsked } from '../../../../tests/openScreen'
import { personNamed } from '../../../../tests/people'
import { placeToOpen } from './placeToOpen'
import { mailLink, recipientsText } from './texts'

const read = (id: number, isNameActive = 'inbox?') => openScreen('DetailMail', { row: { id }, isNameActive })
const star = () => screen.getByRole('checkbox', { name: 'Gắn sao' })
async function reload() {
  boundActions.mail.reloadDetail(true)
  await settled()
}

const party = (id: number, name?: string) => ({ type: 4, id, name })
test.each([
  [[party(2, 'Bình'), party(1, 'An'), party(3, 'Hà')], 'tôi, Bình, Hà'],
  [[null, party(2, ''), party(3, 'Hà')], 'Hà'],
  [undefined, ''],
])('recipients %j', (parties, text) => expect(recipientsText(parties, '1')).toBe(text))

test.each([
  ['sent?', 'sent'],
  ['search?labelIds=71', 'inbox'],
])('the link of a mail in %s', (mailbox, segment) =>
  expect(mailLink(7, mailbox)).toMatch(new RegExp(`//ic\\.[^/]+/internal_mail/${segment}/detail/7$`)),
)

const messages = [{}, {}, { isDraft: true }, {}, { isDraft: true }].map(
  (more, hour) => ({ createdAt: `2031-03-05T0${hour}:00`, ...more }) as MailMessage,
)
test.each([
  ['a draft', 'draft?', { createdAt: messages[4]!.createdAt }, 4],
  ['a new message', 'inbox?', { createdAt: messages[1]!.createdAt, mailInfo: { isReaded: false } }, 1],
  ['a thread that was read', 'inbox?', { createdAt: messages[3]!.createdAt, mailInfo: { isReaded: true } }, 0],
  ['a link', 'inbox?', {}, 3],
])('%s opens in sight', (_, mailbox, row, place) =>
  expect(placeToOpen(messages, { id: 1, ...row }, mailbox)).toBe(place),
)

const arrive = async () => {
  window.dispatchEvent(new Event('notificationarrive'))
  await settled()
}

test('an open thread gets new answers; while it is covered they stay unread', async () => {
  const { messages } = await read(7005).then(() => mails.find(7005)!)
  const answer = async (content: string) => {
    messages.push({ ...messages[0]!, id: messages.length, content })
    await arrive()
  }
  await answer('<p>Cảm ơn chị, xem https://anphu.example/an-toan.</p>')
  expect(screen.getByRole('link', { name: 'https://anphu.example/an-toan' })).toBeVisible()
  open('DetailMail', { row: { id: 7001 }, isNameActive: 'inbox?' })
  await settled()
  const asked = timesAsked(VelmoraIc.getMailDetail)
  await answer('<p>Đã báo bảo vệ</p>')
  expect(timesAsked(VelmoraIc.getMailDetail)).toBe(asked + 1)
  goBack()
  await settled()
  expect(screen.getByText('Đã báo bảo vệ')).toBeVisible()
})

test('a star that was taken off on another device goes out', async () => {
  await read(7001)
  await press('Gắn sao')
  mails.find(7001)!.copies[personNamed('An').zeniId]!.isStarred = false
  await arrive()
  expect(star()).not.toBeChecked()
})

test('the list and the badge hear of the reading; the star and the labels are kept', async () => {
  await read(7001)
  const { infoMail, reCountMail } = store.getState().mail
  expect([infoMail, reCountMail]).toEqual([{ id: 7001, mailInfo: { isReaded: true } }, true])

  failNext(VelmoraIc.statusStarMail)
  await press('Gắn sao')
  expect(star()).not.toBeChecked()
  await press('Gắn sao')
  await press('Gán nhãn')
  await press('Đọc sau')
  await press('Xác nhận')
  expect(said).toEqual([failureTexts.offline, 'Đánh dấu sao thành công', 'Gán nhãn thành công'])
  expect(star()).toBeChecked()

  await goOn('DetailMail', { row: { id: 7001 }, isNameActive: 'inbox?' }, { as: 'An' })
  expect(star()).toBeChecked()
  expect(screen.getByText('Đọc sau')).toBeVisible()
})

test('quotes are asked for at each opening, and only one with a table offers the whole page', async () => {
  await read(7002)
  mails.find(7002)!.messages[1]!.quotes = []
  await reload()
  expect(screen.getByText('Đến tôi, Nguyễn Ngọc Ánh')).toBeVisible()
  const last = within(screen.getAllByRole('article')[2]!)
  failNext(VelmoraIc.getListQoute)
  await press('Trích dẫn')
  expect(last.getByText('Không thể hiển thị được trích dẫn')).toBeVisible()
  await press('Trích dẫn')
  await press('Trích dẫn')
  expect(timesAsked(VelmoraIc.getListQoute)).toBe(2)
  expect(last.getAllByText(/đã viết lúc \d\d\/\d\d\/\d{4} \d\d:\d\d$/)).toHaveLength(2)
  expect(last.getAllByText('đây')).toHaveLength(1)
  expect(last.getAllByText('File đính kèm')).toHaveLength(1)
})

test.each([
  ['a draft', 7011, 1],
  ['a sender who is not answered', 7007, 0],
])('nobody replies to %s', async (_, id, pencils) => {
  await read(id)
  expect(screen.getByRole('article')).toBeVisible()
  expect(screen.queryAllByRole('button', { name: /Trả lời|Chuyển tiếp|Tuỳ chọn/ })).toEqual([])
  expect(screen.queryAllByLabelText('Sửa thư nháp')).toHaveLength(pencils)
})

test('the whole page of a hostile mail holds nothing that acts, and may run no script', async () => {
  await read(7004)
  mails.find(7004)!.messages[0]!.content = hostileBody() + salesTable
  await reload()
  await press('đây')
  const frame = await screen.findByTitle('Nội dung đầy đủ')
  expect(frame.getAttribute('sandbox')).not.toMatch(/scripts|same-origin|forms|top-navigation/)
  const [, body] = frame.getAttribute('srcdoc')!.split('<body>')
  expect(body).toContain('Ninh Kiều')
  expect(body).not.toMatch(/hostileMailRan|position|<(script|style|link|meta|base|form|input|iframe|object|svg)/)
})

test('a failed reload keeps the thread and does not stop the next; a deleted draft leaves nothing to edit', async () => {
  await read(7011, 'draft?')
  failNext(VelmoraIc.getMailDetail)
  await reload()
  expect(screen.getByText('Thử lại')).toBeVisible()
  expect(screen.getByText('Nháp')).toBeVisible()
  await VelmoraIc.deletaMessageDetail(701101, true)
  await reload()
  expect(screen.getByText('Không tìm thấy thư')).toBeVisible()
})

test.each([
  ['inbox?', 7001, ['Lưu trữ'], VelmoraIc.storageMail, 'Đã lưu trữ cuộc trò chuyện'],
  ['storaged?', 7014, ['Bỏ lưu trữ'], VelmoraIc.storageMail, 'Đã bỏ lưu trữ cuộc trò chuyện'],
  ['inbox?', 7003, ['Xóa thư', 'Xóa'], VelmoraIc.removeMail, 'Đã chuyển 1 thư vào thùng rác'],
  ['trash?', 7012, ['Xóa vĩnh viễn', 'Xóa'], VelmoraIc.deleteMail, 'Đã xóa thư thành công'],
  ['trash?', 7013, ['Khôi phục'], VelmoraIc.revertMail, 'Đã khôi phục thư thành công'],
])('in %s, mail %i closes after %j only when that has worked', async (isNameActive, id, presses, operation, toast) => {
  await read(7007)
  open('DetailMail', { row: { id }, isNameActive })
  await settled()
  const subject = () => screen.queryByText(mails.find(id)!.subject)
  failNext(operation)
  for (const name of presses) await press(name)
  expect(subject()).not.toBeNull()
  for (const name of presses) await press(name)
  expect(said.at(-1)).toBe(toast)
  expect(subject()).toBeNull()
})

test('an answer that is begun while its mail is being archived stays open; the mail closes after it', async () => {
  await read(7007)
  open('DetailMail', { row: { id: 7001 }, isNameActive: 'inbox?' })
  await settled()
  const arrive = holdNext(VelmoraIc.storageMail)
  await press('Lưu trữ')
  await press('Trả lời')
  await arrive()
  expect(said).toEqual(['Đã lưu trữ cuộc trò chuyện'])
  expect(navigation.getCurrentRoute()?.name).toBe('ReplyMail')
  goBack()
  await settled()
  expect(navigation.getCurrentRoute()?.params).toMatchObject({ row: { id: 7007 } })
})
