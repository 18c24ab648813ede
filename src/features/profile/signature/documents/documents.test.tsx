/*
 * Runs the signature screens against the sandbox's data, from the list through the detail page to
 * the stored result. The tests press what the user sees by its text and then check the page, the
 * messages in `said` and sometimes the sandbox's records. Several of them make a request fail,
 * lose its answer or change a document behind the page's back, to see what the user is left with.
 */
import { screen } from '@testing-library/dom'
import { failureTexts } from '@/core/load/result'
import { type Toast, toasts } from '@/core/messages/toast'
import { VelmoraHr } from '@/services/hr'
import { E_SignatureGenerateStatus as Status } from '@/services/hr/eSignatureCodes'
import { samplePeople } from '../../../../../sandbox/company'
import { signatureOf, signatures } from '../../../../../sandbox/hr/signature'
import { documents } from '../../../../../sandbox/hr/signatureDocument'
import { cancel, tags } from '../../../../../sandbox/hr/signatureDocumentSeeds'
import { notices } from '../../../../../sandbox/ic/notification'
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
import { overlooked } from '../../../../../tests/overlooked'

const contract = 'Hợp đồng lao động - Nguyễn Thị An.pdf'
const handover = 'Biên bản bàn giao máy quét mã vạch.pdf'
/**
 * The newest notice is expected at the front of the sandbox's list.
 */
const lastNotice = () => notices.all()[0]
/**
 * Counts matches instead of throwing, so that absence can be checked as 0 as well.
 */
const inSight = (text: string | RegExp) => screen.queryAllByText(text).length

test('An signs; the next signer finds it waiting, and rejects another with a reason', async () => {
  const [an, binh] = samplePeople()
  // An gets a signature, borrowed from Bình, before the screen opens; without one, signing ends in
  // the message that the third test expects.
  const before = () => void signatures.add({ id: an!.zeniId, own: signatureOf(binh!.zeniId)! })
  await openScreen('CreateSignatureStack', undefined, { as: 'An', before })
  await press('Chờ tôi ký (3)')
  await press(contract)
  await press('Ký ngay')
  await press('Ký vị trí này')
  // The contract has two positions for An, so finishing isn't offered after the first.
  expect(inSight('Hoàn tất ký')).toBe(0)
  await press('Đóng')
  expect(screen.getByText('Chưa hoàn tất ký')).toBeVisible()
  // Declining to leave keeps the first position signed: one more signature is enough to finish.
  await press('Hủy')
  await press('Vị trí sau')
  await press('Ký vị trí này')
  await press('Hoàn tất ký')
  expect(said).toEqual(['Đã ký tài liệu.'])
  expect(inSight('Ký ngay')).toBe(0)
  await press('Trình tự ký')
  expect(screen.getByText('2 người khác')).toBeVisible()
  await press('Đóng')
  await press('Quay lại')
  // The signed contract has left An's waiting list, and the count has gone from 3 to 2.
  expect([inSight('Chờ tôi ký (2)'), inSight(contract)]).toEqual([1, 0])
  expect(lastNotice()).toMatchObject({ sendToUser: [binh!.zeniId], module: 33 })

  await goOn('CreateSignatureStack', undefined, { as: 'Bình' })
  await press('Chờ tôi ký (3)')
  expect(inSight(contract)).toBe(1)
  await press(handover)
  await press('Từ chối')
  await type('Lý do', 'Thiếu số sê-ri')
  // The first attempt fails, and the reason must still stand in its field, so that the second
  // needs no new typing.
  failNext(VelmoraHr.rejectDocuments)
  await press('Từ chối và gửi lý do')
  expect(screen.getByDisplayValue('Thiếu số sê-ri')).toBeVisible()
  await press('Từ chối và gửi lý do')
  expect(screen.getByText('Đã từ chối')).toBeVisible()

  // The sender finds the rejection with its reason in the history, and can no longer remind
  // anybody.
  await goOn('DetailSignatureStack', { id: 502, keyTab: 'sent' }, { as: 'Hà' })
  expect([inSight('Bị từ chối'), inSight('Nhắc nhở')]).toEqual([1, 0])
  await press('Tuỳ chọn')
  await press('Lịch sử')
  expect(screen.getByText('Thiếu số sê-ri')).toBeVisible()
})

// After a lost answer it is unknown whether the signature arrived, so neither finishing nor
// signing may be offered again.
test('a signature whose answer got lost is not sent again', async () => {
  await openScreen('DetailSignatureStack', { id: 502 }, { as: 'Bình' })
  for (const step of ['Ký ngay', 'Ký tất cả']) await press(step)
  loseNext(VelmoraHr.signDocuments)
  await press('Hoàn tất ký')
  expect(said).toEqual([failureTexts.unsure])
  expect([inSight('Hoàn tất ký'), inSight('Ký ngay')]).toEqual([0, 0])
})

test('without a signature nothing is signed, and the list leads to the set-up', async () => {
  await openScreen('CreateSignatureStack', undefined, { as: 'An' })
  await press(contract)
  await press('Ký ngay')
  expect(said).toEqual(['Chưa có thông tin chữ ký.'])
  await press('Tạo chữ ký')
  expect(screen.getByText('Bắt đầu chụp')).toBeVisible()
  await press('Quay lại')
  await press('Quay lại')
  await press('Chọn nhiều')
  await press(contract)
  await press('Ký tất cả')
  // As long as the list waits between its message and opening the set-up.
  await jest.advanceTimersByTimeAsync(3000)
  await settled()
  expect(screen.getByText('Tạo chữ ký')).toBeVisible()
})

test('several documents are signed at once, but only those whose turn it is', async () => {
  await openScreen('CreateSignatureStack', undefined, { as: 'Bình' })
  await press('Chọn nhiều')
  await press('Chọn tất cả')
  // The sender is quicker.
  cancel(documents.find(502)!, '2031-03-05T03:00:00', 'Gửi nhầm')
  // The page still holds the cancelled document, so it offers two. The first attempt is refused
  // without a signing request; after it, one document is left to sign, which makes a single
  // request in all.
  await press('Ký tất cả')
  await press('Ký 2 tài liệu')
  expect(said).toEqual([failureTexts.quicker])
  await press('Ký 1 tài liệu')
  expect(timesAsked(VelmoraHr.signDocuments)).toBe(1)
  expect([inSight('Chờ tôi ký (0)'), inSight('Chọn tài liệu')]).toEqual([1, 0])
})

// The first step stands apart from the others because the field for a reason may open after it.
test.each([
  ['sign', 502, 'Bình', ['Ký ngay', 'Ký tất cả', 'Hoàn tất ký']],
  ['cancel', 504, 'An', ['Hủy bỏ', 'Hủy bỏ và gửi lý do']],
])('nobody can %s another document than they have read', async (_, id, as, [first, ...steps]) => {
  // Only cancelling asks for a reason, so the field is filled in only if it is there.
  const decide = async () => {
    await press(first!)
    if (screen.queryByLabelText('Lý do')) await type('Lý do', 'Gửi nhầm')
    for (const step of steps) await press(step)
  }
  // Each of these differs from what the user has read: the status, the deadline and the file.
  const changes = {
    status: Status.Completed,
    durationEnd: '2031-04-01T10:00:00',
    file: { fileName: handover, fileExt: 'pdf', fileUrl: 'https://static.example/new.pdf' },
  }
  const openDocument = () => openScreen('DetailSignatureStack', { id }, { as })
  expect(await overlooked(documents, id, changes, openDocument, decide)).toEqual([])
  // As it is shown by now, it goes through.
  await press(steps.at(-1)!)
  // Exactly two messages: the refusal, then the success of the repeated last step.
  expect(said).toEqual([failureTexts.quicker, expect.stringMatching(/^Đã/)])
})

// All three documents can be ticked, but one isn't running any more, so the message counts two.
test('reminding all leaves out what is finished', async () => {
  await openScreen('CreateSignatureStack', undefined, { as: 'Bình' })
  for (const step of ['Đã gửi', 'Chọn nhiều', 'Chọn tất cả']) await press(step)
  expect(inSight('Đã chọn 3')).toBe(1)
  await press('Nhắc nhở')
  expect(said).toEqual(['Đã nhắc người ký 2 tài liệu.'])
})

test('the sender reminds, labels, takes the labels back and cancels', async () => {
  await openScreen('DetailSignatureStack', { id: 504 }, { as: 'An' })
  await press('Nhắc nhở')
  expect(lastNotice()?.content).toContain('nhắc bạn ký')

  const addLabel = async () => {
    for (const step of ['Tuỳ chọn', 'Gán nhãn', 'Gấp', 'Xác nhận']) await press(step)
  }
  // A refused label must not stay on the page as if it had been saved.
  refuseNext(VelmoraHr.updateSignatureTag, 'Nhãn đã bị xoá')
  await addLabel()
  expect([said.at(-1), inSight('Gấp')]).toEqual(['Nhãn đã bị xoá', 0])
  let toast: Toast | undefined
  // Keeps the first toast that is shown, since its button is needed after the toast itself has
  // gone.
  const stop = toasts.add(shown => {
    toast ??= shown
  })
  await addLabel()
  stop()
  expect(inSight('Gấp')).toBe(1)
  // The toast has left the page by now.
  expect(toast?.props.buttonRightTitle).toBe('Hoàn tác')
  // A colleague's label stays.
  const document = documents.find(504)!
  // Added between labelling and undoing: an undo that put back the old list of labels would lose
  // this one.
  document.tags = [...document.tags!, tags.find(({ name }) => name === 'Bảo mật')!]
  const undo = toast?.props.onPressButtonRight as () => void
  // Emptied so that the check below proves that the undo shows no message.
  said.length = 0
  undo()
  await settled()
  expect([inSight('Gấp'), inSight('Đào tạo'), said]).toEqual([0, 1, []])
  expect(document.tags.map(({ name }) => name)).toEqual(['Đào tạo', 'Bảo mật'])

  await press('Hủy bỏ')
  await type('Lý do', 'Gửi nhầm')
  await press('Hủy bỏ và gửi lý do')
  expect([inSight('Đã hủy bỏ'), inSight('Nhắc nhở')]).toEqual([1, 0])
})

// Naming a tab in the route gives no right to read the document.
test('a stranger sees nothing of a document', async () => {
  await openScreen('DetailSignatureStack', { id: 501, keyTab: 'needSigning' }, { as: 'Khang' })
  expect(screen.getByText(/không có quyền xem/)).toBeVisible()
})
