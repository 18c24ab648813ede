import { expect, type Page, test } from '@playwright/test'
import { sitBeforeCamera } from './camera'
import { expectAccessible, signIn } from './steps'

// Fifty metres from An's store.
test.use({ permissions: ['geolocation'], geolocation: { latitude: 10.7733, longitude: 106.7009 } })

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })

async function openFromMenu(page: Page, name: string) {
  await page.getByRole('tab', { name: 'Tiện ích' }).click()
  await button(page, name).last().click()
}

test('An enrols her face, checks in with it, and checks out', async ({ page }) => {
  // Without a graphics card the detector takes up to a second for a frame, and the camera opens three times.
  test.setTimeout(300_000)
  const followPrompts = await sitBeforeCamera(page)
  const clock = page.getByRole('timer')
  await signIn(page, 'Nguyễn Thị An')

  await openFromMenu(page, 'Chấm công')
  await expect(page.getByText('10.77330, 106.70090')).toBeVisible()
  await expect(page.frameLocator('iframe').getByText('Cách đơn vị 49 m')).toBeVisible()
  await expect(clock).toHaveText(/^\d\d:\d\d:\d\d$/)
  await expect(clock).not.toHaveText(await clock.innerText())
  await expect(button(page, 'Chấm công')).toBeEnabled()
  await expectAccessible(page)

  await button(page, 'Chấm công').click()
  await expect(page.getByText('Bạn chưa thiết lập khuôn mặt')).toBeVisible()
  await expectAccessible(page)
  await button(page, 'Thiết lập ngay').click()
  await button(page, 'Bắt đầu').click()
  await followPrompts()
  await expect(page.getByText('Thiết lập thành công')).toBeVisible()
  await button(page, 'Hoàn tất').click()

  await page.getByRole('textbox', { name: 'Ghi chú' }).fill('Mở cửa hàng')
  await button(page, 'Chấm công').click()
  await followPrompts()
  await expect(page.getByText('Chấm công thành công')).toBeVisible()
  await expect(clock).toHaveCount(0)

  await openFromMenu(page, 'Chấm công')
  await expect(page.getByRole('button', { name: 'Ca làm việc Ca ngày' })).toBeDisabled()
  await expect(button(page, 'Kết thúc ca')).toBeEnabled()
  await expectAccessible(page)
  await button(page, 'Kết thúc ca').click()
  await followPrompts()
  await expect(page.getByText(/^Chấm công: \d\d:\d\d - Kết ca: \d\d:\d\d /)).toBeVisible()
  await expect(clock).toHaveCount(0)
})
