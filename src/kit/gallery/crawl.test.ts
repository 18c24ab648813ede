import { crawl } from '../../../tests/crawl/crawl'
import { galleryPages } from './pages'

crawl({ Gallery: {}, ...Object.fromEntries(galleryPages.map(({ name }) => [name, {}])) })
