import { expect, type Page } from '@playwright/test'
import axe from 'axe-core'

const api = process.env.API

export const signIn = async (page: Page, name: string) => {
  await page.goto('/')
  await page.getByText('Đăng nhập', { exact: true }).click()
  await page.getByRole('link', { name }).click()
}

/** Screens beneath the one in front stay in the document. */
const inFront = (page: Page) => page.locator(':not([aria-hidden=true] *, [inert] *)').filter({ visible: true })
export const text = (page: Page, words: string | RegExp) => page.getByText(words, { exact: true }).and(inFront(page))
export const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true })
export const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true })
export const sheet = (page: Page) => page.getByRole('dialog')

export async function openFromMenu(page: Page, name: string | RegExp) {
  await page.getByRole('tab', { name: 'Tiện ích' }).click()
  await button(page, name).last().click()
}

export async function openNotice(page: Page, words: string | RegExp) {
  await page.getByRole('tab', { name: 'Thông báo' }).click()
  await page.getByText(words).and(inFront(page)).first().click()
}

/** A picture of the page itself, from the photo library. */
export async function addPhoto(page: Page, name: string) {
  const buffer = await page.screenshot({ clip: { x: 0, y: 0, width: 120, height: 120 } })
  await button(page, /^Thêm hình ảnh/).click()
  await button(page, 'Chọn từ thư viện').click()
  const chooser = page.waitForEvent('filechooser')
  await button(page, 'Thêm từ máy này').click()
  await (await chooser).setFiles({ name, mimeType: 'image/png', buffer })
  await button(page, /^Xong/).click()
}

/** The settings say who is signed in. */
export const openSettings = async (page: Page, name: string) => {
  await page.getByRole('tab', { name: 'Cài đặt' }).click()
  await expect(page.getByRole('button', { name: new RegExp(`${name}.+ - `) })).toBeVisible()
}

/** How the services answer this page from now on. */
export const answerIn = async (page: Page, mood: string) => {
  await page.unroute(`**://*.${api}/**`)
  await page.route(`**://*.${api}/**`, asked =>
    asked.continue({ headers: { ...asked.request().headers(), 'x-sandbox-mood': mood } }),
  )
}

/** Too pale by the usual measure, but the product's own: its sky blue and two greys. */
const fixedColours = ['#2979ff', '#9e9e9e', '#81899b']
const pageRules = ['region', 'landmark-one-main', 'page-has-heading-one']

export async function barriersOn(page: Page, ownColours: string[] = []) {
  await page.evaluate(axe.source)
  const { violations } = await page.evaluate(() =>
    (window as unknown as { axe: typeof axe }).axe.run({ rules: { 'label-content-name-mismatch': { enabled: true } } }),
  )
  const hasFixedColour = ({ data }: axe.CheckResult) =>
    [...fixedColours, ...ownColours].some(one => [data?.fgColor, data?.bgColor].includes(one))
  return violations
    .filter(({ id, impact }) => impact === 'critical' || impact === 'serious' || pageRules.includes(id))
    .flatMap(({ id, nodes }) =>
      nodes
        .filter(({ any }) => !any.some(hasFixedColour))
        .map(({ html, failureSummary }) => `${id}: ${html}\n${failureSummary}`),
    )
}

/**
 * What stands on the page puts nothing serious in the way of a screen reader, a keyboard or weak eyes, and has its
 * landmarks and its title. Call it when the screen's content has come. `ownColours` are fixed on that screen alone.
 */
export const expectAccessible = (page: Page, ownColours: string[] = []) =>
  // What is still fading in is too pale for a moment.
  expect.poll(() => barriersOn(page, ownColours), { timeout: 10_000 }).toEqual([])
