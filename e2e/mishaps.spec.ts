import { expect, type Locator, type Page, test } from '@playwright/test'
import { answerIn, button, openSettings, signIn } from './steps'

test.use({ hasTouch: true })

const text = (page: Page, name: string) => page.getByText(name, { exact: true }).filter({ visible: true })

async function beginPoll(page: Page) {
  await text(page, 'Tạo bình chọn').click()
  await page.getByLabel('Câu hỏi').fill('Trưa nay ăn gì?')
}

/** Two taps on one spot, whatever has come to lie there. */
async function tapTwice(target: Locator, pause: number) {
  await target.tap({ trial: true })
  const { x, y, width, height } = (await target.boundingBox())!
  const page = target.page()
  const tap = () => page.touchscreen.tap(x + width / 2, y + height / 2)
  await Promise.all([tap(), page.waitForTimeout(pause).then(tap)])
  // Long enough for what a second tap would have brought.
  await page.waitForTimeout(600)
}

test('without a connection a new screen fails alone, and the half-filled form stays', async ({ page, context }) => {
  await signIn(page, 'Trần Văn Bình')
  await button(page, 'Tạo mới').click()
  await beginPoll(page)

  await context.setOffline(true)
  await text(page, 'Thời gian').click()
  await expect(text(page, 'Chưa mở được màn hình')).toBeVisible()
  await button(page, 'Quay lại').click()
  await expect(page.getByLabel('Câu hỏi')).toHaveValue('Trưa nay ăn gì?')

  await text(page, 'Người tham gia').click()
  await text(page, 'Thử lại').click()
  await expect(text(page, 'Chưa mở được màn hình')).toBeVisible()
  await context.setOffline(false)
  await text(page, 'Thử lại').click()
  await text(page, 'Lưu').click()
  await expect(page.getByLabel('Câu hỏi')).toHaveValue('Trưa nay ăn gì?')

  await page.goBack()
  await text(page, 'Thoát').click()
  await context.setOffline(true)
  await page.getByRole('tab', { name: 'Cài đặt' }).click()
  await expect(text(page, 'Chưa mở được màn hình')).toBeVisible()
  await context.setOffline(false)
  await text(page, 'Thử lại').click()
  await expect(text(page, 'Đăng xuất')).toBeVisible()
})

test('the second tap of a double tap presses nothing', async ({ page }) => {
  await signIn(page, 'Trần Văn Bình')
  // Once before, so that the sheet's script is there and it rises at once.
  await button(page, 'Tạo mới').click()
  await expect(text(page, 'Tạo bình chọn')).toBeVisible()
  await page.goBack()
  await tapTwice(button(page, 'Tạo mới'), 150)
  await beginPoll(page)

  await text(page, 'Người tham gia').click()
  await tapTwice(button(page, 'Quay lại'), 120)
  await expect(text(page, 'Xác nhận thoát')).toBeHidden()

  await text(page, 'Người tham gia').click()
  await text(page, 'Chọn từng người').click()
  await page.getByText(/^\+\s+Thêm$/).click()
  await button(page, 'Mời Nguyễn Thị An').click()
  await button(page, 'Mời Đỗ Hải Yến').click()
  await tapTwice(text(page, 'Xong (2)'), 150)
  await text(page, 'Lưu').click()

  await page.getByLabel('Lựa chọn A').fill('Phở')
  await page.getByLabel('Lựa chọn B').fill('Bún')
  await tapTwice(text(page, 'Đăng'), 150)
  await expect(text(page, 'Đăng bình chọn thành công.')).toBeVisible()
  await expect(page.getByRole('dialog')).toBeHidden()

  const toast = (await text(page, 'Đăng bình chọn thành công.').locator('..').boundingBox())!
  expect(toast.y + toast.height).toBeLessThan((await button(page, 'Tạo mới').boundingBox())!.y)
})

test("a failure's toast stays clear of the sheet's buttons", async ({ page }) => {
  await signIn(page, 'Nguyễn Thị An')
  await openSettings(page, 'Nguyễn Thị An')
  await text(page, 'Đăng xuất').click()
  await answerIn(page, 'connection lost')
  await page.route('**/connect/revocation', asked => asked.abort())
  const sheet = page.getByRole('dialog')
  const confirm = sheet.getByRole('button', { name: 'Đăng xuất' })
  await confirm.click()
  const toast = (await sheet.locator('[aria-live]').getByText(/\S/).boundingBox())!
  expect(toast.y + toast.height).toBeLessThan((await confirm.boundingBox())!.y)
})

test("the browser's back button leaves the home for where one was before, not for the sign-in page", async ({
  page,
}) => {
  await signIn(page, 'Nguyễn Thị An')
  await button(page, 'Tạo mới').waitFor()
  await page.reload()
  await button(page, 'Tạo mới').waitFor()
  await page.evaluate(() => history.back())
  await expect(page).toHaveURL('about:blank')
})
