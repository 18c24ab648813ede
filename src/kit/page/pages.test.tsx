import { fireEvent, screen } from '@testing-library/dom'
import { finish, goBack, navigation, open, returnTo, visit } from '@/navigation/navigate'
import { openPlace } from '@/navigation/openPlace'
import { user } from '../../../tests/draw'
import { isInSight, openScreen, press, settled, type } from '../../../tests/openScreen'

const stack = () => navigation.getRootState()!.routes.map(({ name }) => name)
// The gallery's routes have no types.
type Untyped = (name: string, params?: object) => unknown
const [openPage, openOver, returnToPage] = [openScreen, open, returnTo] as [Untyped, Untyped, Untyped]
const visitPage = visit as Untyped
const after = async (step: () => unknown) => {
  step()
  await settled()
}

test('a tab loads on its first visit and then stays; ticks go with a change of tab or filter', async () => {
  const tabs = () => screen.getAllByRole('tab').map(tab => tab.textContent)
  await openPage('GalleryTabs')
  expect(tabs()).toEqual(['Chưa duyệt48', 'Đã duyệt', 'Từ chối'])
  const row = screen.getByText('Phiếu 1 · Phép năm')
  await press('Phiếu 1 · Phép năm')
  await press('Đã duyệt')
  expect([isInSight(row), screen.queryByText('Duyệt 1 phiếu')]).toEqual([false, null])
  await press('Chưa duyệt')
  expect(screen.getByText('Phiếu 1 · Phép năm')).toBe(row)

  await press('Phiếu 1 · Phép năm')
  await press('Duyệt 1 phiếu')
  // Three pages come again, one after the other.
  await settled()
  expect(tabs()).toEqual(['Chưa duyệt47', 'Đã duyệt13', 'Từ chối'])

  await press('Phiếu 3 · Phép năm')
  await press('Bộ lọc')
  await press(/^Loại phép/)
  await press('Nghỉ ốm')
  await press(/^(Xong|Chọn|Xác nhận)/)
  await press('Áp dụng')
  expect(tabs()).toEqual(['Chưa duyệt24', 'Đã duyệt6', 'Từ chối'])
  expect(screen.getByLabelText('Bộ lọc (1)')).toBeVisible()
  expect(screen.queryByText('Duyệt 1 phiếu')).toBeNull()
})

const pull = (x: number, y: number) => () => {
  const text = screen.getByText('Tải lúc')
  const [from, to] = [[{ identifier: 0, clientX: 0, clientY: 0 }], [{ identifier: 0, clientX: x, clientY: y }]]
  fireEvent.touchStart(text, { touches: from, changedTouches: from })
  fireEvent.touchMove(text, { touches: to, changedTouches: to })
  fireEvent.touchEnd(text, { touches: [], changedTouches: to })
}

const comeBack = () => after(() => fireEvent(document, new Event('visibilitychange')))

test.each([
  ['its button', () => press('Làm mới'), true],
  ['a long pull', () => after(pull(0, 120)), true],
  ['a short pull', () => after(pull(0, 60)), false],
  ['a swipe to the side', () => after(pull(200, 120)), false],
  ['coming back to the application', comeBack, true],
  ['coming back to what was begun', () => type('Nhập ghi chú', 'Gấp').then(comeBack), false],
])('whether a page loads again by %s', async (_, step, expected) => {
  const loadedAt = () => screen.getByText(/^\d\d:\d\d:\d\d$/).textContent
  await openPage('GalleryDetail')
  const before = loadedAt()
  await step()
  expect(loadedAt() !== before).toBe(expected)
})

test('typed text is left only after a question, or when the work is done', async () => {
  const mayClose = () => dispatchEvent(new Event('beforeunload', { cancelable: true }))
  const write = async () => {
    await after(() => openOver('GalleryDetail'))
    expect(mayClose()).toBe(true)
    await type('Nhập ghi chú', 'Gấp')
    expect(mayClose()).toBe(false)
  }
  await openPage('GalleryText')
  await write()
  await after(goBack)
  await press('Hủy')
  expect(screen.getByPlaceholderText('Nhập ghi chú')).toHaveValue('Gấp')
  await after(goBack)
  await press('Thoát')
  expect(stack()).toEqual(['GalleryText'])

  await write()
  await after(() => openOver('GalleryLists'))
  await after(() => returnToPage('GalleryText'))
  expect([stack(), mayClose()]).toEqual([['GalleryText', 'GalleryDetail'], false])
  await after(() => openPlace({ route: 'MenuApp' }))
  await press('Hủy')
  expect(stack()).toEqual(['GalleryText', 'GalleryDetail'])

  // Covered by another page, it comes back to ask.
  await after(() => openOver('GalleryLists'))
  await after(() => visitPage('GalleryText'))
  await press('Hủy')
  expect(stack()).toEqual(['GalleryText', 'GalleryDetail'])

  await after(finish)
  expect([stack(), mayClose()]).toEqual([['GalleryText'], true])

  await after(() => openOver('GalleryLists'))
  await press('Tìm trên thanh tiêu đề')
  await after(() => openPlace({ route: 'MenuApp' }))
  expect(stack()).toEqual(['GalleryText', 'TabStack'])
})

test.each([
  // On a phone a tap leaves the focus where it is.
  ['its button', () => fireEvent.click(screen.getByText('Huỷ'))],
  ["the phone's back button", goBack],
])('a search ends by %s, and what was typed last does not bring it back', async (_, end) => {
  await openPage('GalleryText')
  await after(() => openOver('GalleryLists'))
  await press('Tìm trên thanh tiêu đề')
  await user.type(screen.getByLabelText('Nhập để tìm'), 'an')
  await after(end)
  expect([stack(), screen.queryByLabelText('Nhập để tìm')]).toEqual([['GalleryText', 'GalleryLists'], null])
  expect(screen.getByLabelText('Tìm theo tên nhân viên')).toHaveValue('')
  await after(goBack)
  expect(stack()).toEqual(['GalleryText'])
})

test('a screen opens once for two taps, and keeps its parameters when another returns to it', async () => {
  await openPage('GalleryText', { keyApp: 'leave' })
  await after(() => [openOver('GalleryDetail'), openOver('GalleryDetail')])
  expect(stack()).toEqual(['GalleryText', 'GalleryDetail'])
  await after(() => returnToPage('GalleryText', { isReload: true }))
  expect(navigation.getCurrentRoute()?.params).toEqual({ keyApp: 'leave', isReload: true })
})
