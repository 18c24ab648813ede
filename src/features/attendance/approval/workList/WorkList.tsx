/*
 * Shows the entries of one shift and lets a manager open a single one, or tick several and decide
 * on them together. The entries start from the route's parameters and live in local state. After
 * that they change only through `apply`, which takes what `decideMany` gives back and what the
 * store's `changeDataWorkList` signal brings, for example from a detail page. One flag,
 * `isCheckBox`, switches the buttons, the summary and the effect of a press on a row.
 */
import { useCallback, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSelection } from '@/core/load/useSelection'
import { ToastShow } from '@/core/messages/toast'
import { showToastChosen } from '@/core/messages/warnings'
import { Button } from '@/kit/buttons/Button'
import { useNoSecondTap } from '@/kit/buttons/useNoSecondTap'
import { RowList } from '@/kit/lists/RowList'
import { BarText } from '@/kit/page/BarText'
import { Screen } from '@/kit/page/Screen'
import { LoadView } from '@/kit/states/LoadView'
import { StateView } from '@/kit/states/StateView'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { EApproveStatus, type WorkMember } from '@/services/hr/attendance/approval'
import { actions, useAppState } from '@/store'
import { useSignal } from '@/store/useSignal'
import { useApprovalData } from '../useApprovalData'
import { isDecided, statusOf } from '../workStatus'
import { ConfirmDecision, useDecision } from './ConfirmDecision'
import { decideMany } from './decideMany'
import { handleChangeDataList, isInCharge, isOwn, keyOf, statusIpOf, type WorkChange } from './decisions'
import { ItemWork } from './ItemWork'
import { ModalApprove } from './ModalApprove'

/** Everybody who worked one shift on one day: opened one by one, or decided together. */
export default function WorkList({ route }: ScreenProps<'WorkList'>) {
  const { data, name, fullDateString } = route.params
  const myId = useAppState(state => state.app.colleague?.id)
  const approval = useApprovalData()
  // Only the first render reads the route's list; afterwards this state is the one that counts.
  const [entries, setEntries] = useState(data.dataMember)
  const [isCheckBox, setIsCheckBox] = useState(false)
  const [type, setType] = useState<number>()
  const selection = useSelection<string>([isCheckBox])
  const decision = useDecision()
  // Folds the changes over the newest list one by one, so two signals in a row build on each other
  // even before a render.
  const apply = (changes: WorkChange[]) => setEntries(list => changes.reduce(handleChangeDataList, list))
  useSignal(actions.approvedWork.changeDataWorkList, change => apply([change as WorkChange]))

  const ticked = new Set(selection.ids)
  const chosen = entries.filter(entry => ticked.has(keyOf(entry)))
  const waiting = entries.filter(entry => !isDecided(statusOf(entry)))
  // Until `approval` has loaded nothing is offered, which keeps "Chọn tất cả" disabled.
  const mayDecide = (entry: WorkMember) => !!approval.value && isInCharge(entry, approval.value) && !isOwn(entry, myId)
  const offered = waiting.filter(mayDecide).map(keyOf)
  // The length is checked first because `every` is true for an empty array. Rows ticked by hand
  // outside the offer don't matter here.
  const hasAll = offered.length > 0 && offered.every(key => ticked.has(key))
  // "Hủy" comes where "Duyệt" was, and "Bỏ chọn" in place of "Chọn tất cả".
  useNoSecondTap(isCheckBox ? hasAll : undefined)

  const tellCount = (count: number) => showToastChosen(`ĐÃ CHỌN ${count} PHIẾU`)
  const chooseAll = () => {
    // Unchoosing empties the whole selection, rows ticked by hand included. Choosing keeps those:
    // with A ticked and A and B offered, the set gives A and B, and the toast says 2.
    const keys = hasAll ? [] : [...new Set([...selection.ids, ...offered])]
    selection.set(keys)
    tellCount(keys.length)
  }
  const handleAddItem = (entry: WorkMember) => {
    if (isOwn(entry, myId)) return ToastShow('error', 'Bạn không thể duyệt công cho chính mình.')
    const key = keyOf(entry)
    selection.toggle(key)
    // `ticked` still stands as it was before the toggle, so the count is corrected by one: from 2,
    // a new row gives 3 and a ticked one 1.
    tellCount(ticked.size + (ticked.has(key) ? -1 : 1))
  }
  // The two detail pages take different kinds of entry, so each gets a list of its own kind only.
  const goList = (item: WorkMember) =>
    item.overTimeCheckIn
      ? open('ApprovedOverTime', { item, list: entries.filter(entry => !!entry.overTimeCheckIn) })
      : open('ApprovedDetail', { item, list: entries.filter(entry => !entry.overTimeCheckIn) })
  // Always the same function, so that a tick draws one row anew and not all of them.
  const latest = useRef(handleAddItem)
  // Renewed at each render, so that the unchanging `pressRow` still meets the current mode, ticks
  // and entries.
  latest.current = isCheckBox ? handleAddItem : goList
  const pressRow = useCallback((entry: WorkMember) => latest.current(entry), [])

  // The type is offered and sent only when approving, and only if a record is among the chosen.
  // Two overtime entries alone give false.
  const hasType = decision.status === EApproveStatus.approve && chosen.some(entry => !entry.overTimeCheckIn)
  const switchMode = () => {
    setIsCheckBox(!isCheckBox)
    setType(undefined)
  }
  // Entries that already have this status are not sent again, which would overwrite what a
  // colleague has corrected in them. `decideMany` turns refusals into a toast instead of throwing.
  const checkModal = async (status: number) => {
    apply(
      await decideMany(
        chosen.filter(entry => statusOf(entry) !== status),
        status,
        hasType ? type : undefined,
      ),
    )
    // The mode ends even if some entries were refused, so these have to be ticked anew.
    switchMode()
  }

  // "Duyệt" has two roles: outside the mode it only starts the ticking, inside it asks for
  // confirmation.
  const buttons = isCheckBox ? (
    <>
      <Button text="Duyệt" disabled={!chosen.length} onPress={() => decision.ask(EApproveStatus.approve)} />
      <Button
        text="Từ chối"
        hierarchy="secondary-gray"
        destructive
        disabled={!chosen.length}
        onPress={() => decision.ask(EApproveStatus.reject)}
      />
      <Button text="Hủy" hierarchy="secondary-gray" onPress={switchMode} />
    </>
  ) : (
    <Button text="Duyệt" onPress={switchMode} />
  )
  const summary = isCheckBox
    ? `Đã chọn ${chosen.length}/${entries.length} phiếu`
    : `${entries.length} nhân viên · ${waiting.length} chờ duyệt`
  // The buttons wait for the approval data and at least one entry; an empty shift shows a message
  // instead.
  return (
    <Screen
      title={name}
      tools={
        <View style={styles.tools}>
          <View style={styles.day}>
            <Text preset="App/Body/14 - Semi Bold" text={fullDateString} />
            <Text preset="App/Caption/12 - Regular" color={colors.text.tertiary} text={summary} />
          </View>
          {isCheckBox && (
            <BarText text={hasAll ? 'Bỏ chọn' : 'Chọn tất cả'} disabled={!offered.length} onPress={chooseAll} />
          )}
        </View>
      }
      footer={approval.value && entries.length ? buttons : undefined}
    >
      <LoadView load={approval}>
        {known => (
          <RowList
            rows={entries}
            keyOf={keyOf}
            firstCount={8}
            header={entries.length ? <View style={styles.gap} /> : undefined}
            footer={entries.length ? <View /> : <StateView title="Ca này chưa có ai chấm công" />}
            renderRow={item => (
              <ItemWork
                item={item}
                statusIp={statusIpOf(item, known.listIp)}
                isCheckBox={isCheckBox}
                isChosen={ticked.has(keyOf(item))}
                isDisable={!isInCharge(item, known)}
                onPress={pressRow}
              />
            )}
          />
        )}
      </LoadView>
      <ConfirmDecision decision={decision} isMany onConfirm={checkModal}>
        {hasType && <ModalApprove type={type} onChoose={setType} />}
      </ConfirmDecision>
    </Screen>
  )
}

const styles = StyleSheet.create({
  tools: { ...commonStyle.rowCenter, minHeight: 56, paddingLeft: 16, paddingRight: 4, paddingBottom: 8 },
  day: { flex: 1 },
  gap: { height: 12 },
})
