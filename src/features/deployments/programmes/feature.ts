import { feature } from '@/navigation/routes'
import type { Id } from '@/services/hr/employee'
import type { ProgrammeFilter } from './filter'

declare module '@/navigation/routes' {
  interface Routes {
    Deployment: undefined
    FilterDeployList: { submitFromFilter?: (filter: ProgrammeFilter) => void; paramFilter?: ProgrammeFilter }
    Detail_Deploy_New: {
      dataId: Id
      /** Its status in the list that it was opened from. */
      listed?: number
      /** The programme was opened, and each time it loads again. */
      updateRead?: () => void
      /** Opened by its approver, to decide on it. */
      from_program_me?: boolean
      /** It was issued or refused. */
      getDataLists?: () => void
    }
    DeploymentWork: undefined
    ProgramMe: undefined
  }
}

/** Programmes for the stores, and what the user has to do or approve in them. */
export const programmes = feature({
  routes: ['Deployment', 'FilterDeployList', 'Detail_Deploy_New', 'DeploymentWork', 'ProgramMe'],
  screens: () => import('./screens'),
})
