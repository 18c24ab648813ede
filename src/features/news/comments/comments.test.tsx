/*
 * Plays comment threads through whole screens against a sandbox service, and reads the outcome
 * from the screen, the messages in `said` and the stored records. openScreen begins a test and
 * goOn opens a further screen on the same stored data, also as somebody else. failNext, loseNext,
 * refuseNext and holdNext settle how the next call of one operation ends, so they have to come
 * before the press that sends it.
 */
import { fireEvent, screen } from '@testing-library/dom'
import { failureTexts } from '@/core/load/result'
import { open } from '@/navigation/navigate'
import { commentOperations } from '@/services/comment'
import { VelmoraHr } from '@/services/hr'
import { VelmoraIc } from '@/services/ic'
import { comments } from '../../../../sandbox/comment'
import { notices } from '../../../../sandbox/ic/notification'
import { setMood } from '../../../../sandbox/moods'
import {
  chooseFiles,
  choosePhotos,
  failNext,
  goOn,
  holdNext,
  isInSight,
  loseNext,
  openScreen,
  press,
  pull,
  refuseNext,
  said,
  settled,
  timesAsked,
  type,
} from '../../../../tests/openScreen'
import { samples } from './samples'

const field = 'Viết bình luận...'
/**
 * Elements out of sight don't count, so that the input of a page beneath isn't taken for the
 * current one.
 */
const all = (label: string | RegExp) => screen.queryAllByLabelText(label).filter(isInSight)
const input = () => all(field)[0]!
/**
 * The sample's parameters with another thread; 'new' is one that has no comments yet.
 */
const thread = (idComment: string, more = {}) => ({ ...samples.CommentModal!.params, idComment, ...more })

async function click(element: HTMLElement | undefined) {
  fireEvent.click(element!)
  await settled()
}
async function send(text: string) {
  await type(field, text)
  await press('Gửi bình luận')
}
/**
 * The place counts the option buttons in sight from 0, in the order of the screen. The last press
 * confirms.
 */
async function remove(place: number) {
  await click(all('Tùy chọn bình luận').at(place))
  await press('Xóa bình luận')
  await press('Xóa')
}

test('An mentions Bình with a picture; he follows the notice, replies and reacts; she edits and keeps the picture', async () => {
  await openScreen('GalleryThread', undefined, { as: 'An' })
  await press('Đính kèm ảnh')
  await choosePhotos(['quay.png'])
  // The name without its accents has to find Trần Văn Bình, and <10k> has to stay text instead of
  // being read as a tag.
  await type(field, 'Giá <10k> nhờ @van binh')
  await click(screen.getAllByText('Trần Văn Bình').at(-1))
  await press('Gửi bình luận')
  expect(input()).toHaveValue('')
  expect(screen.getByText('4 bình luận')).toBeVisible()
  // The store lists the newest comment first.
  const written = comments.all()[0]!
  const [picture] = written.attachments!

  await goOn('Notification', undefined, { as: 'Bình' })
  await press('đã nhắc đến bạn trong 1 bình luận')
  expect(await screen.findByText(/Giá <10k> nhờ/)).toBeVisible()
  await click(screen.getAllByText('Trả lời').at(-1))
  expect(screen.getByText(/Đang trả lời/)).toHaveTextContent('Nguyễn Thị An')
  await send('Được em nhé')
  const like = screen.getAllByText('Thích')[0]!
  // Holding the button until all has settled opens the choice of reactions; a short click would
  // give Thích at once.
  fireEvent.mouseDown(like)
  await settled()
  fireEvent.mouseUp(like)
  await press('Yêu thích')
  expect(notices.all()[0]).toMatchObject({
    sendToUser: [written.created_By!.id],
    content: expect.stringMatching(/^đã bày tỏ cảm xúc đến bình luận của bạn tại Đăng ký/),
  })
  await press('Quay lại')
  // The four comments and the new reply make 5, which the thread beneath has to show without being
  // opened anew.
  for (const text of ['Được em nhé', '5 bình luận']) expect(screen.getByText(text)).toBeVisible()
  expect(all('1 cảm xúc')).toHaveLength(1)

  await goOn('GalleryThread', undefined, { as: 'An' })
  // Taken before the edit and compared at the end: the text still names Bình, but an edit mentions
  // nobody anew.
  const told = notices.all().length
  await click(all('Tùy chọn bình luận').at(-1))
  await press('Chỉnh sửa bình luận')
  // In the input a mention is plain text; the stored content checked below has it as a link again.
  expect(input()).toHaveValue('Giá <10k> nhờ @Trần Văn Bình ')
  fireEvent.change(input(), { target: { value: 'Giá <12k> nhờ @Trần Văn Bình ' } })
  // Only the first save fails. The edit stays open with its text, so the second press can send it.
  failNext(commentOperations.updateComment)
  await press('Lưu bình luận')
  await press('Lưu bình luận')
  expect(said.slice(-2)).toEqual([failureTexts.offline, 'Cập nhật bình luận thành công'])
  expect(screen.getByText(/Giá <12k> nhờ/)).toHaveTextContent('Trần Văn Bình')
  expect(written).toMatchObject({
    content: expect.stringContaining('<a data-id='),
    attachments: [{ url: picture!.url }],
  })
  expect(notices.all()).toHaveLength(told)
}, 30_000)

test('an edit that leaves the text alone keeps the formatting and the further files of the web', async () => {
  await openScreen('CommentModal', thread('new'))
  await send('Một')
  const content = '<div><p>Xem <b>giá mới</b> <a href="https://anphu.example/gia">tại đây</a></p></div>'
  const [first, second] = ['1.pdf', '2.pdf'].map(name => ({ name, url: `https://anphu.example/${name}`, size: 1 }))
  // Written straight into the store, as the input can produce neither this formatting nor a second
  // file.
  comments.change(comments.all()[0]!.id, { content, attachments: [first!, second!] })
  await goOn('CommentModal', thread('new'))
  await click(all('Tùy chọn bình luận')[0])
  await press('Chỉnh sửa bình luận')
  await press('Đính kèm file')
  await chooseFiles(['Giá.pdf'])
  // The same files, as the service may name them the next time.
  const again = [first!, second!].map(file => ({ ...file, url: `${file.url}?key=2` }))
  // Only the query of the addresses differs. That must not pass for an edit made elsewhere, which
  // would stop the save.
  comments.change(comments.all()[0]!.id, { attachments: again })
  await press('Lưu bình luận')
  // The chosen file replaces the first, the one the input shows. The second stays, with the
  // address it had when the edit began.
  expect(comments.all()[0]).toMatchObject({ content, attachments: [{ name: 'Giá.pdf' }, second] })
})

test('a comment that fails comes back with its file, and goes at the second try', async () => {
  await openScreen('CommentModal', thread('new'))
  await press('Đính kèm file')
  await chooseFiles(['Báo giá.pdf'])
  failNext(commentOperations.addCommentNews)
  await send('Gửi anh')
  // With the connection gone nobody knows whether the comment arrived, so the message leaves that
  // open.
  expect(said).toEqual([failureTexts.unsure])
  expect(input()).toHaveValue('Gửi anh')
  expect(screen.queryByText(/chưa gửi được/)).toBeNull()
  expect(screen.getByText('Chưa có bình luận nào')).toBeVisible()
  await press('Gửi bình luận')
  // A single record with the file shows that the file came back to the input together with the
  // text.
  expect(comments.all().filter(({ token }) => token === 'new')).toMatchObject([
    { attachments: [{ name: 'Báo giá.pdf' }] },
  ])
  expect(screen.queryByText(/chưa gửi được/)).toBeNull()
})

test('two comments in a row whose answers got lost come back one after the other, and are there once', async () => {
  await openScreen('CommentModal', thread('new'))
  // One lost answer for each of the two comments.
  for (const _ of [1, 2]) loseNext(commentOperations.addCommentNews)
  await type(field, 'Một')
  fireEvent.click(all('Gửi bình luận')[0]!)
  // A single turn of the microtask queue lets the click be handled while its request is still
  // open, so the second comment is written before the first is answered.
  await null
  await send('Hai')
  expect(said).toEqual([failureTexts.unsure, failureTexts.unsure])
  // The input takes back one comment at a time, in the order of writing; the second appears once
  // the first is sent again.
  for (const text of ['Một', 'Hai']) {
    expect(input()).toHaveValue(text)
    await press('Gửi bình luận')
  }
  expect(input()).toHaveValue('')
  // Both were stored at the first try and only the answers got lost, so sending again must leave 2
  // and not 4.
  expect(comments.all().filter(({ token }) => token === 'new')).toHaveLength(2)
})

test.each([
  ['CommentModal', thread('ticket-1')],
  ['ReplyCommentV3', { data: { ...samples.ReplyCommentV3!.params.data, id: 'none' } }],
] as const)(
  '%s without connection: that something may have been sent is said, and not covered',
  async (name, params) => {
    await openScreen(name, params)
    // Cut only after the screen has loaded, so that the sending is what fails. Anything else that
    // fails with it must add no message of its own.
    setMood('connection lost')
    await send('Một')
    setMood('usual')
    expect(said).toEqual([failureTexts.unsure])
  },
)

test.each([
  ['CommentModal', thread('new'), 'Gửi bình luận'],
  ['GalleryComments', { token: 'new' }, 'Gửi'],
] as const)(
  'in %s a comment that fails after its writer has left waits in its own thread',
  async (route, params, button) => {
    // Lies beneath as the page to go back to, with an input of its own.
    await openScreen('GalleryThread', undefined)
    const visit = async (given: object) => {
      open(route, given as never)
      await settled()
    }
    await visit(params)
    await type(field, 'Gửi anh')
    // Held so that the writer can leave first; the server error set before the release then meets
    // the waiting call.
    const release = holdNext(commentOperations.addCommentNews)
    await press(button)
    await press(/^(Quay lại|Đóng)$/)
    setMood('server error')
    await release()
    setMood('usual')
    expect(said).toHaveLength(1)
    // This is the input of the other thread, where the failed text must not turn up.
    expect(input()).toHaveValue('')
    await visit(params)
    expect(input()).toHaveValue('Gửi anh')
    await press(button)
    expect(input()).toHaveValue('')
  },
)

test('what is refused is taken back alone, and a reaction taken back tells nobody', async () => {
  await openScreen('CommentModal', thread('new', { fromNoti: { content: 'phiếu', link: '', module: 1 } }))
  await send('Một')
  // Hai stays on its way while the deletion of Một is refused, so the two outcomes cross.
  const release = holdNext(commentOperations.addCommentNews)
  await send('Hai')
  expect(screen.getByText('Đang gửi…')).toBeVisible()
  refuseNext(commentOperations.deleteComment, 'Không')
  await remove(0)
  await release()
  await settled()
  refuseNext(commentOperations.actionComment, 'Không')
  await click(screen.getAllByText('Thích')[0])
  expect(said).toEqual(['Xóa bình luận thất bại', 'Cập nhật bình luận thất bại.'])
  // Putting Một back must not restore an older list, which would lose Hai.
  expect(screen.getAllByText(/^(Một|Hai)$/).map(one => one.textContent)).toEqual(['Một', 'Hai'])
  expect(all('1 cảm xúc')).toHaveLength(0)

  await click(screen.getAllByText('Thích')[0])
  await press('Bỏ cảm xúc Thích')
  // The one notice comes from giving the like; neither the refused try nor the taking back adds
  // another.
  expect(notices.all()).toHaveLength(1)
  // Một is the older of the two, hence second in the store.
  expect(comments.all()[1]!.action_count).toBe(0)
})

test('a reaction shows as the service has it, though its answer got lost or an older list came after it', async () => {
  await openScreen('CommentModal', thread('new'))
  await send('Một')
  // The service keeps the reaction and only its answer is lost, so the screen shows 1 in spite of
  // the message.
  loseNext(commentOperations.actionComment)
  await click(screen.getAllByText('Thích')[0])
  expect([said, all('1 cảm xúc').length]).toEqual([[failureTexts.offline], 1])

  const release = holdNext(commentOperations.actionComment)
  await press('Bỏ cảm xúc Thích')
  await pull()
  // The list was read while the taking back was still held, so it brings the reaction back until
  // the answer arrives.
  expect(all('1 cảm xúc')).toHaveLength(1)
  await release()
  expect(all('1 cảm xúc')).toHaveLength(0)
})

test('what the same person has done on another device shows, and is neither overwritten nor undone unseen', async () => {
  await openScreen('CommentModal', thread('new'))
  await send('Một')
  const comment = comments.all()[0]!
  // Set in the store behind the screen's back, as another device would do it.
  comments.change(comment.id, { action_users: [{ ...comment.created_By!, type: 'like' }], action_count: 1 })
  // The service drops a reaction that comes a second time. This press therefore takes the like
  // away, and the screen has to follow to 0 instead of showing 1.
  await click(screen.getAllByText('Thích')[0])
  expect([comment.action_count, all('1 cảm xúc').length]).toEqual([0, 0])

  await click(all('Tùy chọn bình luận')[0])
  await press('Chỉnh sửa bình luận')
  // Changed after the edit was opened, so the input still starts from the older text.
  comments.change(comment.id, { content: '<p>Từ máy tính</p>' })
  await type(field, 'Từ điện thoại')
  await press('Lưu bình luận')
  expect(said).toEqual([failureTexts.quicker])
  expect(screen.getByText('Từ máy tính')).toBeVisible()
  // The first save was held back and showed the other text. Having seen it, the writer may
  // overwrite it with a second press.
  await press('Lưu bình luận')
  expect(comment.content).toContain('Từ điện thoại')
})

test('an edit that was left while it was on its way shows once it is saved, and closes no other edit', async () => {
  await openScreen('CommentModal', thread('new'))
  for (const text of ['Một', 'Hai']) await send(text)
  const edit = async (place: number, text: string) => {
    await click(all('Tùy chọn bình luận')[place])
    await press('Chỉnh sửa bình luận')
    await type(field, text)
  }
  await edit(0, 'Một rưỡi')
  const release = holdNext(commentOperations.updateComment)
  await press('Lưu bình luận')
  // Leaves the edit while its save is held; the answer then arrives during the edit of the other
  // comment.
  await press('HỦY')
  await edit(1, 'Hai rưỡi')
  await release()
  expect(screen.getByText('Một rưỡi')).toBeVisible()
  expect(input()).toHaveValue('Hai rưỡi')
  loseNext(commentOperations.updateComment)
  await press('Lưu bình luận')
  // The input may hold the same words, so a match outside it is needed to prove that the row has
  // changed.
  expect(screen.getAllByText('Hai rưỡi').some(one => one !== input())).toBe(true)
})

test('a moderator deletes: the reply before takes the place, the forum is told, and a deleted parent closes its page', async () => {
  await openScreen('CommentModal', thread('ticket-1', { listRoles: ['admin'], module: 12, threadId: 700 }), {
    as: 'Dũng',
  })
  // The second button belongs to the reply shown under its comment. The reply before it moves up,
  // and the line about further replies goes.
  await remove(1)
  expect(screen.getByText(/Em đã tắt máy số 2/)).toBeVisible()
  expect(screen.queryByText(/Cảm ơn em|phản hồi/)).toBeNull()
  expect(timesAsked(VelmoraIc.updateThreadComment)).toBe(1)
  await click(screen.getAllByText('Trả lời')[0])
  // On the reply page the first button is the parent's, so this closes the page and the thread
  // beneath is checked.
  await remove(0)
  expect(screen.getByText(/Nhớ kiểm tra/)).toBeVisible()
  expect(screen.queryByText(/Máy lạnh kêu to/)).toBeNull()
})

test('the oldest comment stays within reach after a new one has moved the pages', async () => {
  await openScreen('CommentModal', thread('request-1'))
  const old = comments.all().find(({ parentId, isDelete }) => !parentId && !isDelete)!
  // A hundred copies make two full pages of 50.
  for (let n = 0; n < 100; n++) comments.add({ ...old, id: `full-${n}`, token: 'full' })
  await goOn('CommentModal', thread('full'))
  await send('Mới')
  await press('Xem bình luận cũ hơn (50)')
  // The new comment makes 101 and pushes the last of the first page onto the second. That page so
  // brings 49 unseen ones: 1 + 50 + 49 = 100 are shown and 1 is left.
  expect(screen.getByText('Xem bình luận cũ hơn (1)')).toBeVisible()
})

test('a comment that somebody else has deleted goes when its writer wants to delete it', async () => {
  await openScreen('CommentModal', thread('new'))
  await send('Một')
  // Deleted in the store only; the row is still on screen when its writer acts on it.
  comments.change(comments.all()[0]!.id, { isDelete: true })
  await remove(0)
  expect(said).toEqual(['Xóa bình luận thất bại'])
  // A refused deletion mostly means that the comment is gone already, so the row goes in spite of
  // the message.
  expect(screen.getByText('Chưa có bình luận nào')).toBeVisible()
})

test('a reply to a comment that is gone says why, and stays', async () => {
  await openScreen('CommentModal', thread('new'))
  await send('Một')
  await press('Trả lời')
  comments.change(comments.all()[0]!.id, { isDelete: true })
  await send('Hai')
  expect(said).toEqual(['Bình luận không còn nữa.'])
  // The reply stays in the input, so its text isn't lost with the comment it answered.
  expect(input()).toHaveValue('Hai')
  expect(screen.queryByText(/chưa gửi được/)).toBeNull()
})

test('in the full view a deleted comment stays with its replies, and both say who deleted them', async () => {
  await openScreen('CommentModal', thread('new', { filter: 'fullList' }))
  await send('Nhầm')
  const comment = comments.all()[0]!
  // A reply under another name, put in the store and fetched by the pull.
  comments.add({ ...comment, id: 'reply', parentId: comment.id, created_By: { ...comment.created_By!, name: 'Bình' } })
  await pull()
  await remove(0)
  // Deleting the parent marks the reply too, and both name the one who deleted, not the reply's
  // writer.
  expect(screen.getAllByText(/^Nguyễn Thị An đã xóa bình luận này lúc .+\.$/)).toHaveLength(2)
})

test('the own reaction on the item shows before the names of the others, which do not undo a newer choice', async () => {
  await openScreen('SupportInfo', undefined, { as: 'Bình' })
  // Names of colleagues come from this request. Holding it leaves time to take the own reaction
  // back before they arrive.
  const release = holdNext(VelmoraHr.getListByCondition)
  open('GalleryThread')
  await settled()
  await press(/^Bỏ cảm xúc/)
  await release()
  // The names belong to the reactions as first loaded, the own one included; they must not bring
  // it back and make 11.
  expect(all('10 cảm xúc')).toHaveLength(1)
  expect(all(/^Bỏ cảm xúc/)).toHaveLength(0)
})

test('a reaction on the item itself is kept, and listed with the others', async () => {
  await openScreen('GalleryThread', undefined, { as: 'Bình' })
  await press(/^Bỏ cảm xúc/)
  // Opened anew, so that the reactions come from the service and not from what the screen
  // remembered.
  await goOn('GalleryThread', undefined, { as: 'Bình' })
  await press('10 cảm xúc')
  expect(screen.getByText('Tất cả 10')).toBeVisible()
  expect(screen.queryByText('Trần Văn Bình')).toBeNull()
})
