import { feature } from '@/navigation/routes'
import type { QuickApproveScope, WorkFilter } from '@/services/hr/attendance/approval'

declare module '@/navigation/routes' {
  interface Routes {
    ApprovedWork: undefined
    FilterScreenWork: { condition?: WorkFilter | null; onApply?: (condition: WorkFilter | null) => void } | undefined
    ModalScreenApproved: {
      newTitle: string
      type: 'departmentIds' | 'jobtitleIds' | 'employeeIds'
      data: { id: number; name: string; userId?: string }[]
      idChosen: number | null
      onChoose?: (id: number | null) => void
    }
    CreateNewWorks: undefined
    ApproveByCondition: { conditionParams?: QuickApproveScope } | undefined
  }
}

export const workApproval = feature({ routes: [], screens: () => import('./screens') })
