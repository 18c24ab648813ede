import { scroll, tap, timeTap } from './steps/measure.mjs'
import { openRoute, signedInAs } from './steps/pages.mjs'
import { report } from './steps/report.mjs'
import { tellSandbox } from './steps/stage.mjs'

const rest = page => page.evaluate(() => bench.rest())

/** In the page: milliseconds from the arrival of the next schedule until a shift of it is in sight. */
function watchAnswer() {
  const watcher = new PerformanceObserver(entries => {
    const answer = entries.getEntries().find(({ name }) => name.includes('getShift_store'))
    if (!answer) return
    watcher.disconnect()
    bench.time = bench.timeUntil(() => bench.placeOf('08:00 - 17:00'), answer.responseEnd)
  })
  bench.time = undefined
  watcher.observe({ type: 'resource' })
}

export default async function storeSchedule() {
  await tellSandbox('/attendance/largeStore')
  const page = await signedInAs('Bình')
  await openRoute(page, 'rpzkStoreSchedule')
  await tap(page, 'Ngày')
  await tap(page, 'Tuần')
  // The last page has only people who work every day.
  for (let turn = 0; turn < 18; turn++) await tap(page, 'Nhân viên sau')
  await rest(page)
  const turnTime = await timeTap(page, 'Nhân viên sau', { shows: 'Nhân viên 58 - 60' })
  report('The next three of 60 employees', turnTime, 'ms', 300)
  await rest(page)

  // The grid is emptied at the tap, so whatever shift shows after the answer is one of the new week.
  await page.evaluate(watchAnswer)
  await tap(page, 'Tuần sau')
  await page.waitForFunction(() => bench.time)
  report('The next week of 60 employees, from its answer', await page.evaluate(() => bench.time), 'ms', 300)
  await rest(page)

  const { frameTime } = await scroll(page, { backAfter: 2 })
  report('95 of 100 frames in the week of a store of 60', frameTime, 'ms', 50)
  report('Drawn at a time', (await page.getByText(/^\d\d:\d\d - \d\d:\d\d$/).count()) || Number.NaN, 'boxes', 100)
}
