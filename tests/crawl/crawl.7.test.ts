/*
 * Calls `crawl` with 7 and 8 as soon as Jest loads it.
 */
import { crawl } from './crawl'

crawl(7, 8)
