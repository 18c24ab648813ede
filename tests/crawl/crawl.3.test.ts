/*
 * Calls `crawl` with 3 and 8 as soon as Jest loads it.
 */
import { crawl } from './crawl'

crawl(3, 8)
