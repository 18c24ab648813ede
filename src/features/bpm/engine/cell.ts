import type { Currency, FormControl } from '@/services/tavro/control'
import type { FormValidationError } from '@/services/tavro/form'

/** All that a control needs to draw itself, alone or in one line of a table. */
export type Cell = {
  control: FormControl
  /** The stored text; empty when there is none. */
  data: string
  /** The address of its data source or its budget query: when this changes, so do its options. */
  url: string
  currency?: Currency
  isHidden: boolean
  isEditable: boolean
  isComputed: boolean
  error?: FormValidationError
  /** Its currency differs from that of others in the same sum. */
  hasCurrencyError: boolean
  isBudgetError: boolean
  lookUp?: 'loading' | 'failed'
}

/** What a budget check has refused. `errorCostControlInTable` holds names of columns. */
export type ErrorBudget = {
  code: number | null
  controlIds: string[]
  orderLines: number[]
  errorCostControlInTable: string[]
}
export const noBudgetError: ErrorBudget = { code: null, controlIds: [], orderLines: [], errorCostControlInTable: [] }
