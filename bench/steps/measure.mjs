import { percentile } from './report.mjs'

/** In the page: begins to watch, and leaves the time in `bench.time`. */
function watch([event, { shows, hides, moves, within }]) {
  const place = () => bench.placeOf(shows ?? hides ?? moves, within, !!moves)
  if (shows && place()) throw new Error(`"${shows}" shows already`)
  if (hides && !place()) throw new Error(`"${hides}" doesn't show`)
  let first
  const hasMoved = () => {
    const now = place()
    first ??= now
    return now && (now.top !== first.top || now.left !== first.left)
  }
  const isSo = shows ? place : hides ? () => !place() : hasMoved
  bench.time = undefined
  const begin = ({ timeStamp }) => {
    bench.time = bench.timeUntil(isSo, timeStamp)
  }
  addEventListener(event, begin, { once: true, capture: true })
}

async function timeFrom(page, event, act, until) {
  await page.evaluate(watch, [event, until])
  await act()
  return page.evaluate(() => bench.time)
}

const named = (page, name) =>
  page
    .getByText(name, { exact: true })
    .or(page.getByLabel(name, { exact: true }))
    .or(page.getByPlaceholder(name, { exact: true }))
    .filter({ visible: true })
    .first()

/** Taps what has this text, label or placeholder. */
export const tap = (page, name) => named(page, name).click()

/**
 * Milliseconds from a tap until a text `shows`, `hides` or `moves`, perhaps `within` a selector:
 * `timeTap(page, 'Chờ duyệt', { shows: 'Nghỉ ốm' })`.
 */
export const timeTap = (page, name, until) => timeFrom(page, 'pointerdown', () => tap(page, name), until)

/** The same from the last letter of a text typed into a field: `timeTyping(page, 'Tìm kiếm', 'Hà', { hides: 'Bình' })`. */
export async function timeTyping(page, field, text, until) {
  await named(page, field).fill(text.slice(0, -1))
  await page.evaluate(() => bench.rest())
  return timeFrom(page, 'beforeinput', () => page.keyboard.type(text.at(-1)), until)
}

/**
 * Scrolls for four seconds: the `frameTime` that 95 of 100 frames keep, and the most `rows` of a list at a time. What
 * is short would soon stand still: there the wheel turns `backAfter` so many steps.
 */
export async function scroll(page, { backAfter = Infinity } = {}) {
  await page.mouse.move(200, 400)
  const watching = page.evaluate(async () => {
    const times = []
    let rows = 0
    // Searching the whole page in every frame would cost what is being measured.
    const lists = new Set()
    addEventListener('scroll', ({ target }) => lists.add(target), { capture: true })
    let last = performance.now()
    const end = last + 4000
    while (last < end) {
      const now = await new Promise(requestAnimationFrame)
      times.push(now - last)
      last = now
      for (const list of lists) rows = Math.max(rows, list.querySelectorAll('[style*=flow-root]').length)
    }
    return { times, rows, hasScrolled: lists.size > 0 }
  })
  // As fast as a thumb flings: some 4,000 points a second.
  for (let step = 0; step < 100; step++) {
    await page.mouse.wheel(0, Math.floor(step / backAfter) % 2 ? -120 : 120)
    await page.waitForTimeout(30)
  }
  const { times, rows, hasScrolled } = await watching
  if (!hasScrolled) throw new Error('Nothing has scrolled')
  // No row at all means that they weren't recognised, not that the list is light.
  return { frameTime: percentile(times, 0.95), rows: rows || Number.NaN }
}
