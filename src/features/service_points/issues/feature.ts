import { feature } from '@/navigation/routes'
import type { Id } from '@/services/hr/employee'
import type { IssueDetail, ServicePointIssue } from '@/services/tasks/servicePoints/issue'
import type { Choice, IssueFilter } from '../shared/filters'

declare module '@/navigation/routes' {
  interface Routes {
    ListIssue: { dataFillTerIssue?: IssueFilter } | undefined
    /** `listed`: the status that the list behind shows. */
    DetailIssue: { id: Id; listed?: number }
    FilterIssue: {
      /** What the list is narrowed to now. */
      filter?: IssueFilter
      /** Whose issues it lists: one of `ETypeApplyTo`. */
      typeApplyTo?: number
      SubmitFromFillTer?: (filter: IssueFilter) => void
    }
    /** One line of the filter: `type` is one of `EContentFilterIssue`. */
    FilterIssueItem: {
      title: string
      type: number
      listData?: Choice[]
      listValue?: Choice[]
      dataTime?: IssueFilter['dateTime']
      setParams?: (value: Choice | NonNullable<IssueFilter['dateTime']>, kind: number) => void
    }
    /** The result of the one who puts it right. */
    FinishIssue: {
      data: ServicePointIssue
      type?: number
      settings?: IssueDetail['settings']
      resetData?: () => void
    }
  }
}

/** Failed checks: who puts them right, and who approves that. */
export const failedChecks = feature({
  routes: ['ListIssue', 'DetailIssue', 'FilterIssue', 'FilterIssueItem', 'FinishIssue'],
  screens: () => import('./screens'),
})
