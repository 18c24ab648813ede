/*
 * Registers the chooser's screens with the navigation and adds their params to its route types,
 * with the gallery route only where the settings have a gallery.
 */
import { settings } from '@/core/settings'
import { feature } from '@/navigation/routes'
import type { Choice } from './choice'
import type { SearchParams, TreeCompanyParams } from './params'

declare module '@/navigation/routes' {
  interface Routes {
    TreeCompany: TreeCompanyParams | undefined
    TreeCompanyTreeView: (TreeCompanyParams & { choice?: Choice }) | undefined
    TreeCompanySearch: SearchParams | undefined
    GalleryStructure: undefined
  }
}

const routes = ['TreeCompany', 'TreeCompanyTreeView', 'TreeCompanySearch'] as const

export const treeCompany = feature({
  routes: [...routes, ...(settings.hasGallery ? (['GalleryStructure'] as const) : [])],
  rising: [...routes],
  // The dynamic import puts off loading the screens until this function is called.
  screens: () => import('./screens'),
})
