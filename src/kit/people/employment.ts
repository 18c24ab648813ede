import { isSameId } from '@/core/isSameId'
import { dateDifference } from '@/core/time/dateDifference'
import { dayText } from '@/core/time/formatTime'
import type { Colleague } from '@/services/hr/employee'
import { useAppState } from '@/store'

/** A list of companies may know them by `id` alone. */
export const useCompanyOf = ({ subCompanyId }: Pick<Partial<Colleague>, 'subCompanyId'>) =>
  useAppState(state => state.app.companies).find(one => isSameId(one.subCompanyId ?? one.id, subCompanyId))

const dayOf = (value: string) => dayText(value, 'YYYY-MM-DD')

/** Since when somebody works here, and for how long they have or had. */
export const employmentOf = ({
  startWorkingDate,
  endDate,
}: Partial<Pick<Colleague, 'startWorkingDate' | 'endDate'>>) =>
  startWorkingDate
    ? {
        start: dayText(startWorkingDate),
        length: dateDifference(dayOf(startWorkingDate), endDate ? dayOf(endDate) : new Date()),
      }
    : undefined
