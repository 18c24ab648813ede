import { screen } from '@testing-library/dom'
import { failureTexts } from '@/core/load/result'
import { store } from '@/store'
import { setMood } from '../../../../sandbox'
import { announcements } from '../../../../sandbox/ic/announcement'
import { drawn, user } from '../../../../tests/draw'
import { goOn, openScreen, press, said } from '../../../../tests/openScreen'
import { sentAt } from './sentAt'

test.each([
  ['2031-03-05T02:50Z', '10 phút trước'],
  ['2031-03-05T02:50:00', '10 phút trước'],
  ['2031-03-04T17:00Z', '10 giờ trước'],
  ['2031-03-04T16:59Z', 'Hôm qua, 23:59'],
  ['2031-01-02T01:05Z', '02/01, 08:05'],
  ['2030-12-31T16:59Z', '31/12/2030, 23:59'],
])('what was sent at %s is from "%s"', (time, expected) => {
  jest.setSystemTime(new Date('2031-03-05T03:00Z'))
  expect(sentAt(time)).toBe(expected)
})

const list = 'ic/notification/getListNotiCenter'
const notSeen = () => store.getState().app.countNotiNotSeen

test('the unread count goes only when people could see what is new', async () => {
  await openScreen('TabStack', undefined)
  setMood('server error', list)
  await press('Thông báo')
  expect(notSeen()).toBe(4)
  setMood('usual', list)
  await press('Thử lại')
  expect(screen.getAllByLabelText('Chưa đọc')).toHaveLength(4)
  expect(notSeen()).toBe(0)
})

test('a page that comes after another tab was chosen is dropped', async () => {
  await openScreen('Notification', undefined)
  setMood('slow', list)
  await user.click(screen.getByLabelText('Học tập'))
  await drawn()
  setMood('usual', list)
  await press('Triển khai')
  expect(screen.getAllByText('Chương trình mới tại cửa hàng')).not.toHaveLength(0)
  expect(screen.queryByText('Khoá học đang chờ bạn')).toBeNull()
})

test('entries that open no item say why', async () => {
  await openScreen('SupportInfo', undefined, { as: 'Bình' })
  // Somebody else has become its approver since.
  announcements.change(2, { approveds: [] })
  await goOn('Notification', undefined, { as: 'Bình' })
  await press('Thông báo chờ duyệt')
  expect(screen.getByText('Bạn không có quyền duyệt thông báo này!')).toBeVisible()
  await press('Đóng')
  setMood('connection lost', 'eform')
  await press('File bạn xuất đã sẵn sàng')
  expect(said).toEqual([failureTexts.offline])
  expect(screen.queryByText('Link tải file đã hết hạn')).toBeNull()
  setMood('refused', 'eform')
  await press('File bạn xuất đã sẵn sàng')
  expect(screen.getByText('Link tải file đã hết hạn')).toBeVisible()
})
