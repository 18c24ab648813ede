import { newPage, scriptsUntil, slowDown } from './pages.mjs'
import { median, rounds } from './report.mjs'
import { stage } from './stage.mjs'

async function start(address) {
  const page = await newPage()
  await slowDown(page)
  await page.addInitScript(() => {
    const look = () => {
      if (document.body?.textContent.includes('Đăng nhập')) globalThis.shownAt = performance.now()
      else requestAnimationFrame(look)
    }
    look()
  })
  await page.goto(address)
  const time = await (await page.waitForFunction(() => globalThis.shownAt)).jsonValue()
  const size = address === stage.app ? await scriptsUntil(page, time) : undefined
  await page.close()
  return { time, size }
}

async function measure() {
  // The first round warms the machine.
  const [, ...all] = await rounds(10, async () => ({ app: await start(stage.app), empty: await start(stage.empty) }))
  return {
    time: median(all.map(({ app }) => app.time)),
    size: median(all.map(({ app }) => app.size)),
    emptyTime: median(all.map(({ empty }) => empty.time)),
  }
}

let measured
/**
 * The `time` until the sign-in screen shows, the `size` of the scripts before it, and the `emptyTime` of an empty
 * application. Measured once in a run: other limits go by this time, so that they hold on any machine.
 */
export const signInScreen = () => (measured ??= measure())
