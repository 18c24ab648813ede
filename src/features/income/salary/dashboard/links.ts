import { dayText } from '@/core/time/formatTime'
import { open } from '@/navigation/navigate'
import type { MonthIncome, SalaryBonusKind, SalaryRange } from '@/services/hr/salary'
import { bonusLook } from '../pieces/bonusIcons'

export const openMonth = ({ salaryPeriodId, fromDate }: Pick<MonthIncome, 'salaryPeriodId' | 'fromDate'>) =>
  open('MonthSalaryDetail', { isCustomParam: true, salaryPeriodId, fromDate: dayText(fromDate, 'YYYY-MM-DD') })

/** `index` is the kind's place in the company's list, which gives it its colours. */
export const onMoveToDetail = (kind: SalaryBonusKind, index: number, range?: SalaryRange) =>
  open('DaySalaryDetail', {
    ...bonusLook(kind.icon, index),
    code: kind.code,
    description: kind.description,
    link: kind.link,
    title: kind.name,
    typeView: kind.type,
    range,
  })
