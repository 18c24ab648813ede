import type { FilterPick } from '@/kit/lists/filterLines'
import { feature } from '@/navigation/routes'
import type { HandlingFilter } from './handlingFilter'

declare module '@/navigation/routes' {
  interface Routes {
    TFExternal_Assign: undefined
    Fillter_TFExternal_Assign:
      | { dataSubmid?: HandlingFilter; getSubmit?: (filter: HandlingFilter) => void; clearFill?: () => void }
      | undefined
    Fillter_TFExternal_Ass_Content: FilterPick
  }
}

/** The customer tickets that are given to the user's departments. */
export const externalLists = feature({
  routes: ['TFExternal_Assign', 'Fillter_TFExternal_Assign', 'Fillter_TFExternal_Ass_Content'],
  screens: () => import('./screens'),
})
