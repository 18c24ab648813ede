import { feature } from '@/navigation/routes'
import type { RequestList } from '../requestLists'
import type { KnownRequest } from '../shared/requestRow'

declare module '@/navigation/routes' {
  interface Routes {
    DetailTicketInternal: {
      data: KnownRequest
      /** Takes the request out of the list that opened it. */
      deleteItem?: (request: { id: string }) => void
      /** Lays the given fields over the request's row. */
      changeStatus?: (request: KnownRequest) => void
      paramsNav?: RequestList
    }
  }
}

export const requestDetail = feature({ routes: ['DetailTicketInternal'], screens: () => import('./screens') })
