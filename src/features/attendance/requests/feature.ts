import { feature, type ItemLink } from '@/navigation/routes'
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

/** A request of an employee: which one, and the leave or the work that it is about. */
function requestOf({ query }: ItemLink) {
  const [id, dataId, type] = ['employeeRequestId', 'dataId', 'type'].map(name =>
    query.get(name) ? Number(query.get(name)) : null,
  )
  return id || dataId ? { data: { id, dataId, type, requestNote: '' } } : undefined
}

export const employeeRequests = feature({
  routes: ['EmployeeRequest', 'FilterScreenRequest', 'ModalScreenRequest', 'DetailScreenRequest'],
  rising: ['FilterScreenRequest', 'ModalScreenRequest', 'DetailScreenRequest'],
  screens: () => import('./screens'),
  menu: [
    {
      group: 'hr',
      key: 'approveRequests',
      title: 'Duyệt yêu cầu công, phép',
      icon: 'Icons.clipboard_check',
      route: 'EmployeeRequest',
      params: {},
      needs: 'supervisorHasPermission',
    },
  ],
  links: {
    3: link =>
      link.path.startsWith('supervisor/employeerequest')
        ? { route: 'EmployeeRequest', params: requestOf(link) }
        : undefined,
  },
})
