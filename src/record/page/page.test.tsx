import { screen } from '@testing-library/dom'
import { uploadOperations } from '@/services/ic/upload'
import { draw } from '../../../tests/draw'
import { chooseFiles, failNext, openScreen, press, said, settled, type } from '../../../tests/openScreen'
import { toParagraph } from './answer'
import { useFollowers } from './useFollowers'

const button = (name: string) => screen.getByRole('button', { name })

test.each([
  [' \n ', ''],
  [' a <b> & c ', '<p>a &lt;b&gt; &amp; c</p>'],
  ['một\nhai', '<p>một<br>hai</p>'],
])('%j is sent as %j', (text, html) => expect(toParagraph(text)).toBe(html))

test('a failed upload keeps the answer, and the next try sends it with its file', async () => {
  await openScreen('GalleryTicket', undefined)
  await press('Thêm kết quả xử lý')
  await type('Nội dung kết quả', 'Đã thay lốc')
  await press('Thêm ảnh hoặc file đính kèm')
  await press('Đính kèm file')
  await chooseFiles(['Biên bản.pdf'])
  failNext(uploadOperations.getUrlUploadFile)
  await press('Gửi')
  expect(said).toHaveLength(1)
  expect(screen.getByLabelText('Nội dung kết quả')).toHaveValue('Đã thay lốc')
  await press('Gửi')
  expect(screen.queryByLabelText('Nội dung kết quả')).toBeNull()
  expect(screen.getByText('Đã thay lốc')).toBeVisible()
  expect(screen.getByText(/Biên bản/)).toBeVisible()
})

test('a reason of blanks is refused, and "Hủy" forgets what was typed', async () => {
  await openScreen('GalleryTicket', undefined)
  await press('Tuỳ chọn')
  await press('Từ chối xử lý')
  await type('Lý do từ chối', '  ')
  expect(button('Xác nhận')).toHaveAttribute('aria-disabled', 'true')
  expect(screen.getByText(/Còn lại 98 ký tự/)).toBeVisible()
  await press('Hủy')
  await press('Tuỳ chọn')
  await press('Từ chối xử lý')
  expect(screen.getByLabelText('Lý do từ chối')).toHaveValue('')
})

test('a rating needs a star, also after it was cancelled, and a suggestion replaces nothing that was typed', async () => {
  const text = () => screen.getByPlaceholderText(/^Chia sẻ đánh giá/)
  await openScreen('GalleryTicket', undefined)
  await press('Thêm đánh giá ngay')
  await press('5 sao')
  await press('Kết quả tốt! Cảm ơn team')
  await press('Hủy')
  await press('Thêm đánh giá ngay')
  expect(button('Hoàn tất')).toHaveAttribute('aria-disabled', 'true')
  await press('5 sao')
  await press('Rất hài lòng! Cảm ơn đã xử lý nhanh chóng!')
  expect(text()).toHaveValue('Rất hài lòng! Cảm ơn đã xử lý nhanh chóng!')
  await type(/^Chia sẻ đánh giá/, 'Anh thợ rất kỹ')
  for (let time = 0; time < 2; time++) await press('Kết quả tốt! Cảm ơn team')
  expect(text()).toHaveValue('Anh thợ rất kỹ\nKết quả tốt! Cảm ơn team')
  await press('3 sao')
  await press('Hoàn tất')
  expect(screen.getByRole('img', { name: '3 sao' })).toBeVisible()
  expect(screen.getByText(/^Anh thợ rất kỹ/)).toBeVisible()
})

test('a found person who follows already is removed, and the search ends', async () => {
  await openScreen('GalleryTicket', undefined)
  await press('7 người theo dõi')
  await type('Tìm kiếm', 'Quốc Dũng')
  await screen.findByText('Đang theo dõi')
  await press('Đang theo dõi')
  expect(screen.queryByText('Phạm Quốc Dũng')).toBeNull()
  await press('Bắt đầu theo dõi')
  await press('Bỏ theo dõi')
  expect(said).toEqual(['Xóa người theo dõi thành công', 'Theo dõi phiếu thành công', 'Bỏ theo dõi phiếu thành công'])
})

test('overlapping changes of followers all count, a failed one and a second tap do not', async () => {
  const answers: ((isDone: boolean) => void)[] = []
  const send = () => new Promise<boolean>(resolve => answers.push(resolve))
  let list!: ReturnType<typeof useFollowers>
  function Host() {
    list = useFollowers({ followers: [1, 2], add: send, remove: send, onChanged() {} })
    return null
  }
  await draw(<Host />)
  await settled()
  for (const zeniId of [3, 3, 4, 1, 2]) list.toggle({ zeniId, fullName: '' })
  for (const [place, answer] of answers.entries()) answer(place < 3)
  await settled()
  expect(answers).toHaveLength(4)
  expect(list.ids).toEqual([4, 3, 2])
})
