import { screen } from '@testing-library/dom'
import { VelmoraIc } from '@/services/ic'
import { VelmoraTask } from '@/services/tasks'
import { leaves } from '../sandbox/hr/leave/records'
import {
  chooseFiles,
  choosePhotos,
  failNext,
  holdNext,
  openScreen,
  press,
  pull,
  refuseNext,
  timesAsked,
} from './openScreen'
import { overlooked } from './overlooked'
import { sent } from './requests'

test('chosen files and photos reach the service with their bytes', async () => {
  await openScreen('GalleryMedia' as never, undefined as never)
  const add = async (way: string) => {
    screen.getAllByLabelText(/^Thêm/).at(-1)!.click()
    await press(way)
  }
  await press('Xóa không có đuôi')
  await add('Chọn file')
  await chooseFiles([new File(['nội dung đơn'], 'Đơn.pdf')])
  await add('Chọn từ thư viện')
  await choosePhotos([new File(['điểm ảnh'], 'quay.jpg')])
  await press('Gửi')
  expect(sent.map(({ body }) => body)).toEqual(
    expect.arrayContaining(['nội dung đơn', expect.stringContaining('điểm ảnh')]),
  )
})

test('one operation waits, fails and is refused, each for one request', async () => {
  const list = VelmoraIc.getListNotiCenter
  await openScreen('Notification', undefined, { before: () => failNext(list) })
  expect(screen.getByText('Chưa tải được dữ liệu')).toBeVisible()
  refuseNext(list, 'Đang bảo trì')
  await press('Thử lại')
  expect(screen.getByText('Đang bảo trì')).toBeVisible()
  const arrive = holdNext(list)
  await press('Thử lại')
  expect(timesAsked(VelmoraIc.updateCountNotiCenter)).toBe(0)
  await arrive()
  expect(timesAsked(VelmoraIc.updateCountNotiCenter)).toBe(1)
  await pull()
  expect(timesAsked(VelmoraIc.updateCountNotiCenter)).toBe(2)

  refuseNext(VelmoraTask.getTaskById, 'Đã xóa')
  await expect(VelmoraTask.getTaskById('1')).rejects.toThrow('Đã xóa')
})

test('a change that a colleague makes before a decision is told, or overlooked', async () => {
  const open = () => openScreen('ApprovedLeaveDetail', { item: { id: 11 } }, { as: 'Bình' })
  const decide = async () => {
    await press('Duyệt')
    await press('Xác nhận')
  }
  const changes = { from: '2031-03-13T08:00:00+07:00', departmentId: 1 }
  // Nobody reads a department's id.
  expect(await overlooked(leaves, 11, changes, open, decide)).toEqual(['departmentId'])
})
