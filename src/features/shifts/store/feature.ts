import { feature } from '@/navigation/routes'

declare module '@/navigation/routes' {
  interface Routes {
    /** Without a department: the user's own. */
    rpzkStoreSchedule: { departmentId?: number } | undefined
  }
}

export const storeSchedule = feature({ routes: ['rpzkStoreSchedule'], screens: () => import('./screens') })
