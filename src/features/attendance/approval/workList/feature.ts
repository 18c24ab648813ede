/*
 * Registers the three routes with their parameters and imports their screens on demand.
 */
import { feature } from '@/navigation/routes'
import type { OverTimeMember, ShiftGroup, TimekeepingMember } from '@/services/hr/attendance/approval'

declare module '@/navigation/routes' {
  interface Routes {
    /** `checkin` is the day, "DD/MM/YYYY". */
    WorkList: { data: ShiftGroup; name: string; fullDateString: string; checkin: string }
    /**
     * `list` holds entries of the same kind as `item`; `goList` in the list filters it
     * accordingly.
     */
    ApprovedDetail: { item: TimekeepingMember; list: TimekeepingMember[] }
    ApprovedOverTime: { item: OverTimeMember; list: OverTimeMember[] }
  }
}

export const workList = feature({
  routes: ['WorkList', 'ApprovedDetail', 'ApprovedOverTime'],
  screens: () => import('./screens'),
})
