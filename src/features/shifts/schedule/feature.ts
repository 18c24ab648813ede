import { feature } from '@/navigation/routes'
import type { ShiftDetailParams } from '../shared/scheduleEvent'

declare module '@/navigation/routes' {
  interface Routes {
    personalWorkSchedule: undefined
    rpzk_modalDetailShift: ShiftDetailParams
  }
}

export const schedule = feature({
  routes: ['personalWorkSchedule', 'rpzk_modalDetailShift'],
  rising: ['rpzk_modalDetailShift'],
  screens: () => import('./screens'),
})
