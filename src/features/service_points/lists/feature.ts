import { feature } from '@/navigation/routes'
import type { CheckListFilter } from '../shared/filters'

declare module '@/navigation/routes' {
  interface Routes {
    ActiveGrading: undefined
    /** Stores that grade themselves. */
    ListPointDepart: undefined
    ListCheckPoint: { dataSubmid?: CheckListFilter } | undefined
  }
}

/** The lists of check-lists. */
export const checkListLists = feature({
  routes: ['ActiveGrading', 'ListPointDepart'],
  screens: () => import('./screens'),
})
