import { fireEvent, screen } from '@testing-library/dom'
import userEvent from '@testing-library/user-event'
import { serviceOrigin } from '@/core/hosts'
import { failureTexts } from '@/core/load/result'
import { goBack, navigation, open } from '@/navigation/navigate'
import { commentOperations } from '@/services/comment'
import { comments } from '../../../sandbox/comment'
import { people, personBy } from '../../../sandbox/company'
import { notices } from '../../../sandbox/ic/notification'
import { setMood } from '../../../sandbox/moods'
import {
  choosePhotos,
  failNext,
  goOn,
  holdNext,
  isInSight,
  loseNext,
  openScreen,
  press,
  refuseNext,
  said,
  settled,
  timesAsked,
  type,
} from '../../../tests/openScreen'
import { personNamed } from '../../../tests/people'
import { profileIn } from './links'
import { samples } from './samples'

const user = userEvent.setup({ delay: null })
const upload = 'ic/upload/postImage'
const field = 'Viết bình luận...'
const replyField = 'Viết phản hồi...'
const told = () =>
  notices
    .all()
    .toReversed()
    .map(({ sendToUser = [], content }) => `${sendToUser.map(id => personBy(id)?.fullName)}: ${content}`)
const shown = (text: string | RegExp) => screen.queryAllByText(text)
const times = () => shown(/ trước$/).filter(one => /^\d|^vài/.test(one.textContent!))
async function pressLast(name: string) {
  await user.click([...shown(name), ...screen.queryAllByLabelText(name).filter(isInSight)].at(-1)!)
  await settled()
}

test.each([
  ['https://hr.anphu.example/colleague/profile/102', '102'],
  ['about:///%5C%22https://hr.anphu.example/colleague/profile/102%5C%22', '102'],
  ['https://hr.anphu.example/colleague/profile/102"', '102'],
  ['https://hr.anphu.example/me/leaves/102', undefined],
])('the colleague of %s', (link, zeniId) => expect(profileIn(link)).toBe(zeniId))

test('An mentions Bình, who follows the notice, replies and reacts; she edits and keeps her picture', async () => {
  await openScreen('GalleryComments', undefined, { as: 'An' })
  await type(field, 'Kệ <mới> nhờ @van binh')
  await pressLast('Trần Văn Bình')
  await press('Chọn ảnh')
  await choosePhotos(['ke.jpg'])
  await press('Gửi')
  expect(screen.getByLabelText(field)).toHaveValue('')
  const written = comments.all()[0]!
  expect(written.content).toMatch(/^<div><p><span>Kệ &lt;mới&gt; nhờ <a data-id="200000000102".*>Trần Văn Bình<\/a>/)
  expect(written.attachments).toHaveLength(1)
  // Some clients store no name.
  const attachments = [{ ...written.attachments![0]!, name: '' }]
  comments.change(written.id, { attachments })

  await goOn('TabStack', { screen: 'NotificationTab' }, { as: 'Bình' })
  await press(/đã nhắc đến bạn trong 1 bình luận/)
  await pressLast('Trả lời')
  await type(replyField, 'Anh xem rồi')
  await press('Gửi')
  await user.click(shown('Thích')[0]!)
  await settled()
  goBack()
  await settled()
  expect(screen.getByText('Anh xem rồi')).toBeVisible()
  expect(written.action_users).toMatchObject([{ type: 'like' }])
  // The list knows of his reaction, so this takes it back, and nobody is told.
  await user.click(shown('Thích').at(-2)!)
  await settled()
  expect(written.action_users).toEqual([])
  expect(told()).toEqual([
    'Trần Văn Bình: đã nhắc đến bạn trong 1 bình luận',
    'Lê Thu Hà: đã bình luận trong phiếu khai trương KT-12',
    'Nguyễn Thị An: đã trả lời bình luận của bạn tại phiếu khai trương KT-12',
    'Nguyễn Thị An: đã bày tỏ cảm xúc đến bình luận của bạn tại phiếu khai trương KT-12',
  ])

  await goOn('GalleryComments', undefined, { as: 'An' })
  await pressLast('Tùy chọn bình luận')
  await press('Chỉnh sửa bình luận')
  await user.type(screen.getByLabelText('Nội dung bình luận'), 'xem giúp')
  await user.keyboard('{Escape}')
  await settled()
  await press('Hủy')
  await press('Lưu')
  expect(written.content).toMatch(/Trần Văn Bình<\/a> xem giúp/)
  expect(written.attachments).toEqual(attachments)
  expect(screen.getByText(/xem giúp$/)).toBeVisible()
})

test.each([
  ['its upload', /^Chưa gửi được bình luận/, () => setMood('server error', upload)],
  ['the answer to its write', /^Mất kết nối khi đang gửi/, () => failNext(commentOperations.addCommentNews)],
])('a comment stays in the input with its picture when %s fails', async (_, reason, breakIt) => {
  await openScreen('GalleryComments', { token: 'new' })
  await type(field, 'Ảnh đây ạ')
  await press('Chọn ảnh')
  await choosePhotos(['ke.jpg'])
  breakIt()
  await press('Gửi')
  expect(said).toEqual([expect.stringMatching(reason)])
  expect(screen.getByText('Chưa có bình luận nào')).toBeVisible()
  expect(told()).toEqual([])
  setMood('usual', upload)
  await press('Gửi')
  expect(comments.all().filter(({ token }) => token === 'new')).toMatchObject([
    { content: '<div><p><span>Ảnh đây ạ</span></p></div>', attachments: [{}] },
  ])
})

test('pages read from old to new, each comment once, also after a new one has moved them', async () => {
  await openScreen('GalleryComments', {})
  await type(field, 'Mới tinh')
  await press('Gửi')
  await press('Xem các bình luận trước')
  await press('Xem các bình luận trước')
  expect(shown('Xem các bình luận trước')).toEqual([])
  // Twenty-one comments, the new one, and the replies under two.
  expect(times()).toHaveLength(24)
  const texts = shown(/^(Cửa hàng mình đã|Sáng mai|Mới tinh)/).map(one => one.textContent!.slice(0, 3))
  expect(texts).toEqual(['Cửa', 'Cửa', 'Cửa', 'Sán', 'Mới'])

  await press(/^Bộ lọc:/)
  await press('Tất cả bình luận')
  expect(screen.getByText(/Võ Minh Khang đã xóa bình luận này/)).toBeVisible()
  await press(/^Sắp xếp bình luận:/)
  await press('Cũ nhất')
  expect(shown(/^Sáng mai/)).toEqual([])
})

test('a deleted reply gives its place in the list to the one before', async () => {
  await openScreen('GalleryComments', {})
  await press('Xem thêm 1 phản hồi khác')
  await pressLast('Tùy chọn bình luận')
  await press('Xóa bình luận')
  await press('Xóa')
  goBack()
  await settled()
  expect(screen.getByText(/em kê bảng giá cao thêm/)).toBeVisible()
  expect(shown(/^Dạ, em chỉnh ngay|^Xem thêm 1 phản hồi/)).toEqual([])
})

test('the seven reactions open from the keyboard', async () => {
  await openScreen('GalleryComments', { token: 'request-1' })
  shown('Thích').at(-1)!.parentElement!.focus()
  await user.keyboard('{ArrowUp}')
  await user.tab()
  await user.tab()
  await user.keyboard('{Enter}')
  await settled()
  expect(screen.getByText('Yêu thích')).toBeVisible()
})

test("with a workflow's link handler, the comment's links go to it and those of replies lead to forms alone", async () => {
  const tavroLink = jest.fn()
  const form = `${serviceOrigin('bpm')}/forms/detail/SA-12`
  const { data } = samples.ReplyComment!.params
  const reply = () => comments.all().findLast(({ parentId }) => parentId === data.id)!
  await openScreen('GalleryComments', {})
  reply().content = `<p><a href="${form}">Phiếu mua</a> <a href="${serviceOrigin('hr')}/x">Trang khác</a></p>`
  await goOn('ReplyComment', { data: { ...data, content: `<a href="${form}">Phiếu gốc</a>` }, tavroLink })
  await press('Phiếu gốc')
  expect(tavroLink).toHaveBeenCalledWith(form, navigation)
  const hasLeft = () => said.length > 0 || navigation.getCurrentRoute()?.name !== 'ReplyComment'
  await press('Trang khác')
  expect(hasLeft()).toBe(false)
  await press('Phiếu mua')
  expect(hasLeft()).toBe(true)
})

test('a reaction that failed is not shown, and a lost connection is called by its name', async () => {
  await openScreen('GalleryComments', { token: 'request-1' })
  const { color } = getComputedStyle(shown('Thích').at(-1)!)
  failNext(commentOperations.actionComment)
  await pressLast('Thích')
  expect(screen.getByText(failureTexts.offline)).toBeVisible()
  await press('Đồng ý')
  refuseNext(commentOperations.actionComment, 'Không được')
  await pressLast('Thích')
  expect(screen.getByText('Lỗi !!')).toBeVisible()
  await press('Đồng ý')
  expect(shown('Thích').at(-1)).toHaveStyle({ color })
  expect(told()).toEqual([])
})

test('whoever answers one reply and then another mentions only the second author', async () => {
  const { data } = samples.ReplyComment!.params
  await openScreen('ReplyComment', { data }, { as: 'Dũng' })
  const last = comments.all().findLast(({ parentId }) => parentId === data.id)!
  for (const answer of shown('Trả lời').slice(-2)) {
    await user.click(answer)
    await settled()
  }
  expect(screen.getByLabelText(replyField)).toHaveValue(`@${last.created_By!.name} `)
})

test('a text that was changed on another device is not overwritten unseen', async () => {
  await openScreen('GalleryComments', { token: 'new' })
  await type(field, 'Một')
  await press('Gửi')
  await press('Tùy chọn bình luận')
  await press('Chỉnh sửa bình luận')
  const [comment] = comments.all()
  comments.change(comment!.id, { content: '<p>Từ máy tính</p>' })
  await type('Nội dung bình luận', 'Từ điện thoại')
  await press('Lưu')
  expect(said).toEqual([failureTexts.quicker])
  await press('Lưu')
  expect(comment!.content).toContain('Từ điện thoại')
})

test('a comment whose answer got lost is there once; whoever writes the same words again means it', async () => {
  const count = () => comments.all().filter(({ content }) => content.includes('+1')).length
  await openScreen('GalleryComments', { token: 'new' })
  await type(field, '+1')
  await press('Gửi')
  await type(field, '+1')
  await press('Gửi')
  expect([count(), timesAsked(commentOperations.readThread)]).toEqual([2, 1])

  await type(field, '+1')
  loseNext(commentOperations.addCommentNews)
  await press('Gửi')
  await press('Gửi')
  expect(count()).toBe(3)
  await type(field, '+1')
  loseNext(commentOperations.addCommentNews)
  await press('Gửi')
  await type(field, '+1')
  await press('Gửi')
  expect(count()).toBe(5)

  await type(field, '+1')
  loseNext(commentOperations.addCommentNews)
  await press('Gửi')
  fireEvent.change(screen.getByPlaceholderText(field), { target: { value: '+1 ạ' } })
  await press('Gửi')
  await type(field, '+1')
  await press('Gửi')
  expect(count()).toBe(8)
})

test('a picture whose answer got lost is there once; another one of the same name is no second try', async () => {
  await openScreen('GalleryComments', { token: 'new' })
  for (const _ of [1, 2]) {
    await press('Chọn ảnh')
    await choosePhotos(['image.jpg'])
    loseNext(commentOperations.addCommentNews)
    await press('Gửi')
  }
  await press('Gửi')
  expect(comments.all().filter(({ token }) => token === 'new')).toHaveLength(2)
})

test('a reply whose answer got lost counts once in the thread beneath', async () => {
  await openScreen('GalleryComments', { token: 'new' })
  await type(field, 'Mai họp nhé')
  await press('Gửi')
  await press('Trả lời')
  await type(replyField, 'Vâng')
  loseNext(commentOperations.addNewReplyComment)
  await press('Gửi')
  await press('Gửi')
  await press('Quay lại')
  expect(shown(/^Vâng|^Xem thêm/).map(({ textContent }) => textContent)).toEqual(['Vâng'])
})

test('a reply to a comment that is gone says why, and stays', async () => {
  const { data } = samples.ReplyComment!.params
  await openScreen('ReplyComment', { data })
  comments.change(data.id, { isDelete: true })
  await type(replyField, 'Đã rõ')
  await press('Gửi')
  expect(said).toEqual(['Bình luận không còn nữa.'])
  expect(screen.getByLabelText(replyField)).toHaveValue('Đã rõ')
})

test('a comment that its writer has deleted meanwhile goes from the list when somebody reacts to it', async () => {
  await openScreen('GalleryComments', { token: 'request-1' })
  expect(shown('Chưa có bình luận nào')).toEqual([])
  await type(field, 'Vừa viết')
  await press('Gửi')
  for (const { id } of comments.all().filter(({ token }) => token === 'request-1')) {
    comments.change(id, { isDelete: true })
  }
  await pressLast('Thích')
  await press('Đồng ý')
  expect(screen.getByText('Chưa có bình luận nào')).toBeVisible()
})

test('after a mention in the middle, the writer goes on there', async () => {
  await openScreen('GalleryComments', { token: 'new' })
  await type(field, 'Chào em')
  const input = screen.getByLabelText(field)
  await user.type(input, ' @van binh', { initialSelectionStart: 4, initialSelectionEnd: 4 })
  await settled()
  await pressLast('Trần Văn Bình')
  await user.keyboard('và ')
  expect(input).toHaveValue('Chào @Trần Văn Bình và em')
})

test('an address that was pasted as text leads there', async () => {
  const form = `${serviceOrigin('bpm')}/forms/detail/event-parallel`
  await openScreen('GalleryComments', { token: 'new' })
  await type(field, `Xem ${form}. Cảm ơn`)
  await press('Gửi')
  await press(form)
  expect(navigation.getCurrentRoute()).toMatchObject({ name: 'FormDetailScreen', params: { id: 'event-parallel' } })
})

test('nobody without an account is offered for a mention', async () => {
  await openScreen('GalleryComments', { token: 'new' })
  people.change(personNamed('Bình').id, { zeniId: undefined })
  await type(field, '@van binh')
  expect(screen.getByText('Không tìm thấy nhân viên')).toBeVisible()
})

test('a closed item takes neither comments nor replies; a folded input keeps its text', async () => {
  await openScreen('GalleryComments', { noEditable: true })
  expect([...shown('Trả lời'), ...screen.queryAllByLabelText(field)]).toEqual([])
  open('GalleryComments', { isFolded: true })
  await settled()
  await press('Viết bình luận')
  await type(field, 'Đang viết dở')
  await press('Ẩn viết bình luận')
  goBack()
  await settled()
  expect(screen.getByText('Bình luận đang viết sẽ không được lưu.')).toBeVisible()
  await press('Hủy')
  await press('Viết bình luận')
  expect(screen.getByLabelText(field)).toHaveValue('Đang viết dở')

  const arrive = holdNext(commentOperations.addCommentNews)
  await press('Gửi')
  await press('Ẩn viết bình luận')
  await press('Viết bình luận')
  await user.type(screen.getByLabelText(field), ', còn nữa')
  await arrive()
  expect(screen.getByLabelText(field)).toHaveValue(', còn nữa')
  await press('Gửi')
  expect([...shown('Ẩn viết bình luận'), ...screen.queryAllByLabelText(field)]).toEqual([])
})
