import { feature } from '@/navigation/routes'

declare module '@/navigation/routes' {
  interface Routes {
    CheckInV2: undefined
    MapView: { depLocation?: string; tolerance?: number; location?: string; isShowGuildline?: boolean }
  }
}

export const checkIn = feature({ routes: ['CheckInV2', 'MapView'], screens: () => import('./screens') })
