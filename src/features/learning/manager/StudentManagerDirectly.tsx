import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { allOf, failureText, failureTexts } from '@/core/load/result'
import { useAction } from '@/core/load/useAction'
import { useLoad } from '@/core/load/useLoad'
import { useSelection } from '@/core/load/useSelection'
import { Button } from '@/kit/buttons/Button'
import { AskBeforeLeaving } from '@/kit/page/AskBeforeLeaving'
import { Screen } from '@/kit/page/Screen'
import { LoadView } from '@/kit/states/LoadView'
import { StateView } from '@/kit/states/StateView'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import type { ScreenProps } from '@/navigation/routes'
import type { Id } from '@/services/hr/employee'
import { VelmoraIc } from '@/services/ic'
import { askReload } from '../common/reload'
import { useSearchMode } from '../common/useSearchMode'
import { CardPlaceholders } from './CardPlaceholders'
import { ModalStatus, type Outcome } from './ModalStatus'
import { capacityOf, isFound } from './rules'
import { StudentLists, zeniIdOf } from './StudentLists'

/** A manager puts some of their staff into one class. */
export default function StudentManagerDirectly({ route }: ScreenProps<'StudentManagerDirectly'>) {
  const { class_id } = route.params
  const search = useSearchMode('Nhập tên nhân viên để tìm kiếm')
  const load = useLoad(
    () => allOf({ classroom: VelmoraIc.getClassDetail(class_id), staff: VelmoraIc.getStaffForClass(class_id) }),
    [class_id],
  )
  const { classroom, staff = [] } = load.value ?? {}
  const selection = useSelection<Id>([class_id])
  // Somebody who was ticked may have joined by themselves since.
  const ticked = staff.flatMap(entry => (!entry.classroomId && selection.has(zeniIdOf(entry)) ? zeniIdOf(entry) : []))
  const [outcome, setOutcome] = useState<Outcome>()

  const tellScreens = () => askReload('managerRedirect', 'dashboard')
  const assign = useAction((zeniIds: Id[]) => VelmoraIc.assignStaffToClass(class_id, zeniIds), {
    onSaved: tellScreens,
    onDone: (_, zeniIds) => {
      setOutcome({ isSuccess: true, textMessage: `Đã chỉ định ${zeniIds.length} nhân viên tham gia lớp học.` })
      selection.clear()
      load.reload()
    },
    onFailed(caught) {
      const textMessage = failureText(caught)
      setOutcome({ isSuccess: textMessage === failureTexts.unsure ? undefined : false, textMessage })
    },
    onRefused: load.reload,
    onLost() {
      tellScreens()
      load.reload()
    },
  })

  const most = classroom?.setting?.maxStudent
  const { count, isOver, canAssign } = capacityOf(classroom?.totalStudent ?? 0, ticked.length, most)
  const shown = staff.filter(({ student }) => isFound(student, search.text))
  const footer = (
    <View style={styles.footer}>
      <View style={commonStyle.flexRowCenterBetween}>
        <Text color={colors.labels.secondary} text="Số học viên đã tham gia" />
        <Text preset="App/Heading/H3" style={commonStyle.evenDigits}>
          <Text
            preset="App/Heading/H3"
            color={isOver ? colors.red : canAssign ? '#2161CC' : '#021337'}
            text={`${count}`}
          />
          {` / ${most || '-'}`}
        </Text>
      </View>
      {isOver && <Text role="alert" color={colors.red} text="Vượt quá số học viên tối đa của lớp." />}
      <Button text="Chỉ định" disabled={!canAssign} onPress={() => assign(ticked)} />
    </View>
  )
  return (
    <Screen
      title={classroom?.name || 'Chỉ định học viên'}
      bar={search.bar}
      right={search.button}
      footer={staff.length > 0 && footer}
    >
      <LoadView load={load} waiting={<CardPlaceholders height={85} />}>
        {() =>
          shown.length ? (
            <StudentLists key={search.text} studentLists={shown} selection={selection} />
          ) : (
            <StateView icon="users" title={staff.length ? 'Không có kết quả' : 'Chưa có dữ liệu nhân viên'} />
          )
        }
      </LoadView>
      <AskBeforeLeaving when={ticked.length > 0} />
      {(assign.isBusy || outcome) && (
        <ModalStatus outcome={assign.isBusy ? undefined : outcome} onClosed={() => setOutcome(undefined)} />
      )}
    </Screen>
  )
}

const styles = StyleSheet.create({ footer: { flex: 1, gap: 12 } })
