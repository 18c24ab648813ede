import { expect, type Page } from '@playwright/test'

const api = process.env.API

export const signIn = async (page: Page, name: string) => {
  await page.goto('/')
  await page.getByText('Đăng nhập', { exact: true }).click()
  await page.getByRole('link', { name }).click()
}

/** The settings say who is signed in. */
export const openSettings = async (page: Page, name: string) => {
  await page.getByRole('tab', { name: 'Cài đặt' }).click()
  await expect(page.getByText(name)).toBeVisible()
}

/** How the services answer this page from now on. */
export const answerIn = async (page: Page, mood: string) => {
  await page.unroute(`**://*.${api}/**`)
  await page.route(`**://*.${api}/**`, asked =>
    asked.continue({ headers: { ...asked.request().headers(), 'x-sandbox-mood': mood } }),
  )
}
