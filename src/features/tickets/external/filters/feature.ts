import type { FilterPick } from '@/kit/lists/filterLines'
import { feature } from '@/navigation/routes'
import type { Criteria, HandlingFilter } from './query'

export type FilterParams = {
  /** What the list filters by now. */
  dataSubmid?: HandlingFilter
  /** What the filter began with, before the user changed anything. */
  start?: Criteria
  getSubmit?: (filter: HandlingFilter, start: Criteria) => void
  clearFill?: () => void
  /** The list doesn't go by departments. */
  hide_receiver?: boolean
}

declare module '@/navigation/routes' {
  interface Routes {
    Fillter_TFExternal_Assign: FilterParams | undefined
    Fillter_TFExternal_Ass_Content: FilterPick
    Fillter_TFExternal_Assign_PXD: FilterParams | undefined
    Fillter_TFExternal_Ass_Content_PXD: FilterPick
    Fillter_TFExternal_Follow: FilterParams | undefined
    Fillter_TFExternal_Follow_Content: FilterPick
    Fillter_TFExternal_Follow_PXD: FilterParams | undefined
    Fillter_TFExternal_Follow_Content_PXD: FilterPick
  }
}

/** What the lists of customer tickets are narrowed by. */
export const externalFilters = feature({
  routes: [
    'Fillter_TFExternal_Assign',
    'Fillter_TFExternal_Ass_Content',
    'Fillter_TFExternal_Assign_PXD',
    'Fillter_TFExternal_Ass_Content_PXD',
    'Fillter_TFExternal_Follow',
    'Fillter_TFExternal_Follow_Content',
    'Fillter_TFExternal_Follow_PXD',
    'Fillter_TFExternal_Follow_Content_PXD',
  ],
  screens: () => import('./screens'),
})
