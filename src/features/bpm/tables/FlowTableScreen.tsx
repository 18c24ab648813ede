import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Button } from '@/kit/buttons/Button'
import { useNoSecondTap } from '@/kit/buttons/useNoSecondTap'
import { Icon } from '@/kit/icons/Icon'
import { Screen } from '@/kit/page/Screen'
import { BarButton } from '@/kit/page/TopBar'
import { ConfirmSheet } from '@/kit/sheets/ConfirmSheet'
import { StateView } from '@/kit/states/StateView'
import { borderRadius, colors } from '@/kit/tokens'
import { finish } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { ItemLine } from '../controls/ItemLine'
import { useTable } from '../engine/useForm'
import { TableTitle } from './TableTitle'
import { useTableSession } from './useTableSession'

/** One line of a table in a form that is being written. Everything goes into the form at once, so no way out loses it. */
export default function FlowTableScreen({ route }: ScreenProps<'FlowTableScreen'>) {
  const { control, lineIndex = -1, getSession } = route.params
  const { id } = control
  const session = useTableSession(control, getSession)
  const { lineIds, columns, canAddLine, canDeleteLine } = useTable(session, id)
  const [wanted, setIndex] = useState(lineIndex)
  const index = Math.min(wanted, lineIds.length - 1)
  const lineId = lineIds[index]
  const [isDeleting, setIsDeleting] = useState(false)
  // A double tap must not delete another line too.
  useNoSecondTap(lineIds.length)

  const onAddRow = () => {
    session.insertLine(id, index)
    setIndex(index + 1)
  }
  const deleteRow = () => {
    session.deleteLine(id, index)
    setIndex(Math.max(0, index - 1))
    if (lineIds.length <= 1) finish()
  }
  const turn = (by: number) => setIndex(old => Math.max(0, Math.min(old, lineIds.length - 1) + by))
  const arrow = (label: string, icon: 'chevron_left' | 'chevron_right', by: number) => {
    const disabled = !lineId || !lineIds[index + by]
    const color = disabled ? colors.labels.disabled : undefined
    return <BarButton aria-label={label} {...{ icon, color, disabled }} size={44} onPress={() => turn(by)} />
  }
  return (
    <Screen
      scrolls
      isWhite={!lineId}
      backIcon="x_close"
      title={<TableTitle title={lineId ? `Dòng ${index + 1}` : 'Bảng'} text={control.name} />}
      right={
        <>
          {arrow('Dòng trước', 'chevron_left', -1)}
          {arrow('Dòng sau', 'chevron_right', 1)}
          {canAddLine && <BarButton aria-label="Thêm dòng" icon="plus" size={44} onPress={onAddRow} />}
        </>
      }
      footer={
        <View style={styles.footer}>
          {canDeleteLine && lineId && (
            <Button
              aria-label="Xoá dòng"
              hierarchy="secondary-gray"
              icon={<Icon name="trash" size={22} color={colors.text.negative} />}
              onPress={() => (session.isFreshLine(id, lineId) ? deleteRow() : setIsDeleting(true))}
            />
          )}
          <Button text="Xong" onPress={finish} style={styles.done} />
        </View>
      }
    >
      {lineId ? (
        <View key={lineId} style={styles.card}>
          {columns.map(column => (
            <ItemLine key={column.id} session={session} id={column.id} lineId={lineId} />
          ))}
        </View>
      ) : (
        <StateView
          icon="table"
          title={lineIds.length ? 'Chưa chọn dòng nào' : 'Chưa có dòng nào'}
          text={canAddLine ? 'Nhấn dấu + để thêm một dòng.' : undefined}
        />
      )}
      <ConfirmSheet
        isOpen={isDeleting}
        onClose={() => setIsDeleting(false)}
        title={`Xoá dòng ${index + 1}?`}
        text="Những gì bạn đã nhập trong dòng này sẽ mất."
        confirmText="Xoá"
        isDestructive
        onConfirm={deleteRow}
      />
    </Screen>
  )
}

const styles = StyleSheet.create({
  card: {
    marginHorizontal: 16,
    paddingHorizontal: 16,
    paddingTop: 4,
    paddingBottom: 16,
    borderRadius: borderRadius.card,
    backgroundColor: colors.background.primary,
  },
  footer: { flex: 1, flexDirection: 'row', gap: 12 },
  done: { flex: 1 },
})
