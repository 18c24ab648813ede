/*
 * Crawls the filter screens with their samples, then one filter and its picker for each of the
 * client staff.
 */
import { clientStaff } from '../../../../../sandbox/company'
import { crawl } from '../../../../../tests/crawl/crawl'
import { samples } from './samples'

crawl(samples)

describe.each(clientStaff.all())('$role', ({ fullName }) => {
  // The last word: 'Lê Thu Hà' gives 'Hà'.
  const as = fullName.split(' ').at(-1)
  crawl({
    Fillter_TFExternal_Assign: { as },
    Fillter_TFExternal_Ass_Content: { as, params: { title: 'Người chịu trách nhiệm', type: 4 } },
  })
})
