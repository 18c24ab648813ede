/*
 * Shows the budget result handed over in the route's params, loading nothing itself.
 */
import type { ScreenProps } from '@/navigation/routes'
import { BudgetResultPage } from '../outcome/BudgetResultPage'

export default function BudgetCheckedScreen({ route }: ScreenProps<'BudgetCheckedScreen'>) {
  return <BudgetResultPage result={route.params.data} />
}
