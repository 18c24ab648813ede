import { openHome, phoneOf } from './steps/pages.mjs'
import { report } from './steps/report.mjs'

/** A request that has gone through twenty pairs of hands, opened as a notice does: by its id alone. */
export default async function requestDetail() {
  const page = await phoneOf('An')
  await openHome(page)
  const { waves } = await page.evaluate(() => bench.openInWaves('DetailTicketInternal', { data: { id: '1612' } }))
  const history = page.getByRole('button', { name: /đã chuyển xử lý đến/ })
  const isWhole = (await history.count()) >= 17 && !(await page.getByText('--', { exact: true }).count())
  const forPeople = waves.flat().filter(({ address }) => /getListByCondition|getColleague/.test(address))
  report('Round trips in a row until a request shows with its history', isWhole ? waves.length : Infinity, 'trips', 3)
  report('Requests for its twenty people', isWhole ? forPeople.length : Infinity, 'requests', 1)
  await page.close()
}
