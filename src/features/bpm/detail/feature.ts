import { feature } from '@/navigation/routes'
import type { BudgetCheckResult } from '@/services/tavro/budget'
import type { BpmForm } from '@/services/tavro/form'

declare module '@/navigation/routes' {
  interface Routes {
    /** Whoever knows the workflow saves a round trip: it is read with the form. */
    FormDetailScreen: { id: string; code?: string; flowId?: string }
    ProcessHistoryScreen: { data: Pick<BpmForm, 'id' | 'createdBy' | 'createdAt'> }
    BudgetCheckingScreen: { data: BudgetCheckResult }
    GuideLineScreen: { guideLine?: string }
  }
}

/** One form: reading it, and confirming, rejecting or cancelling it. */
export const formDetail = feature({
  routes: ['FormDetailScreen', 'ProcessHistoryScreen', 'BudgetCheckingScreen', 'GuideLineScreen'],
  screens: () => import('./screens'),
})
