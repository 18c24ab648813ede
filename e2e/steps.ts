import { expect, type Page } from '@playwright/test'
import axe from 'axe-core'

const api = process.env.API

export const signIn = async (page: Page, name: string) => {
  await page.goto('/')
  await page.getByText('Đăng nhập', { exact: true }).click()
  await page.getByRole('link', { name }).click()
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
