import type { ComponentType } from 'react'
import { settings } from '../core/settings'
import { features } from '../features'
import { galleryPages } from '../kit/gallery/pages'
import { widgetPages } from '../widgets/gallery/pages'
import { shell } from './feature'

type Load = () => Promise<{ default: ComponentType<never> }>

/** The showcase: every piece of the kit and of the widgets with its states. */
const gallery = () => ({
  Gallery: () => import('./GalleryScreen'),
  ...Object.fromEntries([...galleryPages, ...widgetPages].map(({ name, load }) => [name, load])),
})

/** Every registered route, of the shell and of all features. */
export const screens = Object.assign(
  {},
  shell.routes,
  settings.hasGallery && gallery(),
  ...features.map(({ routes }) => routes),
) as Record<string, Load>

/** Routes that come up over the page instead of covering it. */
export const sheets = new Set<string>(features.flatMap(feature => feature.sheets ?? []))
