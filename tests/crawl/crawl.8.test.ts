/*
 * Calls `crawl` with 8 and 8 as soon as Jest loads it.
 */
import { crawl } from './crawl'

crawl(8, 8)
