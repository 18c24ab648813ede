import { feature } from '@/navigation/routes'

declare module '@/navigation/routes' {
  interface Routes {
    ActiveGrading: undefined
    /** Stores that grade themselves. */
    ListPointDepart: undefined
  }
}

/** The lists of check-lists. */
export const checkListLists = feature({
  routes: ['ActiveGrading', 'ListPointDepart'],
  screens: () => import('./screens'),
})
