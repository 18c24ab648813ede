import { feature } from '@/navigation/routes'
import type { Id } from '@/services/hr/employee'
import type { DeploymentTask } from '@/services/tasks/deployments/records'
import type { TicketEntity } from '@/services/tasks/ticketDepartment'

/** What the stores of a work are narrowed to. */
export type StoreFilter = {
  region: TicketEntity[]
  zones: TicketEntity[]
  stores: TicketEntity[]
  employees: { zeniId: Id; fullName: string }[]
  status: { id: number; name: string }[]
}

declare module '@/navigation/routes' {
  interface Routes {
    ListDepart_Deploy: {
      data_params: { deploymentId: Id; name: string; departmentId?: Id; isFormNotify?: boolean }
      itemCode: string
    }
    FilterDeployDetailStore: {
      submitFromFillTer?: (choice: StoreFilter, isCleared: boolean) => void
      paramsFilter?: StoreFilter | null
    }
    DetailStoreWorkScreen: {
      data: DeploymentTask[]
      index: number
      title: string
      timeRange?: string
      deploymentTypeApplyForMe?: Id[]
      typeDeployment?: Id
      checkGoBack?: (result: { isReload: boolean }) => void
    }
  }
}

/** The results of all stores of a work, and their approval. */
export const deploymentStores = feature({ routes: [], screens: () => import('./screens') })
