/** What the budget service says of one cost item of one unit, for workflow forms and the older forms alike. */
export type BudgetRow = {
  departmentId: number
  /** The cost item. */
  accountant: string
  expectedSpendDate: string
  /** What the form asks for, and what is left of the budget. */
  amountRequest?: number | string | null
  amountTotal?: number | string | null
  isOverDeny?: boolean
  isOverWarning?: boolean
}
