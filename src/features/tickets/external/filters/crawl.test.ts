import { clientStaff } from '../../../../../sandbox/company'
import { crawl } from '../../../../../tests/crawl/crawl'
import { samples } from './samples'

crawl(samples)

describe.each(clientStaff.all())('$role', ({ fullName }) => {
  const as = fullName.split(' ').at(-1)
  crawl(Object.fromEntries(Object.entries(samples).map(([route, sample]) => [route, { ...sample, as }])))
})
