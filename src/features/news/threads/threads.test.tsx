import { screen, within } from '@testing-library/dom'
import { failureTexts } from '@/core/load/result'
import { navigation, open } from '@/navigation/navigate'
import { VelmoraIc } from '@/services/ic'
import { setMood } from '../../../../sandbox'
import { threads } from '../../../../sandbox/ic/forum/records'
import {
  choosePhotos,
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
} from '../../../../tests/openScreen'
import { sent } from '../../../../tests/requests'

const route = () => navigation.getCurrentRoute()?.name
async function openThread(id: number, as: string, changeData?: () => void) {
  await openScreen('CreateThreadSocial', undefined, { as })
  open('DetailDiscuss', { dataItem: { id }, changeData })
  await settled()
}
const card = (name: string) => within(screen.getByLabelText(name))

/** What the editor's frame would tell. */
async function write(html: string) {
  const source = screen.getByTitle<HTMLIFrameElement>('Nội dung').contentWindow
  window.dispatchEvent(new MessageEvent('message', { source, data: JSON.stringify({ html }) }))
  await settled()
}

async function fillThread(title: string) {
  await type('Tiêu đề', title)
  await write('<p>Mời cả nhóm góp ý.</p>')
  await press('Chọn hình ảnh đại diện')
  await choosePhotos(['quay.png'])
}

async function fillQuestion(name: string, first: string, second: string) {
  await type('Câu hỏi', name)
  await type('Lựa chọn 1', first)
  await type('Lựa chọn 2', second)
}

const ownPoints = () => Number(/Bạn có ([\d.]+)/.exec(screen.queryByText(/^Bạn có/)?.textContent ?? '')?.[1] ?? 0)

test('An writes a thread with a picture, a poll and questions; Bình votes, answers, comments and rises', async () => {
  await openScreen('Discuss', { type: 'Rating' }, { as: 'Bình' })
  const before = ownPoints()

  await goOn('CreateThreadSocial', undefined, { as: 'An' })
  await press('Góc bán hàng')
  await fillThread('Quầy Tết')
  await press('Thêm bình chọn')
  await fillQuestion('Màu nào?', 'Đỏ', 'đỏ ')
  await press('Xong')
  expect(screen.getByText('Các lựa chọn không được trùng nhau.')).toBeVisible()
  await type('Lựa chọn 2', 'Vàng')
  await press('Xong')
  await press('Thêm bộ câu hỏi')
  await type('Tên bộ câu hỏi', 'Đố vui')
  await fillQuestion('Tết mấy ngày?', 'Ba', 'Mười')
  await press('Lựa chọn 1 là đáp án đúng')
  await press('Xong')
  await press('Lưu')
  expect(said).toContain('Tạo chủ đề thành công')
  const { id, banner } = threads.all().find(({ name }) => name === 'Quầy Tết')!
  expect(banner).toMatch(/^http/)

  await goOn('DetailDiscuss', { dataItem: { id } }, { as: 'Bình' })
  await press('Vàng')
  await press('Mười')
  await press('Gửi câu trả lời')
  expect(screen.getByLabelText('Ba, 0%, đáp án đúng')).toBeVisible()
  expect(screen.queryByText('Trả lời lại')).toBeNull()
  await type('Viết bình luận...', 'Đẹp')
  await press('Gửi bình luận')
  expect(screen.getByText('1 bình luận')).toBeVisible()
  expect(timesAsked(VelmoraIc.updateThreadComment)).toBe(1)
  await press('Vàng, 100%, bạn đã chọn')
  expect(screen.getByText('100% · 1 người trả lời')).toBeVisible()
  expect(screen.getByText(/Bình$/)).toBeVisible()
  await press('Quay lại')
  await press('Mười, 100%, bạn đã chọn')
  expect(screen.getByText('Đáp án sai')).toBeVisible()

  await goOn('Discuss', { type: 'Rating' }, { as: 'Bình' })
  expect(ownPoints()).toBeCloseTo(before + 2)
}, 60_000)

test('a failed vote keeps the choice, and so does choosing again; one whose answer got lost shows', async () => {
  await openThread(700, 'An')
  const poll = () => card('Bạn thích những hoạt động nào?')
  const marked = () => poll().getAllByRole('checkbox', { checked: true })
  await press('Đi chợ đêm')
  await press('Lặn ngắm san hô')
  failNext(VelmoraIc.votePollNew)
  await press('Bình chọn')
  expect(said).toEqual([failureTexts.unsure])
  loseNext(VelmoraIc.votePollNew)
  await press('Bình chọn')
  expect(poll().getAllByLabelText(/bạn đã chọn/)).toHaveLength(2)
  await press('Chọn lại')
  expect(marked().map(row => row.textContent)).toEqual(['Lặn ngắm san hô', 'Đi chợ đêm'])
  expect(card('Bạn thấy chuyến đi năm ngoái thế nào?').queryByRole('button')).toBeNull()
})

test('changed answers begin with the earlier ones', async () => {
  await openThread(700, 'An')
  for (const name of ['Một người', 'Suất ăn chay', 'Nôi cho em bé', 'Gửi câu trả lời']) await press(name)
  await goOn('DetailDiscuss', { dataItem: { id: 700 } }, { as: 'An' })
  for (const name of ['Trả lời lại', 'Hai người', 'Suất ăn chay', 'Gửi câu trả lời']) await press(name)
  const mine = card('Thông tin đặt vé và phòng').getAllByLabelText(/bạn đã chọn/)
  expect(mine.map(row => row.getAttribute('aria-label')?.split(',')[0])).toEqual(['Hai người', 'Nôi cho em bé'])
})

test('a failed upload or save keeps the form', async () => {
  await openScreen('CreateThread', { data: { id: 1101 } }, { as: 'An' })
  await fillThread('Quầy')
  setMood('server error', 'ic/upload/postImage')
  const saveInVain = async (reason: string | RegExp) => {
    await press('Lưu')
    expect(screen.getByText(reason)).toBeVisible()
    await press('Xác nhận')
  }
  await saveInVain(/^Tạo chủ đề thât bại/)
  expect(timesAsked(VelmoraIc.CreateThread)).toBe(0)
  setMood('usual', 'ic/upload/postImage')
  refuseNext(VelmoraIc.CreateThread, 'Chỉ quản trị viên mới có thể tạo chủ đề mới')
  await saveInVain(/^Tạo chủ đề thât bại.*Chỉ quản trị viên/)
  failNext(VelmoraIc.CreateThread)
  await saveInVain(failureTexts.unsure)
  await press('Lưu')
  expect(threads.all().filter(({ name, banner }) => name === 'Quầy' && banner)).toHaveLength(1)
  expect(sent.filter(({ request }) => request.url.includes('postImage'))).toHaveLength(2)
})

test('without connection the lists beneath cover no warning that a topic may have been created', async () => {
  await openScreen('Discuss', { type: 'TopicTab' }, { as: 'An' })
  open('DetailGroups', { data: { id: 1101 } })
  await settled()
  await press('Thêm chủ đề mới')
  await fillThread('Quầy')
  for (const place of ['ic/thread', 'ic/group']) setMood('connection lost', place)
  await press('Lưu')
  expect(screen.getByText(failureTexts.unsure)).toBeVisible()
})

test('the author edits and deletes, and the list hears of both', async () => {
  const changeData = jest.fn()
  await openThread(701, 'An', changeData)
  const { banner } = threads.find(701)!
  await press('Tuỳ chọn chủ đề')
  await press('Chỉnh sửa chủ đề')
  await type('Tiêu đề', 'Mặt tiền')
  loseNext(VelmoraIc.EditThread)
  for (const name of ['Lưu', 'Xác nhận', 'Đóng', 'Xác nhận']) await press(name)
  expect(screen.getByText('Mặt tiền')).toBeVisible()
  expect(changeData).toHaveBeenLastCalledWith(expect.objectContaining({ name: 'Mặt tiền', banner }), 'edit')

  failNext(VelmoraIc.DeleteThread)
  for (const name of ['Tuỳ chọn chủ đề', 'Xóa chủ đề', 'Xóa']) await press(name)
  expect(screen.getByText(failureTexts.unsure)).toBeVisible()
  await press('Đồng ý')
  await press('Xóa')
  expect(changeData).toHaveBeenLastCalledWith(expect.objectContaining({ id: 701 }), 'delete')
  expect(route()).not.toBe('DetailDiscuss')
})

test('a topic that was deleted in the forum is gone from the home', async () => {
  await openScreen('TabStack', undefined, { as: 'Hà' })
  const { name } = threads.find(700)!
  expect(screen.getAllByText(name).length).toBeGreaterThan(0)
  open('DetailDiscuss', { dataItem: { id: 700 } as never })
  await settled()
  for (const step of ['Tuỳ chọn chủ đề', 'Xóa chủ đề', 'Xóa']) await press(step)
  expect(screen.queryByText(name)).toBeNull()
})

test('an edit leaves what somebody else has changed meanwhile', async () => {
  await openThread(701, 'An')
  const edit = async (theirs: object) => {
    await press('Tuỳ chọn chủ đề')
    await press('Chỉnh sửa chủ đề')
    threads.change(701, theirs)
    await type('Tiêu đề', 'Tên của An')
    await press('Lưu')
  }
  const theirs = {
    content: '<p>Bản mới</p>',
    attachments: [{ name: 'Bản vẽ.pdf', url: 'https://x.example/1', size: 9 }],
  }
  await edit(theirs)
  expect(threads.find(701)).toMatchObject({ name: 'Tên của An', ...theirs })
  await edit({ name: 'Tên của quản trị viên' })
  expect(screen.getByText(failureTexts.quicker)).toBeVisible()
  await press('Xác nhận')
  expect(threads.find(701)).toMatchObject({ name: 'Tên của quản trị viên' })
  await press('Lưu')
  expect(threads.find(701)).toMatchObject({ name: 'Tên của An' })
})

test('a reader has the bell but no options, and a refused thread closes', async () => {
  await openThread(700, 'Bình')
  expect(screen.queryByLabelText('Tuỳ chọn chủ đề')).toBeNull()
  refuseNext(VelmoraIc.changeNotifyStatusThread, 'Không được')
  await press('Bật thông báo')
  await press('Bật thông báo')
  expect(said).toEqual(['Không được', 'Bật thông báo khi có bình luận mới thành công.'])
  expect(screen.getByLabelText('Tắt thông báo')).toBeVisible()

  await openThread(threads.all().find(({ groupId }) => groupId === 1114)!.id, 'An')
  expect(said.at(-1)).toMatch(/không có quyền/)
  expect(route()).not.toBe('DetailDiscuss')
})
