import { feature } from '@/navigation/routes'
import type { Id } from '@/services/hr/employee'
import type { DeploymentTask } from '@/services/tasks/deployments/records'
import type { StoreFilter } from './filter'

/** A store's result with the names that its list shows. */
export type StoreResult = DeploymentTask & { departmentName: string; zoneName: string }

declare module '@/navigation/routes' {
  interface Routes {
    /** With a store that a notice names, its result opens at once. */
    ListDepart_Deploy: {
      data_params: { deploymentId: Id; name: string; departmentId?: Id; isFormNotify?: boolean }
      itemCode: string
    }
    FilterDeployDetailStore: {
      submitFromFillTer?: (choice: StoreFilter, isCleared: boolean) => void
      paramsFilter?: StoreFilter
    }
    DetailStoreWorkScreen: {
      data: StoreResult[]
      index: number
      title: string
      deploymentTypeApplyForMe?: Id[]
      typeDeployment?: Id
      checkGoBack?: (result: { isReload: boolean }) => void
    }
  }
}

/** The results of all stores of a work, and their approval. */
export const deploymentStores = feature({
  routes: ['ListDepart_Deploy', 'FilterDeployDetailStore', 'DetailStoreWorkScreen'],
  screens: () => import('./screens'),
})
