/*
 * Tests the mail lists, first the pure helpers for row texts and labels, then whole screens run
 * against the sandbox's mail records. A screen test opens a screen as some person, presses what
 * carries a given text or label, and reads back the subjects in sight and the messages collected
 * in "said". Some change a sandbox record directly, as another device would, or make the next
 * service call fail or wait. Whatever acts without "press" has to await "settled" before it looks
 * at the screen.
 */
import { screen } from '@testing-library/dom'
import { originOf } from '@/core/hosts'
import { failureTexts } from '@/core/load/result'
import { settings } from '@/core/settings'
import { keyStore, Storage } from '@/core/storage'
import { placeOfLink } from '@/navigation/linkPlace'
import { goBack, open } from '@/navigation/navigate'
import { forgetSignIn } from '@/navigation/signOut'
import { VelmoraIc } from '@/services/ic'
import { store } from '@/store'
import { mails } from '../../../../sandbox/ic/mail/records'
import {
  failNext,
  goOn,
  holdNext,
  isInSight,
  openScreen,
  press,
  pull,
  said,
  settled,
  type,
} from '../../../../tests/openScreen'
import { personNamed } from '../../../../tests/people'
import { checkTypeMail } from '../mailboxes'
import { labelChanges, sharedLabels } from '../shared/labelChanges'
import { extractInfo } from '../shared/Utils_mail'
import { chipsOf, timeText, wordsOf } from './rowTexts'

/**
 * Reads the text as local time and gives it in UTC, so the expected clock times don't depend on
 * the time zone of the machine.
 */
const local = (text: string) => new Date(text).toISOString()
const labels = (...ids: number[]) => ids.map(id => ({ id }))

// Half past midnight has hour 0, which the 12-hour format writes as 12, so only SA tells it from
// noon. 23:59 of the day before gets a date although it is barely ten hours ago: the calendar day
// decides, not the time passed.
test.each([
  [local('2031-03-05T00:30'), '12:30 SA'],
  [local('2031-03-05T12:30'), '12:30 CH'],
  [local('2031-03-05T23:05'), '11:05 CH'],
  [local('2031-03-04T23:59'), '04/03'],
  [local('2030-03-05T10:00'), '05/03/2030'],
  [undefined, '--'],
])('the time of a row: %s', (at, text) => expect(timeText(at, new Date('2031-03-05T10:00'))).toBe(text))

// Brackets, dots and accents don't hinder a match, and "kiểm-tra" is found through its part
// "kiem". "kie" is only the beginning of a word and finds nothing. The double space in the last
// text makes an empty word, which has no pieces to match.
test.each([
  ['KIEM ke', 'Lịch (kiểm) kê.\nkiểm-tra', ['(kiểm)', 'kê.', 'kiểm-tra']],
  ['kie', 'kiểm kê', []],
  ['!', 'a  - b', []],
])('a search for %s marks whole words', (search, content, found) =>
  expect(wordsOf(content, search).flatMap(({ word, isFound }) => (isFound ? word : []))).toEqual(found),
)

// The chip for outside mail takes one of the two places: of three labels one is drawn and two are
// counted as more. Without it two are drawn and one is left over.
test.each([
  [true, 3, 1, 2],
  [false, 3, 2, 1],
  [false, 2, 2, 0],
])('chips of a row (from outside: %s, %i labels)', (isExternal, count, drawn, more) => {
  const chips = chipsOf({ isExternal, mailInfo: { id: 1, internalLabel: labels(1, 2, 3).slice(0, count) } })
  expect([chips.labels.length, chips.more]).toEqual([drawn, more])
})

// The mails share 2 and 3. Choosing 3 and 4 adds both, though 3 is there already, and removes 2.
// Label 1, which only the first mail carries, is in neither list and so stays where it is.
test('only a label that all the mails carry comes off', () => {
  const shared = sharedLabels([{ internalLabel: labels(1, 2, 3) }, { internalLabel: labels(3, 2) }])
  expect(labelChanges(shared, labels(3, 4))).toEqual({ labelAdd: [3, 4], labelDelete: [2] })
})

// One of the two spaces before the bracket stays in the name. A bare address gives null, and the
// row then falls back on the party's name as it came.
test.each([
  ['Mai Hương  <h@a.vn>', { fullName: 'Mai Hương ', email: 'h@a.vn' }],
  ['h@a.vn', null],
])('an outside sender: %s', (text, parts) => expect(extractInfo(text)).toEqual(parts))

const [stock, health, odd] = ['Kế hoạch kiểm kê cuối tháng', 'Lịch khám sức khoẻ định kỳ', 'Thư lạ gửi đến cửa hàng']
/**
 * Reads the subjects from the labels of the tick boxes, in the order of the page. Rows that are in
 * the document but out of sight don't count.
 */
const subjects = () =>
  screen
    .queryAllByLabelText(/^Chọn thư /)
    .filter(isInSight)
    .map(mark => mark.getAttribute('aria-label')!.slice('Chọn thư '.length))
const select = async (...wanted: string[]) => {
  for (const subject of wanted) await press(`Chọn thư ${subject}`)
}
const isStarred = (subject: string) => screen.getByLabelText(`Gắn sao thư ${subject}`).getAttribute('aria-checked')
/**
 * The name of a mailbox can stand on the page more than once, so the last one is taken. That click
 * bypasses "press", hence the wait after it.
 */
async function goTo(mailbox: string) {
  await press('Các hộp thư')
  screen.getAllByText(mailbox).at(-1)!.click()
  await settled()
}

/** Somebody has looked at another application, where a phone tells of new mail, but not us. */
async function comeBack() {
  // The getter is restored before the second event: otherwise both events would report a hidden
  // page, and nobody would have come back.
  const visibility = jest.spyOn(document, 'visibilityState', 'get').mockReturnValue('hidden')
  document.dispatchEvent(new Event('visibilitychange'))
  visibility.mockRestore()
  document.dispatchEvent(new Event('visibilitychange'))
  await settled()
}

test('what a short look elsewhere has told of is there, in the list and in the open mail', async () => {
  await openScreen('Mail', undefined)
  const mail = mails.find(7005)!
  mail.subject = 'Mới đến'
  await comeBack()
  expect(subjects()).toContain('Mới đến')
  await press('Mới đến')
  // The added message needs an id of its own, as the rows of the open mail are keyed by it.
  mail.messages.push({ ...mail.messages[0]!, id: 1, content: '<p>Vừa trả lời</p>' })
  mails.find(7001)!.subject = 'Cũng mới'
  // It is marked read by now, so it mustn't stay out under what lies over the page.
  await press('Gán nhãn')
  await comeBack()
  await press('Hủy')
  expect(screen.getByText('Vừa trả lời')).toBeVisible()
  // Nothing is pulled after going back, so the list must have caught up while the mail lay over
  // it.
  goBack()
  await settled()
  expect(subjects()).toContain('Cũng mới')
})

test('two trashed mails are taken back and stand where they stood', async () => {
  await openScreen('Mail', undefined)
  const before = subjects().slice(0, 6)
  // Once one mail is ticked, pressing the subject of another ticks it too instead of opening it.
  // The count of two below relies on that.
  await select(health)
  await press(odd)
  // The first attempt fails and must leave both mails ticked, so that the same button can simply
  // be pressed again.
  failNext(VelmoraIc.removeMail)
  await press('Chuyển vào thùng rác')
  expect(screen.getByText('Đã chọn (2)')).toBeVisible()
  await press('Chuyển vào thùng rác')
  expect(subjects().slice(0, 4)).toEqual(before.filter(one => one !== health && one !== odd))
  await press('Hủy')
  expect(subjects().slice(0, 6)).toEqual(before)
  expect(said).toEqual([failureTexts.offline, 'Đã chuyển 2 thư vào thùng rác', 'Đã khôi phục 2 thư thành công'])
  // The copy kept for undoing is used up by the undo. The pull after it shows that the sandbox has
  // the mails back in the same order, not just the screen.
  expect(await Storage.load(keyStore.deleteMail)).toBeNull()
  await pull()
  expect(subjects().slice(0, 6)).toEqual(before)
})

test('mails that are ticked while others go into the trash stay ticked', async () => {
  await openScreen('Mail', undefined)
  await select(health)
  // Holds the answer back until "arrive" is called, which leaves time to tick two other mails.
  // Only the mail that was sent off may lose its tick.
  const arrive = holdNext(VelmoraIc.removeMail)
  await press('Chuyển vào thùng rác')
  await select(stock, odd)
  await arrive()
  expect(screen.getByText('Đã chọn (2)')).toBeVisible()
  expect(subjects()).toContain(stock)
})

test('a mail that went on another device leaves the list when something is done to it', async () => {
  await openScreen('Mail', undefined)
  await select(health)
  // The row is still on the screen while its record is gone, so archiving it must fail and still
  // take the row away.
  mails.remove(7001)
  await press('Lưu trữ')
  expect(said).toEqual(['Có lỗi khi thực hiện, vui lòng thử lại!'])
  expect(subjects()).not.toContain(health)
})

test('a draft is thrown away alone: the mail that it answers stays', async () => {
  const [answered, written] = ['Kế hoạch tuyển dụng quý tới', 'Đề xuất bày lại quầy bánh kẹo']
  const copy = () => mails.find(7015)!.copies[personNamed('Hà').zeniId]!
  const before = () => {
    // Unread is set here so that the check after the cancelled question means something: asking
    // and cancelling must not touch the mail.
    copy().isReaded = false
  }
  await openScreen('Mail', { type: 'mail_draf' }, { as: 'Hà', before })
  await select(answered)
  expect(screen.queryByLabelText('Lưu trữ')).toBeNull()
  await press('Chuyển vào thùng rác')
  await press('Hủy')
  expect(copy().isReaded).toBe(false)
  await press('Chuyển vào thùng rác')
  await press('Xóa')
  expect(subjects()).toEqual([])
  await press('Hộp thư đến')
  expect(subjects()).toContain(answered)
  expect(said).toEqual(['Đã xóa thư nháp'])

  // One with nothing beside it can be taken back.
  await goOn('Mail', { type: 'mail_draf' }, { as: 'An' })
  // This draft goes without a question because it can be restored, whereas the draft in an
  // answered mail was asked about first.
  await select(written)
  await press('Chuyển vào thùng rác')
  expect(subjects()).toEqual([])
  await press('Hủy')
  expect(said).toEqual(['Đã chuyển 1 thư vào thùng rác', 'Đã khôi phục 1 thư thành công'])
})

test('an open draft is thrown away alone too', async () => {
  await openScreen('Mail', { type: 'mail_draf' }, { as: 'Hà' })
  await press('Kế hoạch tuyển dụng quý tới')
  await press('Xóa thư')
  await press('Xóa')
  expect(subjects()).toEqual([])
  // An array in toMatchObject has to agree in length too, so exactly one message is left, and it
  // isn't the draft.
  expect(mails.find(7015)).toMatchObject({ messages: [{ isDraft: false }] })
  expect(mails.find(7015)!.copies[personNamed('Hà').zeniId]!.trashedAt).toBeFalsy()
})

test('a draft that is deleted while it is written leads back to the list', async () => {
  await openScreen('Mail', { type: 'mail_draf' })
  await press('Đề xuất bày lại quầy bánh kẹo')
  await press('Sửa thư nháp')
  await press('Xóa thư')
  await press('Xóa')
  // This text can be in sight only when everything opened over the list has closed again.
  expect(screen.getByText('Không có thư nào trong Nháp')).toBeVisible()
})

// The last link names no mailbox, and checkTypeMail falls back on the inbox for a type it doesn't
// know.
test.each([
  ['internal_mail/sent', 'sent?'],
  ['internal_mail/storaged', 'storaged?'],
  ['internal_mail', 'inbox?'],
])('the link %s opens %s', (path, mailbox) => {
  const { type } = placeOfLink(`${originOf(`ic.${settings.apiHost}`)}/${path}`)!.params as { type: string }
  expect(checkTypeMail(type).name).toBe(mailbox)
})

test('a mail that has gone elsewhere leaves the list when it is opened', async () => {
  await openScreen('Mail', undefined)
  mails.remove(7001)
  await press(health)
  expect(screen.getByText('Không tìm thấy thư')).toBeVisible()
  // With the next request for the list failing, a reload can't be what removes the row: opening
  // the mail must have done it.
  failNext(VelmoraIc.getListMail)
  await press('Quay lại')
  expect(subjects()).not.toContain(health)
})

test('a mail thrown away from a longer list is not among those that stand in at the next opening', async () => {
  // Starts on another screen so that going back leaves the mail list altogether and opening it
  // again starts from the kept inbox.
  await openScreen('Page404', { module: 0 })
  open('Mail')
  await settled()
  // At most 20 rows are kept for the next opening, so a longer list is needed to see that the kept
  // rows follow a deletion.
  expect(subjects().length).toBeGreaterThan(20)
  await select(health)
  await press('Chuyển vào thùng rác')
  goBack()
  await settled()
  const arrive = holdNext(VelmoraIc.getListMail)
  open('Mail')
  await settled()
  expect(subjects()).toContain(stock)
  expect(subjects()).not.toContain(health)
  await arrive()
})

test('signing out removes the mails kept for undoing, and the kept inbox', async () => {
  const kept = () => Promise.all([keyStore.deleteMail, keyStore.listMail].map(key => Storage.load(key)))
  await openScreen('Mail', undefined)
  await select(health)
  await press('Chuyển vào thùng rác')
  // Both entries must exist before signing out, or finding null afterwards would prove nothing.
  expect(await kept()).not.toContain(null)
  await forgetSignIn()
  await settled()
  expect(await kept()).toEqual([null, null])
})

test('a mail taken back after a switch stays out of the other mailbox', async () => {
  await openScreen('Mail', undefined)
  await select(health)
  await press('Chuyển vào thùng rác')
  // The undo is answered when "sent?" is already shown. takeBack compares the mailbox and search
  // it was made for with those shown now, and leaves the rows alone when they differ.
  const arrive = holdNext(VelmoraIc.revertMail)
  await press('Hủy')
  await press('Hộp thư đi')
  await arrive()
  expect(said.at(-1)).toBe('Đã khôi phục 1 thư thành công')
  expect(subjects()).toEqual(['Xin đổi ca thứ Bảy', stock])
})

test('the trash: restore, delete for good, empty', async () => {
  await openScreen('Mail', undefined)
  await select(health)
  await press('Chuyển vào thùng rác')
  await goOn('Mail', { type: 'mail_trash' })
  await type('Tìm kiếm thư', 'bua trua{Enter}')
  expect(subjects()).toEqual(['Khảo sát bữa trưa'])
  // The offer to empty the trash is absent while a search narrows the list.
  expect(screen.queryByText('Làm sạch thùng rác ngay bây giờ')).toBeNull()
  await type('Tìm kiếm thư', '{Enter}')
  await select('Khảo sát bữa trưa')
  await press('Khôi phục')
  // The button and the question that it opens carry the same text, and the last one is the answer
  // to the question.
  screen.getAllByText('Khôi phục').at(-1)!.click()
  await settled()
  await select(health)
  await press('Xóa vĩnh viễn')
  await press('Xóa')
  expect(subjects()).toEqual(['Nhắc đổi mật khẩu'])
  await press('Làm sạch thùng rác ngay bây giờ')
  expect(said).toEqual(['Đã khôi phục thư thành công', 'Đã xóa thư thành công', 'Đã làm sạch thùng rác'])
  await pull()
  expect(screen.getByText('Không có thư nào trong Thùng Rác')).toBeVisible()
  expect(screen.queryByText('Làm sạch thùng rác ngay bây giờ')).toBeNull()
})

test('the trash is emptied while another mailbox is shown, which keeps its mails', async () => {
  await openScreen('Mail', { type: 'mail_trash' })
  const arrive = holdNext(VelmoraIc.deleteTrash)
  await press('Làm sạch thùng rác ngay bây giờ')
  await press('Hộp thư đi')
  await arrive()
  expect(said).toEqual(['Đã làm sạch thùng rác'])
  expect(subjects()).toContain(stock)
})

test('stars, the archive and the search', async () => {
  await openScreen('Mail', undefined)
  failNext(VelmoraIc.statusStarMail)
  await press(`Gắn sao thư ${health}`)
  expect(isStarred(health)).toBe('false')
  await press(`Gắn sao thư ${health}`)
  await goTo('Có đánh dấu sao')
  await select(health, stock)
  await press('Gắn sao')
  // Both mails have a star already, so the menu offers only to take it off. Their rows stay in
  // this list afterwards, or isStarred would find no box to read.
  expect(screen.queryByText('Đánh dấu sao')).toBeNull()
  await press('Bỏ đánh dấu sao')
  expect([health, stock].map(isStarred)).toEqual(['false', 'false'])

  await press('Hộp thư đến')
  await select(health, stock)
  await press('Lưu trữ')
  expect(said.at(-1)).toBe('Đã lưu trữ các cuộc trò chuyện được chọn')
  expect(subjects()).not.toContain(health)
  await goTo('Lưu trữ')
  await type('Tìm kiếm thư', 'suc khoe{Enter}')
  expect(subjects()).toEqual([health])
})

test('marking mails read lowers the count that the home shows', async () => {
  await openScreen('TabStack', undefined)
  // The home is opened first so that its count is loaded. Both mails start unread, hence two less.
  const unread = store.getState().app.countMailNotSeen
  open('Mail')
  await settled()
  await select(health, stock)
  await press('Đánh dấu đã đọc')
  expect(store.getState().app.countMailNotSeen).toBe(unread - 2)
})

test('a label without a name can be given one', async () => {
  await openScreen('CreateLabel', { label: { id: 71, label: null!, color: null! } })
  await type('Tên nhãn', 'Gấp')
  await press('Lưu nhãn')
  expect(said).toEqual(['Đã lưu nhãn'])
})

test('a label is made, put on a mail, renamed and deleted', async () => {
  await openScreen('Mail', undefined, { as: 'Bình' })
  await select(health)
  await press('Gán nhãn')
  await press('Tạo nhãn mới')
  await type('Tên nhãn', 'Gấp')
  const arrive = holdNext(VelmoraIc.saveMailLabel)
  await press('Tạo nhãn')
  // Leaving while the label is being saved must not raise the question about unsaved changes.
  goBack()
  await settled()
  expect(screen.queryByText('Xác nhận thoát')).toBeNull()
  await arrive()
  await press('Gấp')
  await press('Xác nhận')
  await goTo('Gấp')
  expect(subjects()).toEqual([health])

  await goTo('Quản lý nhãn')
  // The label's name may also stand on a screen that is covered, so only the one in sight is
  // clicked.
  screen.getAllByText('Gấp').find(isInSight)!.click()
  await settled()
  await type('Tên nhãn', 'Khẩn')
  await press('Lưu nhãn')
  expect(screen.queryByText('Gấp')).toBeNull()
  await press('Chọn nhãn Khẩn')
  await press('Xóa 1 nhãn')
  await press('Xóa')
  expect(screen.getByText('Danh sách đang trống')).toBeVisible()
  await press('Quay lại')
  // The mailbox of the deleted label held just one mail. Seeing another one here shows that the
  // list has moved on from it.
  expect(subjects()).toContain(stock)
})
