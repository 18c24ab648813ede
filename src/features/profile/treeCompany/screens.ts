/*
 * Maps each route to a dynamic import, so a screen's module is requested when its loader runs.
 */
import type { Screens } from '@/navigation/routes'

export const screens = {
  TreeCompany: () => import('./TreeCompanyMainScreen'),
  TreeCompanyTreeView: () => import('./TreeView'),
  TreeCompanySearch: () => import('./Search'),
  GalleryStructure: () => import('./StructurePage'),
} satisfies Screens
