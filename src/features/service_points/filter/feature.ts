import { feature } from '@/navigation/routes'
import type { CheckListTab } from '../lists/tabQuery'
import type { CheckListFilter, ChosenPerson, ChosenUnit } from '../shared/filters'

type Period = { timeFrom?: string; timeTo?: string }
/** A template, store, zone, state or person: what is chosen depends on `type`. */
export type FilterEntry = Omit<ChosenUnit, 'id'> & {
  id?: number | string
  zeniId?: number | string
  statusPoint?: number
  statusExpired?: number
}
export type FilterResult = { type: number; listFill: FilterEntry[]; list?: FilterEntry[]; dataTime?: Period }

declare module '@/navigation/routes' {
  interface Routes {
    /** `tab` is the one to begin with, where the lists of stores show. */
    ListCheckPoint: { dataSubmid?: CheckListFilter; tab?: CheckListTab } | undefined
    FilterCheckPoint: {
      dataSubmid?: CheckListFilter
      /** One of `ETypeApplyTo`. */
      typeApplyTo?: number
      /** The tab in front, of lists about employees. */
      typeTabFocus?: CheckListTab
      getSubmit?: (filter: CheckListFilter) => void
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
      /** Offers only the templates of stores or of employees. */
      typeApplyTo?: number
      placeholder?: string
      fromRoute?: 'QualityReport'
      setParams?: (result: FilterResult) => void
    }
    EmployeeFilter: {
      dataValue?: ChosenPerson[]
      /** For what somebody is to do: without those who have left. */
      onlyWorking?: boolean
      setParams?: (people: ChosenPerson[]) => void
    }
  }
}

/** The list of all check-lists, and what it is narrowed by. */
export const checkListFilter = feature({
  routes: ['FilterCheckPoint', 'FilterContent', 'EmployeeFilter', 'ListCheckPoint'],
  screens: () => import('./screens'),
})
