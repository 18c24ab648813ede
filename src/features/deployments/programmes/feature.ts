import { feature } from '@/navigation/routes'
import type { Id } from '@/services/hr/employee'

/** How many works a programme must have: of `EFilterDeploymentTaskCountType`. */
export type ProgrammeFilter = { deploymentTaskCountType: number | null }

declare module '@/navigation/routes' {
  interface Routes {
    Deployment: undefined
    FilterDeployList: { submitFromFilter?: (filter: ProgrammeFilter) => void; paramFilter?: ProgrammeFilter }
    Detail_Deploy_New: {
      dataId: Id
      updateRead?: () => void
      from_program_me?: boolean
      getDataLists?: () => void
    }
    DeploymentWork: undefined
    ProgramMe: undefined
  }
}

/** Programmes for the stores, and what the user has to do or approve in them. */
export const programmes = feature({ routes: [], screens: () => import('./screens') })
