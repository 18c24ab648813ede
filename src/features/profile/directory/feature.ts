/*
 * Adds the `ContactList` route, which takes no parameters, and imports its screens on demand.
 */
import { feature } from '@/navigation/routes'

declare module '@/navigation/routes' {
  interface Routes {
    ContactList: undefined
  }
}

export const directory = feature({ routes: ['ContactList'], screens: () => import('./screens') })
