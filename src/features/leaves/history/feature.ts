import { feature } from '@/navigation/routes'

declare module '@/navigation/routes' {
  interface Routes {
    /** `day`: opens the month in which it lies, in place of the current one. */
    HistoryLeaves: { day?: string } | undefined
  }
}

export const leaveHistory = feature({ routes: ['HistoryLeaves'], screens: () => import('./screens') })
