import { get, getPrivate, gives } from '../transport/operation.ts'
import type { Id } from './employee.ts'

export type SalaryPeriod = { id: Id; salaryPeriodName: string; fromDate?: string; toDate?: string }

export type FormulaGroup = { id: Id; name: string }

/** Something that a formula reads. `reportType` says how several values of it become one. */
export type FormulaVariable = { name: string; reportType?: number }

/** What one formula has come to in a period. Deductions are below zero. */
export type SalaryItem = {
  formulaId: Id
  formulaName: string
  total?: number
  formula?: {
    formulaGroupId: Id
    description?: string
    expression?: string
    variables?: FormulaVariable[] | null
  } | null
}

export type SalaryRecord = { note?: string; totalSalary: number; salaries?: SalaryItem[] | null }

export type SalaryTable = {
  title: string
  columns?: { key: string; title: string }[] | null
  data?: Record<string, string | number>[] | null
  totalColumn?: string
}

export type SalaryDay = {
  id: Id
  salaryDay?: string
  jobtitleName?: string
  total: number
  values?: (FormulaVariable & { value: number })[] | null
  tables?: SalaryTable[] | null
}

export const ETypeBonus = { month: 'bonus_month', day: 'bonus_daily' } as const

export const ETypeIconBonus = {
  trophy: 'trophy',
  star: 'star',
  metal: 'metal',
  gameStructure: 'gameStructure',
  award: 'award',
  awardAlt: 'awardAlt',
} as const

export type SalaryBonusKind = {
  code: string
  icon: string
  name: string
  description: string
  link?: string
  type: (typeof ETypeBonus)[keyof typeof ETypeBonus]
}

export type SalaryFormulaSetting = { bonuses?: SalaryBonusKind[] | null }

export type CurrentIncome = {
  salaryPeriodId: Id
  fromDate: string
  toDate: string
  monthName: string
  total?: number
  lastRun?: string
}

export type MonthIncome = { total?: number; month: string; salaryPeriodId: Id; fromDate: string }

export type IncomeGroup = {
  name: string
  kind: 'pay' | 'bonus' | 'deduction'
  total: number
  items: { name: string; total: number; description?: string }[] | null
}

/** Without groups where nothing was paid. */
export type MonthSalary = MonthIncome & {
  toDate: string
  workDays?: number | null
  note?: string
  groups: IncomeGroup[] | null
}

/** The service writes these values out, with their units: some companies give points. */
export type BonusOverview = {
  bonusName?: string
  value?: string | number
  bonusElements?: { name: string; value?: string | number; description?: string; descriptionValue?: string }[] | null
}

/** Two days as "YYYY-MM-DD". Without `toDate` it is the one day. */
export type SalaryRange = { fromDate: string; toDate: string }

/** A day of a daily bonus, or a period of a monthly one. `date` is "YYYY-MM-DD". */
export type BonusRow = { date: string; total: number; month: string; salaryPeriodId: Id }

/** Amounts are read with `getPrivate`, so that no cache on the device keeps them. */
export const salaryOperations = {
  getPeriodsAll: get(
    'hr',
    '/salaryPeriods/getall',
    (path: string): { $query: string; status?: number } => ({ $query: path.replace(/^[^?]*/, '') }),
    gives<{ data: SalaryPeriod[] }>,
  ),
  getAllSalaryPeriods: get('hr', '/salaryPeriod/getAllSalaryPeriods', () => ({}), gives<{ data: SalaryPeriod[] }>),
  getSalaryFormulagroups: get(
    'hr',
    '/formulaGroup/getSalaryFormulagroups',
    (page: number) => ({ page }),
    gives<{ data: { data: FormulaGroup[] } }>,
  ),
  getSalaryFormulaSetting: get(
    'hr',
    '/setting/getSalaryFormulaSetting',
    () => ({}),
    gives<{ data: SalaryFormulaSetting }>,
  ),
  getMeSalary: getPrivate(
    'hr',
    '/salary/getMeSalary',
    (salaryPeriodId: Id) => ({ salaryPeriodId }),
    gives<{ data: { data: SalaryRecord[] } }>,
  ),
  getDetailSalary: getPrivate(
    'hr',
    '/salary/getDetailSalary',
    (salaryPeriodId: Id, employeeId: Id | undefined, formulaId: Id, page: number) => ({
      salaryPeriodId,
      employeeId,
      formulaId,
      page,
    }),
    gives<{ data: SalaryDay[] }>,
  ),
  /** `null` before somebody's first period. */
  getMeCurrentIncome: getPrivate('hr', '/salary/getMeCurrentIncome', () => ({}), gives<{ data: CurrentIncome | null }>),
  /** The periods that have ended, the latest first. */
  getMeMonthIncomes: getPrivate('hr', '/salary/getMeMonthIncomes', () => ({}), gives<{ data: MonthIncome[] }>),
  /** One period, by its id or by the month "YYYY-MM" that it is named after. */
  getMeMonthSalary: getPrivate(
    'hr',
    '/salary/getMeMonthSalary',
    (which: { salaryPeriodId?: Id; month?: string }) => which,
    gives<{ data: MonthSalary }>,
  ),
  /** Every bonus kind of the setting, in its order. */
  getMeBonuses: getPrivate(
    'hr',
    '/salary/getMeBonuses',
    (salaryPeriodId: Id) => ({ salaryPeriodId }),
    gives<{
      data: {
        month: string
        range: SalaryRange | null
        total: number
        bonuses: { kind: SalaryBonusKind | null; total: number }[] | null
      }
    }>,
  ),
  getMeBonusDetail: getPrivate(
    'hr',
    '/salary/getMeBonusDetail',
    (code: string, range: SalaryRange) => ({ code, fromDate: range.fromDate, toDate: range.toDate || range.fromDate }),
    gives<{ data: { overview: BonusOverview | null; rows: BonusRow[] | null } }>,
  ),
}
