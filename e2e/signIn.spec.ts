import { expect, test } from '@playwright/test'
import { answerIn, expectAccessible, openSettings, signIn } from './steps'

test('somebody signs in, stays signed in after a reload, and signs out', async ({ page }) => {
  await signIn(page, 'Nguyễn Thị An')
  await openSettings(page, 'Nguyễn Thị An')
  expect(new URL(page.url()).search).toBe('')

  await page.reload()
  await openSettings(page, 'Nguyễn Thị An')

  await page.getByText('Đăng xuất', { exact: true }).click()
  // The identity service's own page sends people back at once.
  const signedOut = page.waitForRequest(/Account\/Logout/)
  await page.getByRole('dialog').getByText('Đăng xuất', { exact: true }).click()
  await signedOut
  await expect(page.getByText('Đăng nhập', { exact: true })).toBeVisible()
  await page.reload()
  await expect(page.getByText('Đăng nhập', { exact: true })).toBeVisible()
  await expectAccessible(page)
})

test('an account that was not accepted says so and lets another one in', async ({ page }) => {
  await signIn(page, 'Đỗ Hải Yến')
  await expect(page.getByText('Úiii! Hình như là bạn chưa thể truy cập')).toBeVisible()
  await page.getByText('nhấn vào đây').click()
  await expect(page.getByText('Đăng nhập', { exact: true })).toBeVisible()
})

test('a launch without a connection offers to try again', async ({ page }) => {
  await signIn(page, 'Trần Văn Bình')
  await openSettings(page, 'Trần Văn Bình')
  await answerIn(page, 'connection lost')
  await page.reload()
  // A toast says it too, for a moment.
  await expect(page.getByRole('main').getByText('Không có kết nối')).toBeVisible()
  await answerIn(page, 'usual')
  await page.getByText('Thử lại', { exact: true }).click()
  await openSettings(page, 'Trần Văn Bình')
})

test('when the session has ended, the same person goes on where they were', async ({ page, context }) => {
  await signIn(page, 'Nguyễn Thị An')
  await openSettings(page, 'Nguyễn Thị An')
  await answerIn(page, 'signed out')
  // A late request of the home may have brought the question up over the tabs already.
  await page.getByRole('tab', { name: 'Thông báo' }).dispatchEvent('click')
  await expect(page.getByText('Phiên đăng nhập đã hết')).toBeVisible()
  await expectAccessible(page)
  await answerIn(page, 'usual')
  const opened = context.waitForEvent('page')
  await page.getByText('Đăng nhập lại', { exact: true }).click()
  await (await opened).getByRole('link', { name: 'Nguyễn Thị An' }).click()
  await expect(page.getByText('Phiên đăng nhập đã hết')).toBeHidden()
  // What had failed loads by itself. Which notices stand on top depends on the journeys before this one.
  await expect(page.getByRole('heading', { name: 'Thông báo', level: 1 })).toBeVisible()
  await expect(page.getByRole('button', { name: /\d+ (giây|phút|giờ) trước/ }).first()).toBeVisible()
})
