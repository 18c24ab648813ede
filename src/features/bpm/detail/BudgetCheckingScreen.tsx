/*
 * Hands the budget result from the route params to the shared page.
 */
import type { ScreenProps } from '@/navigation/routes'
import { BudgetResultPage } from '../outcome/BudgetResultPage'

export default function BudgetCheckingScreen({ route }: ScreenProps<'BudgetCheckingScreen'>) {
  return <BudgetResultPage result={route.params.data} />
}
