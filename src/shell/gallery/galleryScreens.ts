import { screens as ofKit } from '@/kit/gallery/screens'
import { screens as ofPublished } from '@/published/gallery/screens'

export const screens = { Gallery: () => import('./GalleryScreen'), ...ofKit, ...ofPublished }
