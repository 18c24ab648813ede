import { feature } from '@/navigation/routes'

declare module '@/navigation/routes' {
  interface Routes {
    rpzk_createNewWorks: undefined
  }
}

export const createWork = feature({
  routes: ['rpzk_createNewWorks'],
  rising: ['rpzk_createNewWorks'],
  screens: () => import('./screens'),
})
