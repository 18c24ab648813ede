/*
 * Takes the median of nine taps that open a sheet, closing it with Escape after each.
 */
import { timeTap } from './steps/measure.mjs'
import { openRoute, signedInAs } from './steps/pages.mjs'
import { median, report, rounds } from './steps/report.mjs'

export default async function sheet() {
  const page = await signedInAs('An')
  await openRoute(page, 'GallerySheets')
  const times = await rounds(9, async () => {
    const time = await timeTap(page, 'Loại phép', { moves: 'Phép năm', within: '[role=dialog]' })
    // The time ends at the first change of place, while the sheet may still be moving.
    await page.waitForTimeout(600)
    await page.keyboard.press('Escape')
    await page.waitForTimeout(600)
    return time
  })
  report('From a tap until the sheet moves', median(times), 'ms', 100)
}
