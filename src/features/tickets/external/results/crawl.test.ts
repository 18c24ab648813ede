import { crawl } from '../../../../../tests/crawl/crawl'
import { samples, storeIn } from './samples'

crawl(samples)

describe.each([
  ['Quyên', 7201],
  ['Vân', 7406],
  ['Đạt', 7504],
])('as %s', (as, ticketId) => crawl({ DetailTicketDepart: { as, params: storeIn(ticketId) } }))
