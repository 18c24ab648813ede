/*
 * Calls `crawl` with 5 and 8 as soon as Jest loads it.
 */
import { crawl } from './crawl'

crawl(5, 8)
