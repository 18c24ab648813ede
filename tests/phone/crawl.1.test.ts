import { crawl } from './crawl'

crawl(1, 2)
