import { internalRequests } from '../../sandbox/tasks/internalRequestSeeds'
import { settled } from '../application'
import { buttons, nameOf, send, views } from './display'
import { fromSystem, openScreen, press, tap } from './phone'

const pressStarting = (words: string) => tap(buttons().findLast(view => nameOf(view).startsWith(words))!)

async function type(label: string, text: string) {
  const field = views().findLast(({ name, props }) => name.includes('TextInput') && props.accessibilityLabel === label)!
  send(field, 'topChange', { text, eventCount: 1 })
  await settled()
}

// A crawl doesn't come this deep: sheets over a sheet, some of them only after typing.
test('a request is accepted and completed through the sheets of its handling form', async () => {
  const complaints = jest.spyOn(console, 'error')
  await openScreen('DetailTicketInternal', { data: { id: '1601' } }, { as: 'Hà' })
  await press('Tiếp nhận')
  await press('Có xử lý')
  await pressStarting('Gán bộ phận xử lý')
  await press('Phòng Nhân sự')
  await pressStarting('Người xử lý')
  await pressStarting('Lê Thu Hà')

  await press('Chỉ ghi nhận, không xử lý')
  await type('Nội dung phản hồi', 'Đã ghi nhận')
  await press('Thêm ảnh hoặc file đính kèm')
  // Only the sheet in front closes.
  await fromSystem('hardwareBackPress')
  await press('Hoàn tất')
  await press('Nhận xét khác')
  await type('Nhận xét của bạn', 'Rất thiết thực')
  await press('Hoàn tất phiếu')
  expect(internalRequests.find('1601')).toMatchObject({ status: 6, assessContent: { content: 'Rất thiết thực' } })
  expect(complaints).not.toHaveBeenCalled()
})
