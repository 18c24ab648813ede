import { openHome, phoneOf } from './steps/pages.mjs'
import { report } from './steps/report.mjs'

const lists = [
  ['Trường', 'MaintenManager'],
  ['Bình', 'MaintenCreate'],
].flatMap(([name, route]) => ['', 'SCM', 'IOT'].map(type => [name, route + type]))
// In charge by job title: her zone must be read before the rows.
lists.push(['Châu', 'MaintenManagerIOT'])

const asksForRows = ({ body }) => /\bcampaigntasks(list)?\b/.test(body)

/** The handler's and the requester's list of each type, on a phone that has opened none of them yet. */
export default async function ticketLists() {
  for (const [name, route] of lists) {
    const page = await openHome(await phoneOf(name))
    const { waves } = await page.evaluate(given => bench.openInWaves(given), route)
    const hasRows = (await page.getByText(/^(BT|HH|KT)\d{5}$/).count()) > 1
    const trips = waves.findIndex(wave => wave.some(asksForRows)) + 1
    report(
      `Round trips in a row until ${route} shows ${name} its rows`,
      hasRows && trips ? trips : Infinity,
      'trips',
      3,
    )
    report(`Requests that the rows of ${name}'s ${route} make`, waves.slice(trips).flat().length, 'requests', 0)
    await page.close()
  }
}
