import { crawl } from '../../../../../tests/crawl/crawl'

// The detail's own crawl has the request that waits. Each later step has other buttons and sheets.
describe.each([
  ['to be taken', '1602'],
  ['to be answered', '1603'],
  ['to be completed', '1613'],
])('a request %s', (_, id) => crawl({ DetailTicketInternal: { as: 'Dũng', params: { data: { id } } } }))
