import { crawl } from '../../../../tests/crawl/crawl'
import { libraryPages } from './pages'

crawl(Object.fromEntries(libraryPages.map(({ name }) => [name, {}])))
