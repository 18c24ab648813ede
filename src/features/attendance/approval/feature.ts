import type { Choice } from '@/kit/fields/ChoiceRow'
import { feature } from '@/navigation/routes'
import type { QuickApproveScope } from '@/services/hr/attendance/approval'
import type { Condition, FilterKey } from './condition'

declare module '@/navigation/routes' {
  interface Routes {
    ApprovedWork: undefined
    FilterScreenWork: { condition?: Condition; onApply?: (condition: Condition) => void } | undefined
    ModalScreenApproved: {
      newTitle: string
      type: FilterKey
      data: (Choice & { userId?: string })[]
      idChosen: Choice['id'] | null
      /** Gets nothing for "Tất cả". */
      onChoose?: (entry?: Choice) => void
    }
    CreateNewWorks: undefined
    ApproveByCondition: { conditionParams?: QuickApproveScope; scopeNames?: string[] } | undefined
  }
}

export const workApproval = feature({
  routes: ['ApprovedWork', 'FilterScreenWork', 'ModalScreenApproved', 'CreateNewWorks', 'ApproveByCondition'],
  rising: ['FilterScreenWork', 'ModalScreenApproved', 'CreateNewWorks', 'ApproveByCondition'],
  screens: () => import('./screens'),
})
