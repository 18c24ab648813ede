import { feature } from '@/navigation/routes'
import type { Id } from '@/services/hr/employee'
import type { MyWork, ShownWork } from '../shared/workParams'

declare module '@/navigation/routes' {
  interface Routes {
    DetailWork_Deploy:
      | { data_props: ShownWork | MyWork }
      | { isFormNotify: true; dataId: Id; taskId: Id; taskIdSub?: Id; departmentId?: Id }
  }
}

/** One work of a programme, with the result of the user's store or of the user. */
export const deploymentWorks = feature({ routes: [], screens: () => import('./screens') })
