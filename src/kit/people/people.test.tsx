/*
 * Covers the length of employment, the profile card and the colleague picker. The screen tests
 * open the same gallery page, drive it by its visible texts and change the store or the sandbox's
 * mood where a case needs it.
 */
import { screen } from '@testing-library/dom'
import { boundActions } from '@/store'
import { setMood } from '../../../sandbox'
import { openScreen, press, settled, type } from '../../../tests/openScreen'
import { employmentOf } from './employment'

const ha = 200000000103
const openPage = () => openScreen('GalleryOldPeople' as 'DemoEditor', undefined)

// All three mean 5 January 2031: 17:00 UTC on the 4th is midnight on the 5th at UTC+7, and a time
// without a zone is read as UTC too. Up to 5 March that makes two months.
test.each([
  ['a bare day', '2031-01-05'],
  ['its midnight in UTC', '2031-01-04T17:00:00'],
  ['the same with its zone', '2031-01-04T17:00:00Z'],
])('somebody began on %s', (_, startWorkingDate) => {
  expect(employmentOf({ startWorkingDate, endDate: '2031-03-05' })).toEqual({ start: '05/01/2031', length: '2 tháng' })
})

test('a name opens the card, which keeps to itself what the organisation hides', async () => {
  await openPage()
  // Set before the press, since `loadCardConfig` returns early once a configuration is there and
  // so keeps these two flags. What they don't allow has to stay hidden.
  boundActions.setConfigCardProfile({ isShowDepartment: true, isShowCompany: true })
  boundActions.setCompanies([{ id: 11, name: 'An Phú' }])
  await press(/^Lê Thu Hà/)
  expect(screen.getByRole('heading', { name: 'Lê Thu Hà' })).toBeVisible()
  expect(screen.getByText('Phòng Nhân sự')).toBeVisible()
  expect(screen.getByText('An Phú')).toBeVisible()
  expect(screen.getByText(/@anphu/)).toBeVisible()
  expect(screen.queryByText(/^09/)).toBeNull()
})

test('what was known of a person stays when the rest fails, and the rest can come later', async () => {
  await openPage()
  // Only the employee request fails here. The name passed along must remain, and absent fields
  // must not be presented as 'Chưa cập nhật', because they are merely not loaded.
  setMood('server error', 'hr/employee')
  boundActions.setCardProfile({ zeniId: ha, dataUser: { fullName: 'Lê Thu Hà' } })
  await settled()
  expect(screen.getByRole('heading', { name: 'Lê Thu Hà' })).toBeVisible()
  expect(screen.queryByText(/^Chưa cập nhật/)).toBeNull()
  setMood('usual', 'hr/employee')
  await press('Tải lại thông tin')
  expect(screen.getByText(/^09/)).toBeVisible()
})

test('colleagues are looked for by department and name, and handed back together', async () => {
  await openPage()
  await press('ModalSwipeEmployee')
  await press('Tất cả đơn vị')
  await press('Cửa hàng Lê Lợi')
  await press('Trần Văn Bình')
  // Typed without accents, it still finds 'Nguyễn Thị An'. Filtering hides 'Trần Văn Bình' but
  // must not unselect him, hence the two names at the end.
  await type('Tìm kiếm', 'thi an')
  expect(screen.queryByText('Trần Văn Bình')).toBeNull()
  await press('Nguyễn Thị An')
  await press('Chọn 2 mục')
  expect(screen.getAllByText('Trần Văn Bình, Nguyễn Thị An')[0]).toBeVisible()
})
