import { feature } from '@/navigation/routes'

declare module '@/navigation/routes' {
  interface Routes {
    HistoryLeaves: undefined
  }
}

export const leaveHistory = feature({ routes: ['HistoryLeaves'], screens: () => import('./screens') })
