import { expect, type Page, test } from '@playwright/test'
import { openSettings, signIn } from './steps'

const tab = (page: Page, name: string) => page.getByRole('tab', { name })

test('somebody votes in a poll and opens a notification', async ({ page }) => {
  await signIn(page, 'Nguyễn Thị An')
  await page.getByRole('radio', { name: 'Phở chay' }).click()
  await expect(page.getByText('Bình chọn lại')).toBeVisible()

  await tab(page, 'Thông báo').click()
  // Only the finished build can lose the words for days.
  await expect(page.getByText(/^Hôm qua, /).first()).toBeVisible()
  await page.getByText('Quorvane có phiên bản mới').click()
  await expect(page.getByText('Có gì mới trong phiên bản này')).toBeVisible()
  // The browser's back button closes what lies on top, as a phone's does.
  await page.goBack()
  await expect(page.getByText('Có gì mới trong phiên bản này')).toBeHidden()
  await expect(page.getByText('Quorvane có phiên bản mới')).toBeVisible()
})

test('somebody with two companies switches, and finds the menu of the other', async ({ page }) => {
  await signIn(page, 'Võ Minh Khang')
  await tab(page, 'Tiện ích').click()
  await expect(tab(page, 'Xếp ca')).toBeVisible()

  await openSettings(page, 'Võ Minh Khang')
  await page.getByText('Công ty', { exact: true }).click()
  await page.getByText('Công ty TNHH Thực phẩm Sông Xanh').click()
  await expect(page.getByText('Bữa giữa ca đêm nên phục vụ lúc mấy giờ?')).toBeVisible()
  await tab(page, 'Tiện ích').click()
  await expect(page.getByText('Xử lý phiếu')).toBeVisible()
  await expect(tab(page, 'Xếp ca')).toBeHidden()
})
