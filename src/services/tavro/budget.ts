import { get, gives, post } from '../transport/operation.ts'
import type { EBMSCheckBudgetResponseCode, EBMSCostControlField, EBMSFormAction } from './enums.ts'
import type { BpmForm } from './form.ts'

/** Without `accountId` the row is an account itself, and `subAccountId` the id by which its sub-accounts name it. */
export type BudgetRow = {
  accountId?: number
  accountCode?: string
  accountName?: string
  subAccountId: number
  subAccountCode: string
  subAccountName: string
}

export type BudgetCheckRequest = {
  form: BpmForm
  formAction: EBMSFormAction
  getRecordsTable: boolean
  skipValidateDeadline: boolean
  validateDeadlineOnly: boolean
  isCreateForm?: boolean
}

/** One budget that a form draws on. Without `amountUsed`, `amountTotal` is what is left of it. */
export type BudgetRecord = {
  departmentId: number
  subAccountId?: number
  subAccountName?: string
  /** The older form service names the cost item so. */
  accountant?: string
  expectedSpendDate: string
  amountTotal: number
  amountUsed?: number
  amountRequest: number
  isOverWarning: boolean
  isOverDeny: boolean
}

export type BudgetCheckResult = {
  responseCode: EBMSCheckBudgetResponseCode
  /** `orderLines`: the table lines that are meant, counted from 1. */
  messages?: { message?: string; errorFields?: EBMSCostControlField[] | null; orderLines?: number[] | null }[] | null
  records?: BudgetRecord[] | null
}

type BudgetQuery = { $query: string; departmentId?: string; expectedSpendDate?: string }

export const budgetOperations = {
  /** `query` is a budget control's `url`: "departmentId=110&expectedSpendDate=…", either part possibly missing. */
  getBudgets: get(
    'bpm',
    '/budget/getBudgets',
    (query: string): BudgetQuery => ({ $query: query.replace(/^[?&]*(?=.)/, '?') }),
    gives<{ data: { data: BudgetRow[] } }>,
  ),
  getBudgetChecking: post(
    'bpm',
    '/form/getBudgetChecking',
    (request: BudgetCheckRequest) => request,
    gives<{ data: BudgetCheckResult }>,
  ),
}
