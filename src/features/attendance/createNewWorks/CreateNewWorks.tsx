import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { isSameId } from '@/core/isSameId'
import { dataIfAny } from '@/core/load/result'
import { useLoad } from '@/core/load/useLoad'
import { ToastShow } from '@/core/messages/toast'
import { dayjs } from '@/core/time/day'
import { Button } from '@/kit/buttons/Button'
import { Input } from '@/kit/fields/Input'
import { AskBeforeLeaving } from '@/kit/page/AskBeforeLeaving'
import { Screen } from '@/kit/page/Screen'
import { Loading } from '@/kit/states/Loading'
import { LoadView } from '@/kit/states/LoadView'
import { colors, commonStyle } from '@/kit/tokens'
import { VelmoraHr } from '@/services/hr'
import type { Named } from '@/services/hr/attendance/shift'
import { boundActions, useAppState } from '@/store'
import { useSendWorkRequest } from '../shared/workRequest'
import { DepartInfo } from './DepartInfo'
import { KindTabs } from './KindTabs'
import { boxStyles, Caption, ErrorText } from './PickerRow'
import { ShiftInfo } from './ShiftInfo'
import { type Draft, ETabType, isComplete, isInOrder, offerOf, requestOf } from './workDraft'

/** The form opens without a setting that doesn't come. */
async function getSettingTypeShift() {
  const [types, kinds] = await Promise.all([
    dataIfAny(VelmoraHr.get_store_setting(8)),
    dataIfAny(VelmoraHr.get_store_general_settings(9)),
  ])
  return { data: offerOf(types, kinds) }
}

/** Asks the manager for a missing work record, in a company that arranges its shifts in the application. */
export default function CreateNewWorks() {
  const me = useAppState(state => state.app.colleague)
  const position = me?.mainPosition
  const main = position?.departmentId ? { id: position.departmentId, name: position.departmentName ?? '' } : undefined
  const [department = main, setDepartment] = useState<Named>()
  const [draft, setDraft] = useState<Draft>({ day: dayjs().format('YYYY-MM-DD') })
  const settings = useLoad(getSettingTypeShift, [])
  const shifts = useLoad(
    async () =>
      department ? VelmoraHr.getShiftJob(dayjs(draft.day).format('YYYY/MM/DD'), department.id, true) : { data: [] },
    [draft.day, department?.id],
  )
  const [tab = settings.value?.firstTab, setTab] = useState<ETabType>()
  const [isFree = settings.value?.isFreeAtFirst, setIsFree] = useState<boolean>()
  const [note, setNote] = useState('')
  const [lacksNote, setLacksNote] = useState(false)
  const isNewShift = tab === ETabType.NewShift

  const clearTimes = () => setDraft({ day: draft.day })
  function handleOnClickTab(next: ETabType) {
    if (next === tab) return
    setNote('')
    setTab(next)
    setIsFree(undefined)
    clearTimes()
  }
  function changeDepartment(next: Named) {
    if (!isSameId(next.id, department?.id)) clearTimes()
    setDepartment(next)
  }
  function changeType(next: boolean) {
    setIsFree(next)
    clearTimes()
  }
  const send = useSendWorkRequest(() => boundActions.handleReloadRPZKRegister(true))
  function handleAccept() {
    if (!isInOrder(draft)) ToastShow('error', 'Giờ ra phải lớn hơn giờ vào')
    else if (me && department) send(requestOf(draft, { requesterId: me.id, department, note }))
  }

  const noteError = lacksNote && !note ? 'Vui lòng nhập lý do yêu cầu tạo công' : undefined
  return (
    <>
      <Screen
        title="Yêu cầu tạo công"
        backIcon="x_close"
        isWhite
        scrolls
        tools={
          <View style={styles.tools}>
            {tab && settings.value?.hasTabs && <KindTabs tab={tab} onChange={handleOnClickTab} />}
          </View>
        }
        footer={
          <Button
            text="Gửi yêu cầu tạo công"
            disabled={!department || !isComplete(draft) || !note.trim() || send.isBusy}
            onPress={handleAccept}
          />
        }
      >
        <LoadView load={settings}>
          {({ hasBothTypes }) => (
            <View style={styles.form}>
              <DepartInfo department={department} mainId={main?.id} onChoose={changeDepartment} />
              <ShiftInfo
                draft={draft}
                onChange={setDraft}
                shifts={shifts}
                isFree={isNewShift && !!isFree}
                onChangeType={isNewShift && hasBothTypes ? changeType : undefined}
              />
              <View style={boxStyles.field}>
                <Caption text="Lý do" redItem />
                <Input
                  multiline
                  aria-label="Lý do"
                  placeholder="Nhập lý do yêu cầu tạo công..."
                  value={note}
                  onChangeText={setNote}
                  onBlur={() => setLacksNote(!note)}
                  style={[boxStyles.box, styles.reason, !!noteError && boxStyles.faulty]}
                />
                <ErrorText text={noteError} />
              </View>
            </View>
          )}
        </LoadView>
      </Screen>
      {send.isBusy && <Loading />}
      <AskBeforeLeaving when={!!(note.trim() || draft.shift || draft.timeIn || draft.timeOut)} />
    </>
  )
}

const styles = StyleSheet.create({
  tools: { borderBottomWidth: 1, borderBottomColor: colors.separator.opaque },
  form: { gap: 14, paddingHorizontal: 16, paddingBottom: 12 },
  reason: { ...commonStyle.body_16_Regular, minHeight: 88, paddingVertical: 10, textAlignVertical: 'top' },
})
