import { crawl } from '../../../../tests/crawl/crawl'
import { samples } from './samples'

crawl(samples)
