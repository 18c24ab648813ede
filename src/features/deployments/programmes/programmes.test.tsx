import { screen } from '@testing-library/dom'
import { failureTexts } from '@/core/load/result'
import { VelmoraTask } from '@/services/tasks'
import { programmes, tasks } from '../../../../sandbox/tasks/deployments/records'
import { failNext, goOn, loseNext, openScreen, press, pull, said, timesAsked, type } from '../../../../tests/openScreen'
import { overlooked } from '../../../../tests/overlooked'
import { appliedStores, dialled } from './detail/loadProgramme'
import { convertParamFilter, noFilter } from './filter'
import { statusOf } from './programmeStatus'

const day = (days: number) => new Date(Date.now() + days * 86_400_000).toISOString()

test.each([
  ['that waits for its approver', 1, [-1, 14], 'Chờ duyệt'],
  ['that begins next week', 3, [7, 14], 'Chưa diển ra'],
  ['that runs', 3, [-1, 14], 'Đang triển khai'],
  ['that is over', 3, [-14, -1], 'Đã kết thúc'],
] as const)('the status of a programme %s', (_, status, [from, to], text) =>
  expect(statusOf({ status, startDate: day(from), endDate: day(to) }).text).toBe(text),
)

test('the filter "Tất cả" is sent, no filter is not', () => {
  expect(convertParamFilter({ deploymentTaskCountType: 0 })).toBe('&deploymentTaskCountType=0')
  expect(convertParamFilter(noFilter)).toBe('')
})

test('a phone number reaches the dialler without anything else', () => {
  expect(['+84 (0)91.315-3416', 'gọi 0913*21#', 'javascript:alert', undefined].map(dialled)).toEqual([
    '+840913153416',
    '091321',
    '',
    '',
  ])
})

test('stores come with the zone above them, if anybody knows it', () => {
  const unit = (department_Id: number, department_Name: string, department_Path = '') => ({
    id: String(department_Id),
    type: 1,
    department_Id,
    department_Name,
    department_Path,
  })
  const stores = [unit(1, 'A', '200, 21'), unit(2, 'B', '200,210'), unit(3, 'C', '21')]
  expect(appliedStores(['1', 2], stores, [unit(21, 'Nam')])).toEqual([
    { id: 1, name: 'A', zoneName: 'Nam' },
    { id: 2, name: 'B', zoneName: '-' },
  ])
})

test('a programme is issued by its approver, and its work reaches the store', async () => {
  const programme = 'Khai trương dịch vụ giao nhanh'
  await openScreen('DeploymentWork', undefined, { as: 'Bình' })
  expect(screen.queryByText('Dựng góc đóng gói')).toBeNull()

  await goOn('ProgramMe', undefined, { as: 'Hà' })
  await press(programme)
  await press('Từ chối')
  await press('Từ chối')
  expect(timesAsked(VelmoraTask.changeStatusProgramMe)).toBe(0)
  await press('Hủy')
  await press('Ban hành')
  failNext(VelmoraTask.changeStatusProgramMe)
  await press('Ban hành')
  expect(programmes.find(503)!.status).toBe(1)
  await press('Ban hành')
  expect(said).toEqual([
    'Vui lòng nhập lý do từ chối.',
    failureTexts.unsure,
    'Đã ban hành chương trình triển khai thành công.',
  ])
  expect(screen.queryByText('Ban hành')).toBeNull()
  await press('Quay lại')
  expect(screen.queryByText('Chờ duyệt')).toBeNull()

  await goOn('DeploymentWork', undefined, { as: 'Bình' })
  await press('Dựng góc đóng gói')
  expect(screen.getByText('Chi tiết công việc')).toBeVisible()
  expect(screen.getByText(programme)).toBeVisible()
  expect(screen.getByText('Đánh dấu hoàn thành')).toBeVisible()
})

test('a programme is issued only as it was read', async () => {
  const issue = async () => {
    await press('Ban hành')
    await press('Ban hành')
  }
  const read = { name: 'Khai trương', endDate: '2031-06-30T10:00:00Z', departmentIds: [], channels: [] }
  const open = () => openScreen('Detail_Deploy_New', { dataId: 503 }, { as: 'Hà' })
  expect(await overlooked(programmes, 503, read, open, issue)).toEqual([])
})

test('nobody issues what they have not read, and what a colleague has decided waits no longer', async () => {
  await openScreen('ProgramMe', undefined, { as: 'Hà' })
  const programme = programmes.find(503)!
  await press('Khai trương dịch vụ giao nhanh')
  await press('Ban hành')
  programme.description = '<p>Mở thêm tại hai cửa hàng.</p>'
  await press('Ban hành')
  expect([said, programme.status]).toEqual([[failureTexts.quicker], 1])
  expect(screen.getByText('Mở thêm tại hai cửa hàng.')).toBeVisible()
  await press('Quay lại')
  programme.status = 3
  await press('Khai trương dịch vụ giao nhanh')
  await press('Quay lại')
  expect(screen.queryByText('Chờ duyệt')).toBeNull()
})

test('an issue whose answer got lost is seen, here and in the list behind', async () => {
  await openScreen('ProgramMe', undefined, { as: 'Hà' })
  await press('Khai trương dịch vụ giao nhanh')
  await press('Ban hành')
  loseNext(VelmoraTask.changeStatusProgramMe)
  await press('Ban hành')
  expect(said).toEqual([failureTexts.unsure])
  expect(screen.queryByText('Ban hành')).toBeNull()
  await press('Quay lại')
  expect(screen.queryByText('Chờ duyệt')).toBeNull()
})

test('whoever made a refused programme reads why', async () => {
  await openScreen('ProgramMe', undefined, { as: 'Hà' })
  await press('Khai trương dịch vụ giao nhanh')
  await press('Từ chối')
  await type('Lý do từ chối', 'Chưa có kinh phí')
  await press('Từ chối')
  expect(said).toEqual(['Đã từ chối chương trình triển khai thành công.'])
  await goOn('Detail_Deploy_New', { dataId: 503 }, { as: 'Kiệt' })
  await press('Xem Chi Tiết')
  expect(screen.getByText('Chưa có kinh phí')).toBeVisible()
})

test('a search looks past the filter and the tabs, until "Hủy"', async () => {
  await openScreen('Deployment', undefined, { as: 'Bình' })
  await press('Bộ lọc')
  await press('Công việc triển khai')
  await press('Không có công việc')
  await press('Áp dụng')
  expect(screen.getByText('Quy định mới về đổi trả hàng')).toBeVisible()
  expect(screen.queryByText('Kiểm kê cuối quý')).toBeNull()
  await press('Tìm kiếm')
  expect(screen.getByText('Đang diễn ra')).toBeVisible()
  await type('Tìm kiếm', 'kiem ke')
  expect(await screen.findByText('Kiểm kê cuối quý')).toBeVisible()
  expect(screen.queryByText('Đang diễn ra')).toBeNull()
  await press('Hủy')
  expect(screen.queryByText('Kiểm kê cuối quý')).toBeNull()
  expect(screen.getByLabelText('Bộ lọc (1)')).toBeVisible()
})

test('a work whose result waits for approval stands among those that are done', async () => {
  await openScreen('DeploymentWork', undefined, { as: 'Bình' })
  // A colleague of the store sends it, and opening it tells the list.
  tasks.find(50103211)!.status = 100
  await press(/^Sắp xếp quầy/)
  await press('Quay lại')
  expect(screen.queryByText(/^Sắp xếp quầy/)).toBeNull()
  await press(/^Đã thực hiện/)
  expect(screen.getByText(/^Sắp xếp quầy/)).toBeVisible()
})

test('a search for own works ends with its cross, or with its last letter', async () => {
  const field = 'Nhập tên công việc để tìm kiếm'
  await openScreen('DeploymentWork', undefined, { as: 'Bình' })
  await type(field, 'quà{Enter}')
  expect(screen.queryByText('Mở bán bộ sưu tập mới')).toBeNull()
  await type(field, '{Enter}')
  expect(screen.getAllByRole('tab')).toHaveLength(3)
  await type(field, 'quà{Enter}')
  await press('Xoá')
  expect(screen.getAllByRole('tab')).toHaveLength(3)
})

test('a programme runs no script, calls its creator, and is confirmed for good', async () => {
  const dial = jest.spyOn(window, 'open').mockImplementation(() => null)
  await openScreen('Detail_Deploy_New', { dataId: 502 }, { as: 'Bình' })
  const programme = programmes.find(502)!
  programme.description = '<p>Đếm từng kệ</p><script>alert(1)</script><img src="x" onerror="alert(1)">'
  const phone = '0908 123 456 (gọi giờ hành chính)'
  programme.creator = { ...programme.creator!, phone }
  await pull()
  expect(screen.getByText('Đếm từng kệ')).toBeVisible()
  expect(document.body.innerHTML).not.toMatch(/alert\(1\)/)
  await press('Hỗ trợ')
  await press(phone)
  expect(dial.mock.calls.map(([address]) => address)).toEqual(['tel:0908123456'])
  await press('Đóng')
  await press('Xác nhận đã hiểu rõ')
  programme.description = '<p>Đếm từng kho</p>'
  await press('Đồng ý')
  expect(said).toEqual([failureTexts.quicker])
  expect(screen.getByText('Đếm từng kho')).toBeVisible()
  await press('Xác nhận đã hiểu rõ')
  // One more store changes nothing for the others.
  programme.departmentIds = [...programme.departmentIds!, 221]
  await press('Đồng ý')
  expect(screen.getByText('Bạn đã xác nhận hiểu rõ chương trình.')).toBeVisible()
})
