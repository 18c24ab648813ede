import { screens as ofKit } from '@/kit/gallery/screens'
import { screens as ofLibrary } from '@/published/gallery/libComponents/screens'
import { screens as ofWidgets } from '@/published/gallery/widgets/screens'

export const screens = { Gallery: () => import('./GalleryScreen'), ...ofKit, ...ofWidgets, ...ofLibrary }
