/*
 * Loads one check-list by the id in the route and shows it in three tabs, with a footer button
 * where the rights allow scoring. The loaded record feeds everything: the rights are worked out
 * from it on each render, the tabs receive it and the scoring screen is handed it. Two store
 * signals and the action that changes the scorer lead back to the same reload. The row passed
 * along by the list fills gaps: the scorers where the record names nobody, and the department
 * path, for which the list comes first.
 */
import { isSameId } from '@/core/isSameId'
import { dataOf } from '@/core/load/result'
import { stillAs } from '@/core/load/stillAs'
import { useAction } from '@/core/load/useAction'
import { useLoad } from '@/core/load/useLoad'
import { Button } from '@/kit/buttons/Button'
import { Screen } from '@/kit/page/Screen'
import { TabPages } from '@/kit/page/TabPages'
import { BarButton } from '@/kit/page/TopBar'
import { LoadView } from '@/kit/states/LoadView'
import { open } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { useListedState } from '@/record/page/useListedState'
import type { Id } from '@/services/hr/employee'
import { VelmoraTask } from '@/services/tasks'
import type { CheckList } from '@/services/tasks/servicePoints/checkList'
import { EStatusPoint } from '@/services/tasks/servicePoints/codes'
import { actions, boundActions, useAppState } from '@/store'
import { useSignal } from '@/store/useSignal'
import type { ChosenPerson } from '../shared/filters'
import { ItemLoads } from '../shared/ItemLoad'
import { checkListRights, scorersOf } from './checkListRights'
import { InfoTab } from './InfoTab'
import { IssueTab } from './IssueTab'
import { TargetTab } from './TargetTab'

const tabs = [
  { key: 'info', title: 'Thông tin' },
  { key: 'criteria', title: 'Tiêu chí' },
  { key: 'issues', title: 'Phiếu không đạt' },
] as const

/** One check-list: its facts, its criteria with their results, and what came of those that failed. */
export default function DetailPoint({ route: { params } }: ScreenProps<'DetailPoint'>) {
  // Only the id of `listed` is certain; its other fields may be undefined, as when a test opens
  // the page with no more than `{ id: 7001 }`.
  const { data: listed, deleteTemp } = params
  const me = useAppState(({ app }) => app.colleague?.zeniId)
  const role = useAppState(({ app }) => app.authVelmora?.userInfo?.role)
  const load = useLoad(async () => {
    const checkList = dataOf(await VelmoraTask.getDetailCheckPoint(listed.id))
    // The list has found the store's place in the company; the service only sometimes knows it.
    return { data: { ...checkList, department_Path: listed.department_Path || checkList.department_Path } }
  }, [listed.id])
  // The signal names the check-list it is about, and one about another check-list leaves this page
  // as it is.
  useSignal(actions.task.goBackDetailAcceptPoint, ({ id }) => isSameId(id, listed.id) && load.reload())
  // An approved result may give points back.
  useSignal(actions.task.setRmReloadTab, isWanted => isWanted && load.reload())
  const checkList = load.value
  // The callback sends the signal that this page and IssueTab listen for, with this check-list's
  // own id, so it passes their `isSameId` test.
  useListedState(listed.completedDate, checkList?.completedDate, () =>
    boundActions.task.goBackDetailAcceptPoint({ id: listed.id, reloadTab: true }),
  )
  // For a change that was refused or whose answer got lost: the record on the page may be out of
  // date then, and so may the list that supplied `deleteTemp`.
  const reloadWithList = () => {
    load.reload()
    deleteTemp?.()
  }
  const changeScorer = useAction(
    async (shown: CheckList, people: ChosenPerson[]) => {
      const { id } = shown
      // Compares the scorers the user saw with those of a fresh read. It has to come before the
      // update, which would otherwise overwrite a choice that a colleague made in the meantime.
      await stillAs(shown, VelmoraTask.getDetailCheckPoint(id), ({ assignTos }) => [assignTos])
      // Sends everybody who is ticked, not just the newcomers.
      return VelmoraTask.updateCheckPointAssignTo({ id, assignTos: people.map(({ zeniId }) => zeniId) })
    },
    {
      success: 'Thay đổi người chấm điểm thành công.',
      onRefusedOrLost: reloadWithList,
      onSaved: deleteTemp,
      onDone: load.reload,
    },
  )

  // The pair from `scorersOf` is spread last, so both fields come from the same source. If the
  // record names nobody and the list says `assignToId: 7`, the rights are judged for 7.
  const rights = checkList && checkListRights({ ...checkList, ...scorersOf(checkList, listed) }, me, role)
  const score = (isAgain: boolean) =>
    open('DetailCheckPoint', {
      data: checkList,
      statusPoint: isAgain ? EStatusPoint.scored : EStatusPoint.notScored,
      editTarget: isAgain,
      isItem: false,
    })
  // Takes the record as a parameter, so that `changeScorer` compares with what was shown when the
  // picker opened, even if the page has reloaded since.
  const chooseScorer = (shown: CheckList) => {
    const { tempInfoUsers } = shown
    const assignTos = shown.assignTos ?? []
    // Order doesn't matter: [6, 7] and [7, 6] are the same. The lengths are needed to notice a
    // removal: going from [6, 7] to [6], everybody who is left is still found.
    const isSame = (people: ChosenPerson[]) =>
      people.length === assignTos.length && people.every(({ zeniId }) => assignTos.some(id => isSameId(id, zeniId)))
    const nameOf = (id: Id) => tempInfoUsers?.find(({ userId }) => isSameId(userId, id))?.userName ?? ''
    open('EmployeeFilter', {
      dataValue: assignTos.map(id => ({ zeniId: Number(id), fullName: nameOf(id) })),
      onlyWorking: true,
      // Confirming the same people stops at `isSame`, and nothing is sent.
      setParams: people => !isSame(people) && changeScorer(shown, people),
    })
  }
  // `canScore` needs `completedDate` to be missing and `canScoreAgain` needs it to be there, so at
  // most one of the two buttons applies. Until the record has loaded, `rights` is undefined and
  // the footer has neither.
  return (
    <Screen
      title="Chi tiết phiếu chấm điểm"
      right={<BarButton icon="clock_rewind" aria-label="Lịch sử" onPress={() => open('CheckListHistory', params)} />}
      footer={
        rights?.canScore ? (
          <Button text="Bắt đầu chấm" onPress={() => score(false)} />
        ) : (
          rights?.canScoreAgain && <Button text="Chấm lại" onPress={() => score(true)} />
        )
      }
    >
      <LoadView load={load} waiting={<ItemLoads />}>
        {checkList => (
          <TabPages tabs={tabs}>
            {(tab, setCount) =>
              tab === 'info' ? (
                <InfoTab
                  checkList={checkList}
                  isExpired={!!rights?.isExpired}
                  isRefreshing={load.isLoading || changeScorer.isBusy}
                  onRefresh={load.reload}
                  onChangeScorer={rights?.canChangeScorer ? () => chooseScorer(checkList) : undefined}
                />
              ) : tab === 'criteria' ? (
                <TargetTab checkList={checkList} isRefreshing={load.isLoading} onRefresh={load.reload} />
              ) : (
                <IssueTab checkList={checkList} onCount={setCount} />
              )
            }
          </TabPages>
        )}
      </LoadView>
    </Screen>
  )
}
