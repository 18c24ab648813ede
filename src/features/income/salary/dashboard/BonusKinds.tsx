import type { ReactNode } from 'react'
import { LoadView } from '@/kit/states/LoadView'
import type { SalaryBonusKind } from '@/services/hr/salary'
import { NoDataIconType, NoDataSalary } from '../pieces/noData'
import { useBonusKinds } from './salaryState'

/** Draws the company's bonus kinds, or why there are none. */
export const BonusKinds = ({ children }: { children: (kinds: SalaryBonusKind[]) => ReactNode }) => (
  <LoadView load={useBonusKinds()}>
    {kinds =>
      kinds.length ? (
        children(kinds)
      ) : (
        <NoDataSalary iconType={NoDataIconType.Detail} content="Chưa có thông tin về các loại thưởng" />
      )
    }
  </LoadView>
)
