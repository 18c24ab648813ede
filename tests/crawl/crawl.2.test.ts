/*
 * Calls `crawl` with 2 and 8 as soon as Jest loads it.
 */
import { crawl } from './crawl'

crawl(2, 8)
