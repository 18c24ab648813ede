/*
 * Calls `crawl` with 6 and 8 as soon as Jest loads it.
 */
import { crawl } from './crawl'

crawl(6, 8)
