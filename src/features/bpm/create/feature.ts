/*
 * Registers the two routes of form creation with their params, and puts off importing the screens
 * until `screens` is called.
 */
import { feature } from '@/navigation/routes'
import type { BudgetCheckResult } from '@/services/tavro/budget'
import type { BpmForm } from '@/services/tavro/form'

declare module '@/navigation/routes' {
  interface Routes {
    /**
     * Either a flow's id or a draft: `undefined` in each half rules out both.
     */
    FlowCreatingScreen: { id: string; form?: undefined } | { id?: undefined; form: Pick<BpmForm, 'id' | 'flowId'> }
    BudgetCheckedScreen: { data: BudgetCheckResult }
  }
}

/** Writing a new form, or going on with a draft. */
export const formCreation = feature({
  routes: ['FlowCreatingScreen', 'BudgetCheckedScreen'],
  screens: () => import('./screens'),
})
