import { misuse } from '@/core/misuse'
import { settings } from '@/core/settings'
import { features } from '@/features/all'
import { galleryPages } from '@/kit/gallery/pages'
import { publishedPages } from '@/published/gallery/pages'
import { shell } from './feature'

type Load = () => Promise<{ default: unknown }>

type Table = { routes?: string[]; screens?: () => Promise<{ screens: Record<string, unknown> }> }

/** The showcase: every piece of the kit, and what is published, with its states. */
const gallery = (): Table => ({
  routes: ['Gallery', ...[...galleryPages, ...publishedPages].map(({ name }) => name)],
  screens: () => import('./gallery/galleryScreens'),
})

const tables: Table[] = [...(settings.hasGallery ? [gallery()] : []), shell, ...features]

/** Every registered route, of the shell and of all features. */
export const screens: Record<string, Load> = {}
for (const { routes = [], screens: loadTable } of tables) {
  for (const name of routes) {
    if (name in screens) misuse(`Two routes are called "${name}": give the inner one a prefix`)
    else screens[name] = async () => ((await loadTable!()).screens[name] as Load)()
  }
}

/** With its table at hand, a screen's scripts come in one round trip instead of two. */
export const loadTables = () => Promise.all(tables.map(table => table.screens?.()))

export const rising = new Set<string>(features.flatMap(feature => feature.rising ?? []))

export const noSwipeBack = new Set<string>(features.flatMap(feature => feature.noSwipeBack ?? []))
