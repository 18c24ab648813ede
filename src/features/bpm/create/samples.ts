/*
 * Sample params for both routes, the budget result being borrowed from the detail samples.
 */
import type { Samples } from '../../../navigation/routes'
import { samples as detail } from '../detail/samples.ts'

export const samples: Samples = {
  FlowCreatingScreen: { params: { form: { id: 'purchase-draft', flowId: 'purchase' } } },
  BudgetCheckedScreen: detail.BudgetCheckingScreen,
}
