import { isSameId } from '@/core/isSameId'
import { dayText } from '@/core/time/formatTime'
import type { FormulaGroup, SalaryItem, SalaryPeriod, SalaryRecord, SalaryTable } from '@/services/hr/salary'

type Roles = string[] | undefined

/** Whoever is an administrator and nothing else sees the periods that aren't released, too. */
export const periodsPath = (roles: Roles) =>
  `salaryPeriods/getall${roles?.join() === 'admin' ? '' : '?status=1&status=2'}`

/** `isPermission`, which is false for those who may read how a formula is made. */
export const checkRole = (roles: Roles) =>
  !roles?.some(one => one === 'hr_api.admin' || one === 'admin' || one === 'hr_api.emp.write')

export const checkColor = (total: number) => (total < 0 ? '#FC625D' : '#30C894')

export type FilledGroup = FormulaGroup & { list: SalaryItem[] }

/** The items of all records stand together, so that they come to the net pay. */
export function payslipOf(records: SalaryRecord[], groups: FormulaGroup[]) {
  const paid = records.filter(({ salaries }) => salaries?.length)
  const items = paid.flatMap(({ salaries }) => salaries ?? [])
  return {
    note: records.at(-1)?.note ?? '',
    total: paid.reduce((sum, { totalSalary }) => sum + (Number(totalSalary) || 0), 0),
    groups: groups
      .filter((group, index) => groups.findIndex(({ id }) => isSameId(id, group.id)) === index)
      .map(group => ({ ...group, list: items.filter(({ formula }) => isSameId(formula?.formulaGroupId, group.id)) }))
      .filter(({ list }) => list.length),
  }
}

export const tableTotal = ({ data, totalColumn }: SalaryTable) =>
  totalColumn && data?.length ? data.reduce((sum, row) => sum + (Number(row[totalColumn]) || 0), 0) : undefined

const reportTypes: Record<number, string> = {
  1: 'Giá trị trung bình',
  2: 'Giá trị cuối cùng',
  3: 'Giá trị đầu tiên',
  4: 'Giá trị lớn nhất',
  5: 'Giá trị bé nhất',
  6: 'Giá trị xuất hiện nhiều nhất',
  7: 'Giá trị đầu tiên khác không',
  8: 'Giá trị cuối cùng khác không',
}
export const setReportType = (type?: number) => reportTypes[type ?? 0] ?? 'Tổng'

export const periodDays = ({ fromDate, toDate }: Pick<SalaryPeriod, 'fromDate' | 'toDate'>) =>
  [fromDate, toDate].map(date => dayText(date) || '--/--').join(' - ')
