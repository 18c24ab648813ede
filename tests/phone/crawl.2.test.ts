import { crawl } from './crawl'

crawl(2, 2)
