import { feature } from '@/navigation/routes'
import type { FilterPick } from '../shared/FilterPickList'
import type { RequestFilter } from './filter'

/** Which request is meant. A link may name only the request, or only what it is about. */
export type RequestKey = { id: number | null; dataId: number | null; type: number | null; requestNote: string }

declare module '@/navigation/routes' {
  interface Routes {
    EmployeeRequest: { data?: RequestKey } | undefined
    FilterScreenRequest: { condition?: RequestFilter; onApply?: (condition: RequestFilter) => void } | undefined
    ModalScreenRequest: FilterPick
    DetailScreenRequest: { itemChosen: RequestKey; listItem: RequestKey[] }
  }
}

export const employeeRequests = feature({
  routes: ['EmployeeRequest', 'FilterScreenRequest', 'ModalScreenRequest', 'DetailScreenRequest'],
  rising: ['FilterScreenRequest', 'ModalScreenRequest', 'DetailScreenRequest'],
  screens: () => import('./screens'),
})
