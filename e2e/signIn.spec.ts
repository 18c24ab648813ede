import { expect, type Page, test } from '@playwright/test'

const api = process.env.API

export const signIn = async (page: Page, name: string) => {
  await page.goto('/')
  await page.getByText('Đăng nhập', { exact: true }).click()
  await page.getByRole('link', { name }).click()
}

/** How the services answer this page from now on. */
export const answerIn = async (page: Page, mood: string) => {
  await page.unroute(`**://*.${api}/**`)
  await page.route(`**://*.${api}/**`, asked =>
    asked.continue({ headers: { ...asked.request().headers(), 'x-sandbox-mood': mood } }),
  )
}

test('somebody signs in, stays signed in after a reload, and signs out', async ({ page }) => {
  await signIn(page, 'Nguyễn Thị An')
  await expect(page.getByText('Xin chào, Nguyễn Thị An')).toBeVisible()
  expect(new URL(page.url()).search).toBe('')

  await page.reload()
  await expect(page.getByText('Xin chào, Nguyễn Thị An')).toBeVisible()

  await page.getByText('Đăng xuất', { exact: true }).click()
  await expect(page.getByText('Đã đăng xuất')).toBeVisible()
  await expect(page.getByText('Đăng nhập', { exact: true })).toBeVisible()
  await page.reload()
  await expect(page.getByText('Đăng nhập', { exact: true })).toBeVisible()
})

test('an account that was not accepted says so and lets another one in', async ({ page }) => {
  await signIn(page, 'Đỗ Hải Yến')
  await expect(page.getByText('Úiii! Hình như là bạn chưa thể truy cập')).toBeVisible()
  await page.getByText('nhấn vào đây').click()
  await expect(page.getByText('Đăng nhập', { exact: true })).toBeVisible()
})

test('a launch without a connection offers to try again', async ({ page }) => {
  await signIn(page, 'Trần Văn Bình')
  await expect(page.getByText('Xin chào, Trần Văn Bình')).toBeVisible()
  await answerIn(page, 'connection lost')
  await page.reload()
  await expect(page.getByText('Không có kết nối')).toBeVisible()
  await answerIn(page, 'usual')
  await page.getByText('Thử lại').click()
  await expect(page.getByText('Xin chào, Trần Văn Bình')).toBeVisible()
})

test('when the session has ended, the same person goes on where they were', async ({ page, context }) => {
  await signIn(page, 'Võ Minh Khang')
  await expect(page.getByText('Xin chào, Võ Minh Khang')).toBeVisible()
  await answerIn(page, 'signed out')
  await page.getByText('Hồ sơ của tôi').click()
  await expect(page.getByText('Phiên đăng nhập đã hết')).toBeVisible()
  await answerIn(page, 'usual')
  const opened = context.waitForEvent('page')
  await page.getByText('Đăng nhập lại', { exact: true }).click()
  await (await opened).getByRole('link', { name: 'Võ Minh Khang' }).click()
  await expect(page.getByText('Phiên đăng nhập đã hết')).toBeHidden()
  await expect(page.getByText('Xin chào, Võ Minh Khang')).toBeVisible()
})
