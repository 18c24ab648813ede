import { crawl } from '../../../../tests/crawl/crawl'
import { widgetPages } from './pages'

crawl(Object.fromEntries(widgetPages.map(({ name }) => [name, {}])))
