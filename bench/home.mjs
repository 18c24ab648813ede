import { phoneOf, scriptsUntil, slowDown } from './steps/pages.mjs'
import { median, report, rounds } from './steps/report.mjs'
import { signInScreen } from './steps/signInScreen.mjs'
import { stage } from './steps/stage.mjs'

/** What loaded before the features had their screens, and what all of them together may add. */
const mostKilobytes = 404 + 40

/** A start as on every morning: with a stored sign-in. */
async function morning() {
  const page = await phoneOf('An')
  await slowDown(page)
  await page.addInitScript(() => {
    let openedAt
    const look = () => {
      const now = performance.now()
      // The last moment of the launch check is the first of the home.
      if (document.querySelector('[aria-label="Đang đăng nhập"]')) openedAt = now
      else if (openedAt && document.body.textContent.includes('Hộp thư')) {
        globalThis.home = { openedAt, shownAt: now }
        return
      }
      requestAnimationFrame(look)
    }
    requestAnimationFrame(look)
  })
  await page.goto(stage.app)
  const { openedAt, shownAt } = await (await page.waitForFunction(() => globalThis.home)).jsonValue()
  const size = await scriptsUntil(page, shownAt)
  await page.close()
  return { time: shownAt - openedAt, size }
}

export default async function home() {
  const signIn = await signInScreen()
  const all = await rounds(3, morning)
  report('Scripts until the home shows, compressed', median(all.map(({ size }) => size)), 'KB', mostKilobytes)
  report(
    'From the launch check to first content, against sign-in',
    median(all.map(({ time }) => time)),
    'ms',
    signIn.time,
  )
}
