/*
 * Gives ten criteria the mark "Đạt" one by one, reports the median time until mark and score show
 * it, then scrolls the list. Each round sets its watcher in the page before it clicks.
 */
import { scroll } from './steps/measure.mjs'
import { openRoute, signedInAs } from './steps/pages.mjs'
import { median, report, rounds } from './steps/report.mjs'

/** In the page: times the next tap until the result is chosen and the score counts it. */
function watchMark(option) {
  // Elements around the score begin with the same text, so only one without children counts.
  const score = [...document.querySelectorAll('div')].findLast(
    ({ childElementCount, textContent }) => !childElementCount && /^Đã chấm \d/.test(textContent),
  )
  const before = score.textContent
  // Both must hold: the option may show as chosen before the score has changed.
  const isTaken = () => option.ariaChecked === 'true' && score.textContent !== before
  const begin = ({ timeStamp }) => {
    bench.time = bench.timeUntil(isTaken, timeStamp)
  }
  // Capturing hears the tap before the option's own handlers, and `once` leaves no listener for
  // the next round.
  addEventListener('pointerup', begin, { once: true, capture: true })
}

/** Scoring a check-list of 300 criteria. */
export default async function scoring() {
  const page = await signedInAs('Thảo')
  await openRoute(page, 'DetailCheckPoint', { data: { id: 7006 }, statusPoint: 1 })
  const times = await rounds(10, async () => {
    // Marked options no longer match, so each round takes the next criterion.
    const option = page.getByRole('radio', { name: 'Đạt', exact: true, checked: false }).first()
    await page.evaluate(() => bench.rest())
    // The handle ties watcher and click to one element, whatever the locator would match later.
    const chosen = await option.elementHandle()
    await chosen.evaluate(watchMark)
    await chosen.click()
    return page.evaluate(() => bench.time)
  })
  report('A mark and the new score show after', median(times), 'ms', 100)
  const { frameTime, rows } = await scroll(page)
  report('95 of 100 frames in a check-list of 300 criteria', frameTime, 'ms', 50)
  report('Criteria that exist at a time', rows, 'rows', 40)
}
