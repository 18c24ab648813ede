import { crawl } from '../../../tests/crawl/crawl'
import { publishedPages } from './pages'

crawl(Object.fromEntries(publishedPages.map(({ name }) => [name, {}])))
