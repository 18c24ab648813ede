/*
 * Opens a long mail thread, times how soon its first message is in sight after the answer, then
 * measures scrolling. The page itself takes the time and leaves it in `bench.time`, where the
 * script collects it.
 */
import { scroll } from './steps/measure.mjs'
import { openRoute, signedInAs } from './steps/pages.mjs'
import { report } from './steps/report.mjs'
import { tellSandbox } from './steps/stage.mjs'

/** In the page: milliseconds from the arrival of the thread until the words of its first message are in sight. */
function watchAnswer() {
  const watcher = new PerformanceObserver(entries => {
    const answer = entries.getEntries().find(({ name }) => name.includes('getMailDetail'))
    if (!answer) return
    watcher.disconnect()
    // Counted from the end of the response, so the time until this callback runs is included.
    bench.time = bench.timeUntil(() => bench.placeOf('Báo cáo ngày thứ 1', '[role=article]'), answer.responseEnd)
  })
  // A value left from before would end the wait for `bench.time` at once.
  bench.time = undefined
  watcher.observe({ type: 'resource' })
}

export default async function mailThread() {
  await tellSandbox('/longThread')
  const page = await signedInAs('An')
  // The observer hears only of requests that finish after it starts, so it must stand before the
  // route opens.
  await page.evaluate(watchAnswer)
  await openRoute(page, 'DetailMail', { row: { id: 7900, mailInfo: { isReaded: true } }, isNameActive: 'inbox?' })
  await page.waitForFunction(() => bench.time)
  report('The first of 30 messages with 200 KB, from their answer', await page.evaluate(() => bench.time), 'ms', 500)

  const { frameTime } = await scroll(page)
  report('95 of 100 frames in that thread', frameTime, 'ms', 50)
}
