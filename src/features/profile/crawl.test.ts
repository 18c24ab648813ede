/*
 * Runs the shared crawl over this feature's own samples.
 */
import { crawl } from '../../../tests/crawl/crawl'
import { own } from './samples'

crawl(own)
