import { feature } from '@/navigation/routes'
import type { Colleague } from '@/services/hr/employee'
import type { CheckListFilter, ChosenPerson, ChosenUnit } from '../shared/filters'

type Period = { timeFrom?: string; timeTo?: string }
/** A template, store, zone, state or person: what is chosen depends on `type`. */
export type FilterEntry = ChosenUnit & {
  id?: number | string
  zeniId?: number | string
  statusPoint?: number
  statusExpired?: number
}
export type FilterResult = { type: number; listFill: FilterEntry[]; list?: FilterEntry[]; dataTime?: Period }

declare module '@/navigation/routes' {
  interface Routes {
    FilterCheckPoint: {
      dataSubmid?: CheckListFilter
      /** One of `ETypeApplyTo`. */
      typeApplyTo?: number
      /** One of `ETabTypeEmployee`. */
      typeTabFocus?: number
      colleague?: Colleague
      /** Nothing: the filter is taken away. */
      getSubmit?: (filter: CheckListFilter | null) => void
      clearFill?: () => void
    }
    /** One line of a filter: `type` is one of `ECheckListFilter`. */
    FilterContent: {
      type: number
      title: string
      listData?: FilterEntry[]
      listCheck?: FilterEntry[]
      listZone?: FilterEntry[]
      dataTime?: Period
      isMultiple?: boolean
      isCheckPoint?: boolean
      limitAcceptData?: boolean
      placeholder?: string
      fromRoute?: 'QualityReport'
      setParams?: (result: FilterResult) => void
    }
    EmployeeFilter: { dataValue?: ChosenPerson[]; setParams?: (people: ChosenPerson[]) => void }
  }
}

/** What check-lists are narrowed by. */
export const checkListFilter = feature({ routes: [], screens: () => import('./screens') })
