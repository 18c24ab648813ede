/*
 * Scrolls through the large folder, then switches its order back and forth and reports the median
 * time of a switch. The sandbox is told of the folder first, and measuring starts once a file of
 * it is in sight.
 */
import { scroll, tap, timeTap } from './steps/measure.mjs'
import { openRoute, signedInAs } from './steps/pages.mjs'
import { median, report, rounds } from './steps/report.mjs'
import { tellSandbox } from './steps/stage.mjs'

const fromA = { name: 'Tên từ A đến Z', first: 'Ảnh kệ hàng 1001.pdf' }
const fromZ = { name: 'Tên từ Z đến A', first: 'Phiếu nhập kho 998.jpg' }

/** A folder of the library with 5,000 files. */
export default async function documents() {
  await tellSandbox('/largeFolder')
  const page = await signedInAs('An')
  await openRoute(page, 'DocumentLibrary', { dataId: 'large', namePage: 'Lưu trữ' })
  await page.getByText(fromA.first).waitFor()
  const { frameTime, rows } = await scroll(page)
  report('95 of 100 frames in a folder of 5,000 files', frameTime, 'ms', 50)
  report('Drawn at a time', rows, 'rows', 100)

  // The control bears the name of the order in force, so a round taps that name and then the
  // other. Swapping the two afterwards keeps this true: six rounds time three switches each way.
  let [now, next] = [fromA, fromZ]
  const times = await rounds(6, async () => {
    await tap(page, now.name)
    await page.waitForTimeout(600)
    const time = await timeTap(page, next.name, { shows: next.first })
    await page.waitForTimeout(600)
    ;[now, next] = [next, now]
    return time
  })
  report('Its files stand in another order after', median(times), 'ms', 200)
}
