import { timeKeys } from './steps/forms.mjs'
import { scroll, timeTyping } from './steps/measure.mjs'
import { openRoute, signedInAs } from './steps/pages.mjs'
import { median, report, rounds } from './steps/report.mjs'
import { tellSandbox } from './steps/stage.mjs'

/** The search waits that long for the next letter. */
const pause = 500
const search = 'Tìm tên cửa hàng'

/** The results of a work that went out to 3,000 stores. */
export default async function deployStores() {
  await tellSandbox('/largeRollout')
  const page = await signedInAs('Hà')
  await openRoute(page, 'ListDepart_Deploy', {
    data_params: { deploymentId: 590, name: 'Chụp bảng hiệu mới' },
    itemCode: '590-1',
  })
  await page.getByText('Cửa hàng Lê Lai 1', { exact: true }).filter({ visible: true }).waitFor()
  const { frameTime, rows } = await scroll(page)
  report('95 of 100 frames in a list of 3,000 stores', frameTime, 'ms', 50)
  report('Drawn at a time', rows, 'rows', 100)

  // A list that still coasts takes the focus out of every field.
  await page.waitForTimeout(1000)
  const { letter } = await timeKeys(page, search, 'a')
  report('A typed letter of the search shows after', letter, 'ms', 100)
  const results = await rounds(5, async () => {
    await page.getByLabel(search).filter({ visible: true }).fill('')
    await page.waitForTimeout(pause)
    await page.evaluate(() => bench.rest())
    return (await timeTyping(page, search, '99', { shows: 'Cửa hàng Lê Lai 99' })) - pause
  })
  report('Its results, after the pause', median(results), 'ms', 100)
}
