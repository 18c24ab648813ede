import { misuse } from '@/core/misuse'
import { settings } from '@/core/settings'
import { features } from '@/features/all'
import { galleryPages } from '@/kit/gallery/pages'
import { widgetPages } from '@/widgets/gallery/pages'
import { shell } from './feature'

type Load = () => Promise<{ default: unknown }>

/** The showcase: every piece of the kit and of the widgets with its states. */
const gallery = () => ({
  Gallery: () => import('./GalleryScreen'),
  ...Object.fromEntries([...galleryPages, ...widgetPages].map(({ name, load }) => [name, load])),
})

/** Every registered route, of the shell and of all features. */
export const screens: Record<string, Load> = { ...(settings.hasGallery && gallery()) }
for (const { routes = [], screens: loadTable } of [shell, ...features]) {
  for (const name of routes) {
    if (name in screens) misuse(`Two routes are called "${name}": give the inner one a prefix`)
    else screens[name] = async () => (await loadTable!()).screens[name]!()
  }
}

/** Routes that come up over the page instead of covering it. */
export const sheets = new Set<string>(features.flatMap(feature => feature.sheets ?? []))
