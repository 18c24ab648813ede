import { screen } from '@testing-library/dom'
import { failureTexts } from '@/core/load/result'
import { navigation } from '@/navigation/navigate'
import { VelmoraTask } from '@/services/tasks'
import { samplePeople } from '../../../../sandbox/company'
import { notices } from '../../../../sandbox/ic/notification'
import { riskTickets } from '../../../../sandbox/tasks/risk/seeds'
import { failNext, goOn, isInSight, openScreen, press, said, timesAsked, type } from '../../../../tests/openScreen'
import { personNamed } from '../../../../tests/people'
import { webPageOf } from './webPageOf'

const shows = (text: string | RegExp) => screen.queryAllByText(text).some(isInSight)
const tabs = () => screen.getAllByRole('tab').map(({ textContent }) => textContent)
const followersOf = (id: number) => riskTickets.find(id)!.followers!.map(({ name }) => name)

const tasks = 'http://tasks.localhost:4000'
test.each([
  [
    `${tasks}/rmticket/detail/7?tab=1`,
    `${tasks}/mobile/redirect?url=${encodeURIComponent(`${tasks}/rmticket/detail/7?tab=1`)}`,
    true,
  ],
  ['http://ic.localhost:4000/news/5', 'http://ic.localhost:4000/news/5', true],
  ['https://tasks.example.com/rmticket/detail/7', 'https://tasks.example.com/rmticket/detail/7', undefined],
  [`${tasks}@example.com/rmticket/detail/7`, `${tasks}@example.com/rmticket/detail/7`, undefined],
])('for a refused ticket, %s opens %s, in the name of its reader: %s', (given, link, isForReader) => {
  expect(webPageOf(given)).toEqual({ link, isForReader })
})

test('a refused ticket gives way to its web page, whose address carries no token', async () => {
  await openScreen('RMTicketDetail', { ticketId: 3315 }, { as: 'An' })
  expect(navigation.getCurrentRoute()).toMatchObject({ name: 'WebviewNotifi' })
  expect(JSON.stringify(navigation.getCurrentRoute()?.params)).not.toContain('token')
  expect(document.querySelector('iframe')?.srcdoc).toContain('Chào Nguyễn Thị An')
})

test('Bình may explain for two departments, and what he writes is told to everybody concerned', async () => {
  await openScreen('RMTicketDetail', { ticketId: 3301, tabIndex: 'one' }, { as: 'Bình' })
  expect(tabs()).toEqual(['Thông tin phiếu', 'BP tôi xử lý', 'BP khác xử lý', 'Kết luận'])
  await press('Viết bình luận')
  expect(shows('Giải trình ngay')).toBe(false)
  await type('Viết bình luận...', 'Đã có ảnh')
  await press(/^Gửi/)
  const { packageCreating, followers, packageReceiving } = riskTickets.find(3301)!
  expect(notices.all()[0]).toMatchObject({
    sendToUser: [packageCreating!.user_Id, ...followers!.map(({ zeniId }) => zeniId), packageReceiving!.user_Id],
    content: 'đã bình luận vào phiếu báo rủi ro #RR3301',
    link: `${tasks}/rmticket/detail/3301?tab=0`,
    module: 22,
  })
  await press('Giải trình ngay')
  expect(screen.getAllByRole('radio').map(({ textContent }) => textContent)).toEqual([
    'Cửa hàng Lê Lợi',
    'Cửa hàng Phan Xích Long',
  ])
})

test('a notice of a comment on one department leads to its part', async () => {
  await openScreen('RMTicketDetail', { ticketId: 3302, tabIndex: 'two' }, { as: 'Bình' })
  await press('Viết bình luận')
  await type('Viết bình luận...', 'Đã kiểm tra camera')
  await press(/^Gửi/)
  expect(notices.all()[0]!.link).toBe(`${tasks}/rmticket/detail/3302?tab=1&handleableDepartments=211`)
})

test('without the list of his departments Bình reads the ticket, and hears why he can do no more', async () => {
  const before = () => failNext(VelmoraTask.get_rm_allowHandleDept)
  await openScreen('RMTicketDetail', { ticketId: 3301, tabIndex: 'one' }, { as: 'Bình', before })
  expect(said).toEqual(['Lỗi hệ thống. Vui lòng thử lại sau'])
  expect(tabs()).toEqual(['Thông tin phiếu', 'BP khác xử lý', 'Kết luận'])
  expect(shows('30 %')).toBe(true)
})

test('nobody but the person in charge may follow a misappropriation that nobody follows', async () => {
  const ticket = { ticketId: 3305, tabIndex: 'one' } as const
  await openScreen('RMTicketDetail', ticket, { as: 'Bình' })
  expect(shows('Người theo dõi')).toBe(false)
  await goOn('RMTicketDetail', ticket, { as: 'Khang' })
  await press('Hiện chưa có người theo dõi')
  await press('Bắt đầu theo dõi')
  expect(said).toEqual(['Theo dõi thành công'])
  await press('Quay lại')
  expect(screen.getByLabelText('1 người theo dõi')).toBeVisible()
  await goOn('RMTicketDetail', ticket, { as: 'Bình' })
  await press('1 người theo dõi')
  expect(shows('Võ Minh Khang')).toBe(true)
  expect(screen.queryByText('Bắt đầu theo dõi')).toBeNull()
})

test('a follower is removed by who they are, and a failed change leaves everybody where they were', async () => {
  const [an, binh, ha] = samplePeople().map(({ fullName }) => fullName)
  await openScreen('RMTicketDetail', { ticketId: 3301, tabIndex: 'one' }, { as: 'Bình' })
  await press('2 người theo dõi')
  // A colleague is at it too.
  const added = { type: 1, zeniId: samplePeople()[4]!.zeniId, name: 'Phòng Kho' }
  riskTickets.find(3301)!.followers!.push(added)
  failNext(VelmoraTask.post_rm_follower)
  await press(`Xóa ${an}`)
  expect(shows(an!)).toBe(true)
  // The service may keep them in another order.
  riskTickets.find(3301)!.followers!.reverse()
  await press(`Xóa ${an}`)
  expect(riskTickets.find(3301)!.followers).toEqual([added, expect.objectContaining({ name: binh })])
  // Nobody without an account can follow anything.
  personNamed('Dũng').zeniId = null!
  await type('Nhập tên người theo dõi', 'quốc dũng')
  expect(shows('Không tìm thấy quốc dũng')).toBe(true)
  await type('Nhập tên người theo dõi', 'thu hà')
  await press(ha!)
  expect(followersOf(3301)).toEqual([added.name, binh, ha])
  expect(said).toEqual([failureTexts.offline, 'Xóa người theo dõi thành công', 'Thêm người theo dõi thành công'])
  expect(timesAsked(VelmoraTask.post_rm_follower)).toBe(3)
})
