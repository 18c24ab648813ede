import { fireEvent, screen, waitFor } from '@testing-library/dom'
import { dataOf, failureTexts } from '@/core/load/result'
import { navigation, open } from '@/navigation/navigate'
import { VelmoraIc } from '@/services/ic'
import { uploadOperations } from '@/services/ic/upload'
import { mails } from '../../../../sandbox/ic/mail/records'
import { mailRules } from '../../../../sandbox/ic/mail/sending'
import {
  chooseFiles,
  choosePhotos,
  failNext,
  holdNext,
  loseNext,
  openScreen,
  press,
  refuseNext,
  said,
  settled,
  timesAsked,
  type,
} from '../../../../tests/openScreen'
import { personNamed } from '../../../../tests/people'
import type { TypeReply } from '../shared/routes'

const [binh, ha] = [personNamed('Bình'), personNamed('Hà')]
const inFront = () => navigation.getCurrentRoute()?.name
const messagesOf = (subject: string) => mails.all().flatMap(mail => (mail.subject === subject ? mail.messages : []))
const draftCount = () =>
  mails.all().flatMap(({ messages }) => messages.filter(one => one.isDraft && !one.isHeld)).length

/** Stands in for the editor's page, which only a browser can run. */
async function tell(news: object) {
  const source = screen.getByTitle<HTMLIFrameElement>('Nội dung').contentWindow
  window.dispatchEvent(new MessageEvent('message', { source, data: JSON.stringify(news) }))
  await settled()
}
const write = (html: string) => tell({ html })

async function search(text: string, found: string) {
  await type('Đến', text)
  await waitFor(() => screen.getByText(found), { timeout: 3000 })
}

/** Over a screen to which leaving can return. */
async function openOver(screenOpener: () => unknown) {
  await openScreen('Page404', { module: 0 }, { as: 'An' })
  await screenOpener()
  await settled()
  await screen.findByTitle('Nội dung')
}

async function newMail() {
  await openOver(() => open('EditorMail', { listSend: [binh] }))
  await type('Tiêu đề thư', 'Đổi ca')
  await write('<p><br></p><p>Em xin đổi ca</p>')
}

/** Opens the last message of a mail as the reading screen would. */
const answer = (mailId: number, typeReply: TypeReply) =>
  openOver(async () => {
    const { message } = dataOf(await VelmoraIc.getMailDetail(mailId, false))
    open('ReplyMail', { data: message!.at(-1)!, typeReply, isNameActive: 'inbox?' })
  })

async function expectAlert(text: string | RegExp, button = 'Đồng ý') {
  expect(screen.getByText(text)).toBeVisible()
  await press(button)
}

test('a new mail says what it lacks, one thing at a time; an address off the white list is named', async () => {
  await openScreen('EditorMail', undefined, { as: 'An' })
  await press('Gửi')
  await expectAlert('Vui lòng thêm người nhận.')
  await search('mai@nhacungcapcu.example', 'Công ty không cho phép gửi thư đến mai@nhacungcapcu.example')
  await search('mai@doitac.ex', 'mai@doitac.example')
  await press('mai@doitac.example')
  await type('Tiêu đề thư', '  ')
  await press('Gửi')
  await expectAlert('Vui lòng nhập tiêu đề.')
  await type('Tiêu đề thư', 'Đơn hàng')
  await press('Gửi')
  await expectAlert('Vui lòng nhập nội dung.')
  await write('<p>Chào chị</p>')
  await press('Gửi')
  expect(said).toEqual(['Gửi thư thành công'])
  expect(messagesOf('Đơn hàng')).toMatchObject([
    { isDraft: false, tos: [{ type: 8, id: 8, name: 'mai@doitac.example' }] },
  ])
})

test('An leaves a half-written mail, finds one draft, finishes and sends it, and the draft is gone', async () => {
  await openScreen('Mail', { type: 'mail_draf' }, { as: 'An' })
  open('EditorMail', { listSend: [binh] })
  await settled()
  await screen.findByTitle('Nội dung')
  await write('<p><br></p><p>Em xin đổi ca</p>')
  await press('Quay lại')
  expect(said).toEqual(['Đã lưu thư nháp'])
  expect(screen.getAllByText('Em xin đổi ca')).toHaveLength(1)
  const drafts = draftCount()

  await press('Em xin đổi ca')
  await press('Sửa thư nháp')
  await press('Quay lại')
  expect(timesAsked(VelmoraIc.PostreplyMailDraft)).toBe(0)
  await press('Sửa thư nháp')
  await type('Tiêu đề thư', 'Đổi ca')
  await press('Quay lại')
  expect(draftCount()).toBe(drafts)
  await press('Sửa thư nháp')
  await press('Gửi')
  expect(said.at(-1)).toBe('Đã gửi thư thành công')
  expect(messagesOf('Đổi ca')).toMatchObject([
    { isDraft: false, content: expect.stringContaining('Em xin đổi ca'), tos: [{ id: binh.zeniId }] },
  ])
  await press('Quay lại')
  expect(inFront()).toBe('Mail')
  expect(screen.queryByText('Em xin đổi ca')).toBeNull()
})

test('after a failed upload, draft step, send or draft save everything is still there, and one mail goes', async () => {
  await newMail()
  const drafts = draftCount()
  await press('Đính kèm')
  await press('Chọn file')
  await chooseFiles(['Đơn.pdf'])
  for (const operation of [VelmoraIc.getUrlUploadFile, VelmoraIc.sentMailDraft, VelmoraIc.sentMailCreate]) {
    failNext(operation)
    await press('Gửi')
    expect(said.splice(0)).toEqual([expect.stringMatching(/không có kết nối|mất kết nối/i)])
  }
  refuseNext(VelmoraIc.sentMailCreate, ' ')
  await press('Gửi')
  failNext(VelmoraIc.sentMailDraft)
  await press('Quay lại')
  expect(said.splice(0)).toEqual(['Lỗi rồi bạn ơi !!', 'Không thể lưu thư nháp'])
  await expectAlert(/^Nếu bạn thoát bây giờ/, 'Hủy')
  expect(screen.getByLabelText('Tiêu đề thư')).toHaveValue('Đổi ca')

  const release = holdNext(VelmoraIc.sentMailCreate)
  await press('Gửi')
  expect(screen.queryByLabelText('Gửi')).toBeNull()
  await press('Quay lại')
  expect(inFront()).toBe('EditorMail')
  await release()
  expect(said).toEqual(['Gửi thư thành công'])
  expect(messagesOf('Đổi ca')).toMatchObject([{ isDraft: false, attachments: [{ name: 'Đơn.pdf' }] }])
  expect(draftCount()).toBe(drafts)
  expect(timesAsked(VelmoraIc.getUrlUploadFile)).toBe(2)
})

test.each(['Gửi', 'Quay lại'])('a mail that has gone although its answer got lost is sent: "%s"', async next => {
  await newMail()
  loseNext(VelmoraIc.sentMailCreate)
  await press('Gửi')
  await press(next)
  expect(said).toEqual([failureTexts.unsure, 'Gửi thư thành công'])
  expect(messagesOf('Đổi ca')).toMatchObject([{ isDraft: false }])
  expect(inFront()).not.toBe('EditorMail')
})

const corrected = '<p>Em xin đổi sang ca chiều</p>'
const sentBefore = /^Thư đã được gửi với nội dung trước khi sửa/

test('a mail that is corrected after its answer got lost is not called sent: the next press sends it', async () => {
  await newMail()
  loseNext(VelmoraIc.sentMailCreate)
  await press('Gửi')
  await write(corrected)
  await press('Gửi')
  await expectAlert(sentBefore)
  await press('Gửi')
  expect(said).toEqual([failureTexts.unsure, 'Gửi thư thành công'])
  expect(messagesOf('Đổi ca')).toMatchObject([
    { isDraft: false, content: corrected },
    { isDraft: false, content: expect.stringContaining('Em xin đổi ca') },
  ])
})

test('left in place of that, the corrected mail is a draft', async () => {
  await newMail()
  loseNext(VelmoraIc.sentMailCreate)
  await press('Gửi')
  await write(corrected)
  await press('Quay lại')
  expect(messagesOf('Đổi ca')).toMatchObject([{ isDraft: true, content: corrected }, { isDraft: false }])

  await answer(7001, 'forward')
  await search('Trần Văn Bình', 'Trần Văn Bình')
  await press('Trần Văn Bình')
  loseNext(VelmoraIc.ForwardMail)
  await press('Gửi')
  await write(corrected)
  await press('Quay lại')
  expect(said.at(-1)).toMatch(/^Thư đã được gửi trước khi sửa/)
})

test('the same for a forward; left as it was sent, it leaves no draft', async () => {
  const subject = 'Fwd: Lịch khám sức khoẻ định kỳ'
  for (const isCorrected of [true, false]) {
    await answer(7001, 'forward')
    const drafts = draftCount()
    await search('Trần Văn Bình', 'Trần Văn Bình')
    await press('Trần Văn Bình')
    loseNext(VelmoraIc.ForwardMail)
    await press('Gửi')
    if (isCorrected) {
      await write(corrected)
      await press('Gửi')
      await expectAlert(sentBefore)
      await press('Gửi')
    } else await press('Quay lại')
    expect(said).toEqual([failureTexts.unsure, 'Gửi thư thành công'])
    expect(messagesOf(subject)).toHaveLength(isCorrected ? 2 : 1)
    expect(draftCount()).toBe(drafts)
  }
})

test('drafts whose answers got lost are taken again, not left behind', async () => {
  await newMail()
  const drafts = draftCount()
  loseNext(VelmoraIc.sentMailDraft)
  await press('Gửi')
  loseNext(VelmoraIc.sentMailDraft)
  await press('Quay lại')
  await press('Hủy')
  await press('Quay lại')
  expect(messagesOf('Đổi ca')).toHaveLength(1)
  expect(draftCount()).toBe(drafts + 1)

  await answer(7001, 'reply')
  await write('<p>Dạ vâng</p>')
  loseNext(VelmoraIc.PostreplyMailDraft)
  await press('Quay lại')
  await press('Hủy')
  await press('Quay lại')
  expect(mails.find(7001)!.messages).toHaveLength(2)

  await answer(7001, 'reply')
  await write('<p>Dạ vâng</p>')
  loseNext(VelmoraIc.PostreplyMailDraft)
  await press('Quay lại')
  await press('Hủy')
  await press('Gửi')
  expect(mails.find(7001)!.messages).toMatchObject([{}, { isDraft: false }])
})

test('an answer with a file that has gone, although its own answer got lost, goes once', async () => {
  await answer(7001, 'reply')
  await write('<p>Dạ vâng</p>')
  loseNext(VelmoraIc.PostreplyMailDraft)
  await press('Gửi')
  const { messages } = mails.find(7001)!
  // Where a file lies may change by itself.
  for (const file of messages.flatMap(({ attachments }) => attachments ?? [])) file.url += '?key=2'
  await press('Gửi')
  expect(said).toEqual([failureTexts.unsure, 'Đã gửi thư thành công'])
  expect(mails.find(7001)!.messages).toHaveLength(messages.length)
})

test('a mail begun from a card and left at once is no draft; an answer of nothing but a photo is one', async () => {
  await openOver(() => open('EditorMail', { listSend: [binh] }))
  const drafts = draftCount()
  await press('Quay lại')
  expect([said, draftCount()]).toEqual([[], drafts])

  await answer(7001, 'reply')
  await press('Đính kèm')
  await press('Chọn từ thư viện')
  await choosePhotos(['Phiếu nhập.jpg'])
  refuseNext(VelmoraIc.PostreplyMailDraft, ' ')
  await press('Gửi')
  await press('Quay lại')
  expect(mails.find(7001)!.messages.at(-1)).toMatchObject({
    isDraft: true,
    attachments: [{}, {}],
  })
})

test('a draft that has gone as it was, although its answer got lost, is no draft any more', async () => {
  await answer(7011, 'editDraft')
  loseNext(VelmoraIc.PostreplyMailDraft)
  await press('Gửi')
  await press('Quay lại')
  expect(said).toEqual([failureTexts.unsure, 'Gửi thư thành công'])
  expect(mails.find(7011)!.messages).toMatchObject([{ isDraft: false }])
})

test('files taken out of an answer are in its forward again', async () => {
  await answer(7001, 'reply')
  await press(/^(Bỏ|Xóa|Xoá) .*Hướng dẫn khám/)
  await press('Trả lời')
  await press('Chuyển tiếp')
  expect(screen.getByText(/Hướng dẫn khám/)).toBeVisible()
})

test('too many recipients: the limit names who is in charge, a warning asks first', async () => {
  await newMail()
  mailRules.warnAbove = 0
  refuseNext(VelmoraIc.sentMailCreate, JSON.stringify({ pic: ha.zeniId, limitCount: 40 }))
  await press('Gửi')
  await expectAlert(
    /^Bạn được gửi tối đa 40 người trong 1 thư ở công ty \S.+ liên hệ Lê Thu Hà - \S.+ - Số điện thoại: \d/,
  )
  const question = 'Bạn có chắc chắn muốn gửi thư này đến 1 người'
  await press('Gửi')
  await expectAlert(question, 'Hủy')
  expect(messagesOf('Đổi ca')).toEqual([])
  await press('Gửi')
  loseNext(VelmoraIc.sentMailCreate)
  await expectAlert(question)
  await press('Gửi')
  expect(messagesOf('Đổi ca')).toMatchObject([{ isDraft: false }])
  expect(inFront()).not.toBe('EditorMail')
})

test('a mail waits while a name is typed but not chosen', async () => {
  await newMail()
  const line = screen.getByLabelText('Đến')
  const reason = 'Vui lòng chọn người nhận trong danh sách, hoặc xóa tên đang nhập.'
  fireEvent.change(line, { target: { value: 'Lê' } })
  await press('Gửi')
  await expectAlert(reason)
  await search('Lê Thu Hà', 'Lê Thu Hà')
  await press('Gửi')
  await expectAlert(reason)
  await press('Lê Thu Hà')
  await press('Gửi')
  expect(messagesOf('Đổi ca')).toMatchObject([{ tos: [{ id: binh.zeniId }, { id: ha.zeniId }] }])
})

test('a mail waits for a picture that is on its way into its text', async () => {
  await newMail()
  await tell({ isFocused: true })
  const arrive = holdNext(uploadOperations.postImage)
  await press('Thêm ảnh')
  await choosePhotos(['Ca sáng.jpg'])
  await press('Gửi')
  await expectAlert('Ảnh đang được tải lên, vui lòng đợi trong giây lát.')
  await arrive()
  await press('Gửi')
  expect(said).toEqual(['Gửi thư thành công'])
})

test('a key that is held to clear a name leaves the recipients; each press after that takes one out', async () => {
  await openOver(() => open('EditorMail', { listSend: [binh, ha] }))
  const line = screen.getByLabelText('Đến')
  line.focus()
  fireEvent.change(line, { target: { value: 'L' } })
  fireEvent.keyDown(line, { key: 'Backspace' })
  fireEvent.change(line, { target: { value: '' } })
  for (const _ of [1, 2]) fireEvent.keyDown(line, { key: 'Backspace' })
  await settled()
  expect(screen.getAllByLabelText(/^Bỏ /)).toHaveLength(2)
  for (const _ of [1, 2]) {
    fireEvent.keyDown(line, { key: 'Backspace' })
    await null
  }
  expect(screen.queryByLabelText(/^Bỏ /)).toBeNull()
})

test('nobody without an account is offered as a recipient', async () => {
  await newMail()
  personNamed('Ngọc Ánh').zeniId = null!
  await search('Nguyễn Ngọc Ánh', 'Không tìm thấy nhân viên')
})

test('a department is taken whole, without a question, and says how many people it reaches', async () => {
  await newMail()
  await press('Thêm vào Đến')
  await press('Chọn từ cơ cấu tổ chức')
  await press('Lên cấp trên')
  await press('Chọn')
  expect(screen.getByLabelText('Chọn Cửa hàng Lê Lợi')).toHaveAttribute('aria-disabled', 'true')
  await press('Quay lại')
  expect(screen.getByText('23 nhân viên')).toBeVisible()
  await press('Chọn 1 mục')
  await press('Gửi')
  await expectAlert(/gửi thư này đến 22 người/)
  expect(messagesOf('Đổi ca')).toMatchObject([{ tos: [{ id: binh.zeniId }, { type: 1, name: 'Vùng Miền Nam' }] }])
})

test('a refused mail that is discarded leaves no draft', async () => {
  await newMail()
  const drafts = draftCount()
  refuseNext(VelmoraIc.sentMailCreate, 'Hộp thư đã đầy')
  await press('Gửi')
  await expectAlert('Hộp thư đã đầy')
  await press('Xóa thư')
  await expectAlert('Bạn có chắc chắn muốn xóa thư này?', 'Xóa')
  expect(inFront()).not.toBe('EditorMail')
  expect(draftCount()).toBe(drafts)
})

test('a reply keeps its text and who was added when it becomes one to all, and goes once after the warning', async () => {
  await answer(7001, 'reply')
  mailRules.warnAbove = 2
  await search('Trần Văn Bình', 'Trần Văn Bình')
  await press('Trần Văn Bình')
  await write('<p>Dạ vâng</p>')
  await press('Trả lời')
  await press('Trả lời tất cả')
  await press('Gửi')
  await expectAlert(/gửi thư này đến \d+ người/)
  expect(timesAsked(VelmoraIc.sentMailCreate)).toBe(1)
  expect(mails.find(7001)!.messages.slice(1)).toMatchObject([
    {
      isDraft: false,
      content: '<p>Dạ vâng</p>',
      quotes: ['700101'],
      tos: [{ id: ha.zeniId }, { id: binh.zeniId }],
      cCs: [{ type: 1, id: 211 }, { name: 'Phạm Quốc Dũng' }],
    },
  ])
})

test('a forward without a typed word carries the text, also at the second try and after the warning', async () => {
  await answer(7001, 'forward')
  await search('Trần Văn Bình', 'Trần Văn Bình')
  await press('Trần Văn Bình')
  refuseNext(VelmoraIc.ForwardMail, '')
  await press('Gửi')
  refuseNext(VelmoraIc.ForwardMail, JSON.stringify({ warningCount: 120 }))
  await press('Gửi')
  await expectAlert('Bạn có chắc chắn muốn gửi thư này đến 120 người')
  expect(said).toEqual(['Lỗi hệ thống, vui lòng thử lại !', 'Gửi thư thành công'])
  expect(messagesOf('Fwd: Lịch khám sức khoẻ định kỳ')).toMatchObject([
    { isDraft: false, content: expect.stringMatching(/Lê Thu Hà.*Công ty tổ chức khám/), attachments: [{}] },
  ])
})

/** Leaves the answer half written, and goes on with it from its draft. */
async function finishFromDraft(mailId: number) {
  await press('Quay lại')
  expect(said.splice(0)).toEqual(['Đã lưu thư nháp'])
  const { message } = dataOf(await VelmoraIc.getMailDetail(mailId, false))
  open('ReplyMail', { data: message!.at(-1)!, typeReply: 'editDraft', isNameActive: 'inbox?' })
  await settled()
  await press('Gửi')
}

test('a reply finished from its draft still quotes what it answers', async () => {
  await answer(7001, 'reply')
  await write('<p>Dạ vâng</p>')
  await finishFromDraft(7001)
  expect(mails.find(7001)!.messages.slice(1)).toMatchObject([{ isDraft: false, quotes: ['700101'] }])
})

test('a forward finished from its draft goes as a mail of its own', async () => {
  await answer(7001, 'forward')
  await search('Trần Văn Bình', 'Trần Văn Bình')
  await press('Trần Văn Bình')
  await finishFromDraft(7001)
  expect(mails.find(7001)!.messages).toHaveLength(1)
  expect(messagesOf('Fwd: Lịch khám sức khoẻ định kỳ')).toMatchObject([
    { isDraft: false, tos: [{ id: binh.zeniId }], quotes: ['700101'], attachments: [{}] },
  ])
})

test('a reply that has gone although its answer got lost is not sent twice', async () => {
  await answer(7001, 'reply')
  await write('<p>Dạ vâng</p>')
  loseNext(VelmoraIc.PostreplyMailDraft)
  await press('Gửi')
  await write('<p>Dạ vâng ạ</p>')
  await press('Gửi')
  await expectAlert(sentBefore)
  mailRules.warnAbove = 0
  await press('Gửi')
  loseNext(VelmoraIc.sentMailCreate)
  await expectAlert('Bạn có chắc chắn muốn gửi thư này đến 1 người')
  await press('Gửi')
  expect(said).toEqual([failureTexts.unsure, failureTexts.unsure, 'Đã gửi thư thành công'])
  expect(mails.find(7001)!.messages.slice(1)).toMatchObject([{ content: '<p>Dạ vâng</p>' }, { isDraft: false }])
})

test('a draft stays open until it is really deleted', async () => {
  await answer(7011, 'editDraft')
  failNext(VelmoraIc.deletaMessageDetail)
  for (const _ of [1, 2]) {
    await press('Xóa thư')
    await expectAlert('Bạn có chắc chắn muốn bỏ thư nháp này?', 'Xóa')
  }
  expect(said).toEqual(['Lỗi hệ thống, vui lòng thử lại !', 'Đã xóa thư nháp'])
  expect(mails.find(7011)!.messages).toEqual([])
})

test.each([
  ['a new mail', newMail, VelmoraIc.sentMailDraft],
  ['an answer', () => answer(7001, 'reply'), VelmoraIc.PostreplyMailDraft],
  ['a changed draft', () => answer(7011, 'editDraft'), VelmoraIc.PostreplyMailDraft],
])('without a connection %s can be left unsaved', async (_, begin, operation) => {
  await begin()
  await write('<p>Viết lại</p>')
  failNext(operation)
  await press('Quay lại')
  expect(said).toEqual(['Không thể lưu thư nháp'])
  await expectAlert(/^Nếu bạn thoát bây giờ/, 'Thoát')
  expect(inFront()).toBe('Page404')
})

test('a mail that is left while a large file goes up is not sent afterwards', async () => {
  await newMail()
  await press('Đính kèm')
  await press('Chọn file')
  await chooseFiles(['Phim.pdf'])
  const arrive = holdNext(VelmoraIc.getUrlUploadFile)
  await press('Gửi')
  jest.advanceTimersByTime(10_000)
  await press('Quay lại')
  await expectAlert(/^Nếu bạn thoát bây giờ/, 'Thoát')
  expect(inFront()).toBe('Page404')
  await arrive()
  expect(said).toEqual(['Thư chưa được gửi vì bạn đã thoát.'])
  expect(messagesOf('Đổi ca')).toEqual([])
})

test('a draft that another device has thrown away, changed or sent goes only after a question', async () => {
  await answer(7011, 'editDraft')
  const mail = mails.find(7011)!
  const [draft] = mail.messages.splice(0)
  await press('Gửi')
  await expectAlert(/trên thiết bị khác/)
  expect(mail.messages).toEqual([])
  await press('Gửi')
  expect(said).toEqual(['Đã gửi thư thành công'])

  await openScreen('DetailMail', { row: { id: 7011 }, isNameActive: 'draft?' })
  await press('Sửa thư nháp')
  mails.change(7011, { messages: [{ ...draft!, id: 1, isDraft: false }] })
  await press('Gửi')
  await expectAlert(/trên thiết bị khác/)
  await press('Quay lại')
  expect(screen.queryByText('Nháp')).toBeNull()
})

test('whoever answers a mail that has gone on another device finds it gone', async () => {
  await openScreen('DetailMail', { row: { id: 7001 }, isNameActive: 'inbox?' })
  await press('Trả lời')
  mails.remove(7001)
  await press('Gửi')
  await expectAlert('Thư không tồn tại hoặc đã bị xóa.')
  await press('Quay lại')
  expect(screen.getByText('Không tìm thấy thư')).toBeVisible()
})
