/*
 * Supplies the report in two stages: first what the user may choose from, then the figures for one
 * filter. The second hook takes the loaded value of the first, so it can run only after that. It
 * owns the filter, and a new filter or one of two store signals loads all three figures again.
 */
import { useState } from 'react'
import { allOf, dataOf } from '@/core/load/result'
import { useLoad } from '@/core/load/useLoad'
import { VelmoraTask } from '@/services/tasks'
import { ETypeApplyTo } from '@/services/tasks/servicePoints/codes'
import { loadGrading } from '@/services/tasks/servicePoints/loading'
import type { ReportFilter } from '@/services/tasks/servicePoints/report'
import { actions, useAppState } from '@/store'
import { useSignal } from '@/store/useSignal'
import { firstFilter } from './reportRules'

/** The stores and templates that the user may ask about. */
export function useReportChoices() {
  const me = useAppState(({ app }) => app.colleague)
  const role = useAppState(({ app }) => app.authVelmora?.userInfo?.role)
  return useLoad(async () => {
    // The two requests run side by side, and if either promise rejects, the whole load does.
    const [{ data }, templates] = await Promise.all([loadGrading('checkLists', me, role), VelmoraTask.getTemplates()])
    return {
      data: {
        own: data.own,
        listDepart: data.scope.stores,
        listTemplate: dataOf(templates).filter(({ typeApplyTo }) => typeApplyTo === ETypeApplyTo.Department),
      },
    }
  }, [me?.zeniId])
}
export type ReportChoices = NonNullable<ReturnType<typeof useReportChoices>['value']>

/** The figures of one store, which follow the filter and whatever is scored or handled meanwhile. */
export function useCheckPointReport({ listDepart, own }: ReportChoices) {
  // The first filter is worked out on mounting only; choices that arrive later don't reset what
  // the user has picked.
  const [filter, onChangeFilter] = useState<ReportFilter>(() => firstFilter(listDepart, own))
  const figures = useLoad(
    () =>
      allOf({
        listOverView: VelmoraTask.getReportOverview(filter),
        listRank: VelmoraTask.getReportRank(filter),
        issues: VelmoraTask.getReportIssues(filter),
      }),
    [filter],
  )
  // Signals with an empty payload are passed over: no id here, or a false `isWanted` below, loads
  // nothing.
  useSignal(actions.task.goBackDetailAcceptPoint, ({ id }) => id && figures.reload())
  useSignal(actions.task.setRmReloadTab, isWanted => isWanted && figures.reload())
  return { filter, onChangeFilter, figures }
}
