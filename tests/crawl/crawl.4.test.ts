/*
 * Calls `crawl` with 4 and 8 as soon as Jest loads it.
 */
import { crawl } from './crawl'

crawl(4, 8)
