/*
 * Checks the home, its notices and the menu in three separate stories: a vote and a notification,
 * a switch between two companies and back, and the use of a mouse and a narrow window. Each test
 * signs in for itself and needs nothing from the others.
 */
import { expect, type Page, test } from '@playwright/test'
import { expectAccessible, openSettings, signIn } from './steps'

/**
 * Finds the tabs of the bottom bar and the titles within the menu alike, since both have the role.
 */
const tab = (page: Page, name: string) => page.getByRole('tab', { name })

test('somebody votes in a poll and opens a notification', async ({ page }) => {
  await signIn(page, 'Nguyễn Thị An')
  await page.getByRole('radio', { name: 'Phở chay' }).click()
  await expect(page.getByText('Bình chọn lại')).toBeVisible()
  await expectAccessible(page)

  await tab(page, 'Thông báo').click()
  // Only the finished build can lose the words for days.
  await expect(page.getByText(/^Hôm qua, /).first()).toBeVisible()
  await expectAccessible(page)
  await page.getByText('Quorvane có phiên bản mới').click()
  await expect(page.getByText('Có gì mới trong phiên bản này')).toBeVisible()
  // The browser's back button closes what lies on top, as a phone's does.
  await page.goBack()
  // Only the opened notification may close: the list beneath it has to be there still, which the
  // next line checks.
  await expect(page.getByText('Có gì mới trong phiên bản này')).toBeHidden()
  await expect(page.getByText('Quorvane có phiên bản mới')).toBeVisible()
})

test('somebody with two companies switches, finds the menu of the other, and comes back', async ({ page }) => {
  await signIn(page, 'Võ Minh Khang')
  await tab(page, 'Tiện ích').click()
  await expect(tab(page, 'Xếp ca')).toBeVisible()
  await expectAccessible(page)

  const switchTo = async (company: string) => {
    await openSettings(page, 'Võ Minh Khang')
    await page.getByText('Công ty', { exact: true }).click()
    await page.getByText(company).click()
  }
  await switchTo('Công ty TNHH Thực phẩm Sông Xanh')
  // The other company's poll shows that the home has changed before the menu is opened.
  await expect(page.getByText('Bữa giữa ca đêm nên phục vụ lúc mấy giờ?')).toBeVisible()
  await tab(page, 'Tiện ích').click()
  await expect(page.getByText('Xử lý phiếu')).toBeVisible()
  // A tab that has not been drawn yet also counts as hidden, so an entry of this menu is awaited
  // first.
  await expect(tab(page, 'Xếp ca')).toBeHidden()

  await switchTo('Công ty Cổ phần Bán lẻ An Phú')
  await tab(page, 'Tiện ích').click()
  await expect(tab(page, 'Xếp ca')).toBeVisible()
})

test('a mouse moves the titles of the menu, and the home fits a window that is made narrow', async ({ page }) => {
  await page.setViewportSize({ width: 1440, height: 900 })
  await signIn(page, 'Nguyễn Thị An')
  await tab(page, 'Tiện ích').click()
  // Limited to the main part, so that the titles are not confused with other tab lists on the
  // page.
  const titles = page.getByRole('main').getByRole('tablist')
  const first = titles.getByRole('tab').first()
  await first.hover()
  await page.mouse.wheel(0, 200)
  // A vertical turn of the wheel by 200 has to move the row sideways by the same amount.
  await expect(titles).toHaveJSProperty('scrollLeft', 200)
  const { x, y } = (await titles.boundingBox())!
  await page.mouse.move(x + 200, y + 20)
  await page.mouse.down()
  // Dragging 100 to the left adds 100 to the 200 already scrolled, which gives 300. The four steps
  // send moves of 25 each, as a hand would, and not a single jump.
  await page.mouse.move(x + 100, y + 20, { steps: 4 })
  await page.mouse.up()
  await expect(titles).toHaveJSProperty('scrollLeft', 300)
  // Letting go after a drag must not count as pressing the title under the pointer.
  await expect(first).toHaveAttribute('aria-selected', 'true')

  await tab(page, 'Trang chủ').click()
  await page.setViewportSize({ width: 360, height: 800 })
  const rightEdge = () => page.getByText(/^Trưa thứ Sáu này/).evaluate(text => text.getBoundingClientRect().right)
  // Polled because the layout follows the new size with a delay. In a window 360 wide, a right
  // edge below 345 leaves more than 15 free.
  await expect.poll(rightEdge).toBeLessThan(345)
})
