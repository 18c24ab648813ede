import { feature } from '@/navigation/routes'
import type { Id } from '@/services/hr/employee'
import type { MyWork, WorkOfProgramme } from '../shared/workParams'

declare module '@/navigation/routes' {
  interface Routes {
    /** A notice names the work's task, and perhaps that of a child work or the store whose result it is about. */
    DetailWork_Deploy:
      | { data_props: WorkOfProgramme | MyWork }
      | { isFormNotify: true; dataId: Id; taskId: Id; taskIdSub?: Id; departmentId?: Id }
  }
}

/** One work of a programme, with the result of the user's store or of the user. */
export const deploymentWorks = feature({ routes: ['DetailWork_Deploy'], screens: () => import('./screens') })
