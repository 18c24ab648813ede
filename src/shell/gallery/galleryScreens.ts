import { screens as ofKit } from '@/kit/gallery/screens'
import { screens as ofLibrary } from '@/libComponents/gallery/screens'
import { screens as ofWidgets } from '@/widgets/gallery/screens'

export const screens = { Gallery: () => import('./GalleryScreen'), ...ofKit, ...ofWidgets, ...ofLibrary }
