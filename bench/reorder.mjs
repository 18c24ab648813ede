import { openRoute, signedInAs } from './steps/pages.mjs'
import { percentile, report } from './steps/report.mjs'

/** In the page: the times of all frames until the list has stood at its end for a while, or a minute has passed. */
async function framesUntilEnd() {
  const times = []
  let last = await new Promise(requestAnimationFrame)
  const end = last + 60_000
  let scrolledAt = Infinity
  const note = () => {
    scrolledAt = last
  }
  addEventListener('scroll', note, { capture: true })
  // Frames in which the list stands still would only flatter the figure.
  while (last < end && last - scrolledAt < 2000) {
    const now = await new Promise(requestAnimationFrame)
    if (last - scrolledAt < 100 && scrolledAt < Infinity) times.push(now - last)
    last = now
  }
  return times
}

/** The first of Khang's 200 tasks is held at the lower edge until it is the last. Pages load on the way. */
export default async function reorder() {
  const page = await signedInAs('Khang')
  await openRoute(page, 'TaskAssignToMe')
  const titles = page.getByText(/^\[.+\] /)
  const first = await titles.first().textContent()
  await titles.first().hover()
  await page.mouse.down()
  await page.waitForFunction(() => document.querySelector('[style*=grabbing]'))
  const watching = page.evaluate(framesUntilEnd)
  await page.mouse.move(200, page.viewportSize().height - 4, { steps: 30 })
  const times = await watching
  const saving = page.waitForRequest(/updatePositionTask/)
  await page.mouse.up()
  const isLast = !(await saving).url().includes('next_id') && (await titles.last().textContent()) === first
  if (!isLast) throw new Error("The row didn't reach the end of the list")
  report('95 of 100 frames while a row is dragged through 200 tasks', percentile(times, 0.95), 'ms', 50)
}
