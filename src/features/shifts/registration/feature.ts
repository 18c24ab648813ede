import { feature } from '@/navigation/routes'

declare module '@/navigation/routes' {
  interface Routes {
    rpzkShiftRegister: { type?: string; keyApp?: string; shiftTicketId?: string | number } | undefined
  }
}

export const shiftRegistration = feature({ routes: ['rpzkShiftRegister'], screens: () => import('./screens') })
