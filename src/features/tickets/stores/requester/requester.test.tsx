import { screen, within } from '@testing-library/dom'
import userEvent from '@testing-library/user-event'
import { failureTexts } from '@/core/load/result'
import { open } from '@/navigation/navigate'
import { departmentStaffOperations } from '@/services/hr/departmentStaff'
import { VelmoraTask } from '@/services/tasks'
import { ticketUnitOperations } from '@/services/tasks/campaign/ticketUnit'
import { campaignTickets } from '../../../../../sandbox/tasks/campaignTicket'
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
} from '../../../../../tests/openScreen'
import { overlooked } from '../../../../../tests/overlooked'

const ticket = (id: string) => ({ dataTicket: { id } })
const rateButton = () => screen.queryByRole('button', { name: 'Đánh giá kết quả xử lý' })
async function showRate() {
  await userEvent.setup({ delay: null }).click(rateButton()!)
  await settled()
}
const systemFailure = 'Lỗi hệ thống, vui lòng thử lại sau!'

test.each([
  ['the store manager, after 71 hours', 'DetailTicketMainten', '6005', 'Bình', true],
  ['the store manager, after 73 hours', 'DetailTicketMainten', '6006', 'Bình', false],
  ['a seller of the store', 'DetailTicketMainten', '6005', 'An', false],
  ["a unit's representative", 'DetailTicketSCM', '7902', 'Hà', true],
  ['goods, after 71 hours', 'DetailTicketSCM', '7005', 'Bình', true],
  ['technical support, after 71 hours', 'DetailTicketIOT', '8005', 'Bình', true],
  ['technical support, after 73 hours', 'DetailTicketIOT', '8006', 'Bình', false],
  ['the handler', 'DetailTicketIOT', '8005', 'Trường', false],
] as const)('who is offered to rate: %s', async (_, route, id, as, isOffered) => {
  await openScreen(route, ticket(id), { as })
  const title = id.endsWith('6') ? 'Phiếu đã hết hạn đánh giá' : 'Chưa có kết quả đánh giá'
  expect(screen.getByText(title)).toBeVisible()
  expect(!!rateButton()).toBe(isOffered)
})

test('a rating outlasts a failed save, keeps its picture when changed, and only its writer changes it', async () => {
  await openScreen('DetailTicketMainten', ticket('6005'), { as: 'Bình' })
  await showRate()
  expect(screen.getByRole('button', { name: 'Hoàn tất' })).toHaveAttribute('aria-disabled', 'true')
  await press('3 sao')
  await press('Không dọn dẹp sau bảo trì!')
  await press('+ Thêm ảnh, video')
  await press('Chọn từ thư viện')
  await choosePhotos(['sàn.jpg'])
  failNext(VelmoraTask.updateResultOfTask)
  await press('Hoàn tất')
  await showRate()
  await press('Hoàn tất')
  expect(said).toEqual([failureTexts.unsure, 'Đánh giá thành công'])
  expect(screen.getByRole('img', { name: '3 sao' })).toBeVisible()

  await press('Chỉnh sửa')
  expect(screen.getByText('Chỉnh sửa đánh giá')).toBeVisible()
  await press('5 sao')
  await press('Cập nhật')
  expect(await VelmoraTask.getTaskById('6005')).toMatchObject({
    data: {
      getTaskById: {
        result: {
          resultMark: { mark: 5 },
          description: 'Không dọn dẹp sau bảo trì!',
          attachments: [{ name: expect.stringMatching(/^san.*jpg$/), isConfig: false }],
        },
      },
    },
  })

  await goOn('DetailTicketMainten', ticket('6005'), { as: 'An' })
  expect(screen.getByRole('img', { name: '5 sao' })).toBeVisible()
  expect(screen.queryByText('Chỉnh sửa')).toBeNull()
})

test('when the right to rate cannot be found out, that is said and can be tried again', async () => {
  const before = () => failNext(ticketUnitOperations.getJobPositionsUnitSetting)
  await openScreen('DetailTicketMainten', ticket('6005'), { as: 'Bình', before })
  expect(said).toEqual(['Có lỗi xảy ra. Vui lòng thử lại'])
  expect(rateButton()).toBeNull()
  refuseNext(departmentStaffOperations.getMeListDepartments, 'Không có đơn vị.')
  await press('Thử lại')
  expect(rateButton()).toBeVisible()
})

test('a company without a setting for ratings has nobody who rates, and no failure', async () => {
  const before = () => refuseNext(ticketUnitOperations.getJobPositionsUnitSetting, 'Chưa thiết lập.')
  await openScreen('DetailTicketMainten', ticket('6005'), { as: 'Bình', before })
  expect([said, rateButton()]).toEqual([[], null])
})

test('the requester cancels with a reason; a refused cancellation leaves the ticket active', async () => {
  await openScreen('DetailTicketMainten', ticket('6001'), { as: 'Bình' })
  await press('Tuỳ chọn')
  await press('Hủy phiếu')
  await type('Nhập lý do huỷ', 'Máy đã chạy lại')
  refuseNext(VelmoraTask.changeTicketStatus, 'Không thể hủy.')
  await press('Xác nhận')
  expect(timesAsked(VelmoraTask.updateActiveStatusOfTask)).toBe(0)
  expect(timesAsked(VelmoraTask.getTaskById)).toBe(3)
  await press('Xác nhận')
  expect(said).toEqual([systemFailure, 'Đã hủy phiếu thành công'])
  expect(screen.getByText(/^Trạng thái:/)).toHaveTextContent(/Đã hủy lúc .+ bởi .*Bình\. Lý do: Máy đã chạy lại$/)
  expect(screen.queryByLabelText('Tuỳ chọn')).toBeNull()
  await press('Lịch sử trạng thái')
  expect(within(screen.getByRole('dialog')).getByText('Đã hủy')).toBeVisible()
})

test('a rating and a cancellation are on the page though their answers got lost', async () => {
  await openScreen('DetailTicketMainten', ticket('6005'), { as: 'Bình' })
  await showRate()
  await press('4 sao')
  loseNext(VelmoraTask.updateResultOfTask)
  await press('Hoàn tất')
  expect(said).toEqual([failureTexts.unsure])
  expect(screen.getByRole('img', { name: '4 sao' })).toBeVisible()

  await goOn('DetailTicketMainten', ticket('6001'), { as: 'Bình' })
  await press('Tuỳ chọn')
  await press('Hủy phiếu')
  await type('Nhập lý do huỷ', 'Máy đã chạy lại')
  loseNext(VelmoraTask.changeTicketStatus)
  await press('Xác nhận')
  await press('Hủy')
  expect(screen.getByText(/^Trạng thái:/)).toHaveTextContent(/Đã hủy/)
})

test('a colleague was quicker: their rating stays, and a ticket whose work has begun is neither rated nor cancelled', async () => {
  await openScreen('TabStack', undefined, { as: 'Bình' })
  open('DetailTicketMainten', ticket('6005'))
  await settled()
  await showRate()
  await press('2 sao')
  campaignTickets.change('6005', { result: { resultMark: { mark: 5 } }, updated_By: { id: 1, name: 'Nguyễn Thị An' } })
  await press('Hoàn tất')
  expect(screen.getByRole('img', { name: '5 sao' })).toBeVisible()
  await press('Quay lại')
  expect(screen.queryByText('Xác nhận thoát')).toBeNull()

  await goOn('DetailTicketIOT', ticket('8005'), { as: 'Bình' })
  await showRate()
  await press('2 sao')
  campaignTickets.change('8005', { ticket_Status: 3 })
  await press('Hoàn tất')
  expect(said).toEqual([failureTexts.quicker])

  await goOn('DetailTicketMainten', ticket('6001'), { as: 'Bình' })
  await press('Tuỳ chọn')
  await press('Hủy phiếu')
  await type('Nhập lý do huỷ', 'Máy đã chạy lại')
  campaignTickets.change('6001', { ticket_Status: 3 })
  await press('Xác nhận')
  expect(timesAsked(VelmoraTask.changeTicketStatus)).toBe(0)
  expect(said).toEqual([failureTexts.quicker])
  // Nothing is left to ask.
  expect(screen.queryByLabelText('Lý do huỷ')).toBeNull()
})

test('a ticket is cancelled only as it was read', async () => {
  const cancel = async () => {
    await press('Tuỳ chọn')
    await press('Hủy phiếu')
    await type('Nhập lý do huỷ', 'Máy đã chạy lại')
    await press('Xác nhận')
  }
  const read = { name: 'Tủ mát chảy nước', content: 'Chờ linh kiện', priority: 4, plan_End_At: '2031-03-30T10:00:00Z' }
  const open = () => openScreen('DetailTicketMainten', ticket('6001'), { as: 'Bình' })
  expect(await overlooked(campaignTickets, '6001', read, open, cancel)).toEqual([])
})

test('a result is rated only as it was read', async () => {
  const rate = async () => {
    await showRate()
    await press('2 sao')
    await press('Hoàn tất')
  }
  const open = () => openScreen('DetailTicketMainten', ticket('6005'), { as: 'Bình' })
  expect(await overlooked(campaignTickets, '6005', { content: 'Đã thay máy nén' }, open, rate)).toEqual([])
})

test.each([
  ['work has begun', '6004', 'Bình'],
  ['it is somebody else’s', '6001', 'An'],
])('no cancelling when %s', async (_, id, as) => {
  await openScreen('DetailTicketMainten', ticket(id), { as })
  expect(screen.getByText('Trạng thái phiếu')).toBeVisible()
  expect(screen.queryByLabelText('Tuỳ chọn')).toBeNull()
})

test("a comment on a goods ticket reaches the store's manager, though another opened it", async () => {
  const before = () => campaignTickets.change('7003', { created_By: campaignTickets.find('7003')!.followers![0] })
  await openScreen('DetailTicketSCM', ticket('7003'), { as: 'An', before })
  await type('Viết bình luận...', 'Còn thêm một lốc bị móp')
  await press('Gửi')
  await goOn('TabStack', { screen: 'NotificationTab' }, { as: 'Bình' })
  await press(/đã bình luận trong phiếu yêu cầu dịch vụ hàng hóa HH07003/)
  expect(screen.getByText('Trạng thái phiếu')).toBeVisible()
  expect(screen.getByText('Còn thêm một lốc bị móp')).toBeVisible()
})
