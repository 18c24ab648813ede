/*
 * Registers the approval routes and the params that each takes, by extending the Routes interface
 * of the navigation module. A route name has to match in Routes, in the feature's lists and in the
 * screens map.
 */
import { feature } from '@/navigation/routes'
import type { QuickApproveScope } from '@/services/hr/attendance/approval'
import type { Period } from '@/services/hr/attendance/shift'
import type { FilterPick } from '../shared/FilterPickList'
import type { Condition } from './condition'

declare module '@/navigation/routes' {
  interface Routes {
    ApprovedWork: undefined
    /** `usual`: the days that the list shows by itself. */
    FilterScreenWork: { condition?: Condition; usual?: Period; onApply?: (condition: Condition) => void } | undefined
    ModalScreenApproved: FilterPick
    CreateNewWorks: undefined
    ApproveByCondition: { conditionParams?: QuickApproveScope; scopeNames?: string[] } | undefined
  }
}

export const workApproval = feature({
  routes: ['ApprovedWork', 'FilterScreenWork', 'ModalScreenApproved', 'CreateNewWorks', 'ApproveByCondition'],
  rising: ['FilterScreenWork', 'ModalScreenApproved', 'CreateNewWorks', 'ApproveByCondition'],
  // The dynamic import defers loading the screens map until this is called.
  screens: () => import('./screens'),
})
