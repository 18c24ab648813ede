import { crawl } from '../../../../tests/crawl/crawl'
import { samples } from './samples'

crawl(samples)
crawl({ Discuss: { params: { type: 'Rating' } } })
crawl({ Discuss: { params: { type: 'GroupTab' } } })
