import { feature } from '@/navigation/routes'

declare module '@/navigation/routes' {
  interface Routes {
    TFExternal_Assign: undefined
    TFExternal_Me: undefined
    TFExternal_Follow: undefined
  }
}

/** The customer tickets of the user's departments, those that the user answers for, and those that they follow. */
export const externalLists = feature({
  routes: ['TFExternal_Assign', 'TFExternal_Me', 'TFExternal_Follow'],
  screens: () => import('./screens'),
})
