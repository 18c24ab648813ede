import { screen } from '@testing-library/dom'
import { VelmoraTavro } from '@/services/tavro'
import { failNext, goOn, openScreen, press, pull, type } from '../../../../tests/openScreen'
import { samples } from './samples'

const page = () => document.body.textContent

test('flows and drafts are within reach without the usage record', async () => {
  await openScreen('FlowListScreen', undefined, { as: 'Dũng' })
  expect(screen.queryByText('Nháp')).toBeNull()

  failNext(VelmoraTavro.getFlowSequence)
  await goOn('FlowListScreen', undefined, { as: 'An' })
  expect(screen.getByText('Thanh toán chi phí')).toBeVisible()
  await press('Nháp')
  expect(screen.getAllByText(/^Đã lưu nháp \d+ \S+ trước$/)).toHaveLength(2)
  await press('Thường dùng')
  await press('Thử lại')
  expect(screen.getByText('Đề nghị mua sắm')).toBeVisible()
})

test('a flow is found by name or group, and is remembered', async () => {
  await openScreen('FlowSearchingScreen', undefined)
  expect(screen.queryByText(/^Tuyển dụng \(/)).toBeNull()
  await press('Tài chính (2)')
  expect(screen.getByText('Thanh toán chi phí')).toBeVisible()
  await press('Quay lại')
  await press('Tất cả nhóm và đơn vị')
  await type('Tìm nhóm hoặc đơn vị', 'tuyen dung')
  expect(screen.getByText(/^Tuyển dụng \(/)).toBeVisible()
  await press('Quay lại')

  await type('Tìm kiếm theo tên quy trình', 'không có')
  expect(screen.getByText('Không tìm thấy quy trình')).toBeVisible()
  await type('Tìm kiếm theo tên quy trình', ' mua sam')
  await press('Đề nghị mua sắm')
  await press('Quy trình xử lý')
  expect(page()).toMatch(/Nhân viên tạo phiếuVòng có thiết lập kiểm tra ngân sách.*Duyệt chi.*Khang, .*Dũng/)
  await press('Quay lại')
  await press('Xoá')
  await pull()
  expect(page()).toContain('Tìm kiếm gần đâyĐề nghị mua sắm')
})

test('rounds side by side unfold, and a connection names whom it is for', async () => {
  await openScreen('FlowProcessDetailScreen', samples.FlowProcessDetailScreen!.params!)
  expect(page()).toContain('Tạo phiếu cho Duyệt chi, Người đề xuất, Phạm Quốc Dũng')
  expect(screen.queryByText('Duyệt nội dung')).toBeNull()
  await press('Song song')
  expect(page()).toMatch(/Duyệt nội dung.*Vòng có thiết lập trừ ngân sách.*Duyệt kỹ thuật/)
})
