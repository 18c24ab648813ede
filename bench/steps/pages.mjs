import { readFileSync } from 'node:fs'
import { gzipSync } from 'node:zlib'
import { stage } from './stage.mjs'

/** A phone that has loaded nothing yet. Closing the page ends it. */
export const newPage = storageState =>
  stage.browser.newPage({
    viewport: { width: 390, height: 844 },
    locale: 'vi-VN',
    timezoneId: 'Asia/Ho_Chi_Minh',
    storageState,
  })

/** From now on the page's processor is four times slower. */
export const slowDown = async page =>
  (await page.context().newCDPSession(page)).send('Emulation.setCPUThrottlingRate', { rate: 4 })

const isSignedIn = () => globalThis.openRoute?.isSignedIn()

async function signIn(name) {
  const page = await newPage()
  await page.goto(stage.app)
  await page.getByText('Đăng nhập', { exact: true }).click()
  await page
    .getByRole('link', { name: new RegExp(`(^| )${name}( |$)`) })
    .first()
    .click()
  await page.waitForFunction(isSignedIn)
  const stored = await page.context().storageState({ indexedDB: true })
  await page.close()
  return stored
}

const signIns = new Map()
const tenMinutes = 600_000

/** A phone on which this person has signed in before. The sign-in is renewed long before its token would be. */
export async function phoneOf(name) {
  if (!(Date.now() - signIns.get(name)?.at < tenMinutes)) signIns.set(name, { at: Date.now(), stored: signIn(name) })
  return newPage(await signIns.get(name).stored)
}

/** Starts the application and waits until its home has come to rest. */
export async function openHome(page) {
  await page.addInitScript({ path: `${import.meta.dirname}/inPage.js` })
  await page.goto(stage.app)
  await page.waitForFunction(isSignedIn)
  // Its feed draws further posts a quarter of a second apart; what they ask isn't the next screen's doing.
  await page.evaluate(() => bench.rest(24))
  return page
}

/** The home of a person of the sandbox, by their given name, on the slow processor. */
export async function signedInAs(name) {
  const page = await openHome(await phoneOf(name))
  await slowDown(page)
  return page
}

/** Opens a route and waits until it has come to rest. */
export async function openRoute(page, route, params) {
  if (!(await page.evaluate(given => openRoute(...given), [route, params]))) throw new Error(`No route "${route}"`)
  await page.evaluate(() => bench.rest())
}

/** Compressed kilobytes of the scripts that had arrived at that moment of the page's life. */
export async function scriptsUntil(page, moment) {
  const entries = await page.evaluate(() => performance.getEntriesByType('resource').map(entry => entry.toJSON()))
  const paths = entries.filter(({ responseEnd }) => responseEnd < moment).map(({ name }) => new URL(name).pathname)
  return [...new Set(paths)]
    .filter(path => path.endsWith('.js'))
    .reduce((sum, path) => sum + gzipSync(readFileSync(stage.folder + decodeURI(path)), { level: 9 }).length / 1024, 0)
}
