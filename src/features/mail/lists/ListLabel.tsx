/*
 * Screen for managing mail labels: it lists them, opens the form for one, and deletes those that
 * are ticked. The ticked ids drive the footer, which offers creation while nothing is ticked and
 * deletion otherwise. Deletion passes through a confirm sheet, then the service, and finally
 * `mail.createLabels` in the store, so that other screens can react. The ticks are cleared when
 * the action is done.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useAction } from '@/core/load/useAction'
import { useSelection } from '@/core/load/useSelection'
import { Button } from '@/kit/buttons/Button'
import { Pressable } from '@/kit/buttons/Pressable'
import { ChoiceMark } from '@/kit/fields/ChoiceMark'
import { Icon } from '@/kit/icons/Icon'
import { PagedList } from '@/kit/lists/PagedList'
import { Screen } from '@/kit/page/Screen'
import { ConfirmSheet } from '@/kit/sheets/ConfirmSheet'
import { Text } from '@/kit/text/Text'
import { commonStyle } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import { VelmoraIc } from '@/services/ic'
import type { MailLabel } from '@/services/ic/mail'
import { boundActions } from '@/store'
import { checkColor_Lable } from '../shared/Utils_mail'
import { useLabels } from '../shared/useLabels'

/** A tap on a label changes it; those that are ticked can be deleted. */
export default function ListLabel() {
  const labels = useLabels()
  const ticked = useSelection([])
  const [isAsking, setIsAsking] = useState(false)
  const remove = useAction(VelmoraIc.deleteMailLabels, {
    success: 'Đã xóa nhãn',
    // The ids go on as `deletedIds`; if the main mail screen is showing one of these labels, it
    // returns to the inbox.
    onSaved: (_, deletedIds) => boundActions.mail.createLabels({ deletedIds }),
    onDone: ticked.clear,
  })
  // Used for the footer and the sheet's title: 0 shows the create button, 3 shows "Xóa 3 nhãn".
  const count = ticked.ids.length
  // The footer button only opens the sheet. The delete call is made from `onConfirm`, with the ids
  // ticked at that moment.
  return (
    <Screen
      isWhite
      title="Quản lý nhãn"
      footer={
        count ? (
          <Button text={`Xóa ${count} nhãn`} destructive onPress={() => setIsAsking(true)} />
        ) : (
          <Button text="Tạo nhãn mới" onPress={() => open('CreateLabel')} />
        )
      }
    >
      <PagedList
        list={labels}
        emptyText="Danh sách đang trống"
        emptyHint="Nhãn bạn tạo sẽ hiện ở đây."
        emptyIcon="tag"
        renderItem={label => (
          <LabelRow label={label} isTicked={ticked.has(label.id)} onTick={() => ticked.toggle(label.id)} />
        )}
      />
      <ConfirmSheet
        isOpen={isAsking}
        onClose={() => setIsAsking(false)}
        title={`Xóa ${count} nhãn đã chọn?`}
        text="Thư mang các nhãn này vẫn được giữ lại."
        confirmText="Xóa"
        isDestructive
        onConfirm={() => remove(ticked.ids)}
      />
    </Screen>
  )
}

/**
 * The name and the tick are two pressables side by side, not one inside the other, so ticking a
 * label doesn't also open its form.
 */
function LabelRow({ label, isTicked, onTick }: { label: MailLabel; isTicked: boolean; onTick: () => void }) {
  const { color, backgroundColor } = checkColor_Lable(label.color)
  // An empty name shows as '--', and the checkbox is announced with the same text.
  const name = label.label || '--'
  return (
    <View style={[styles.row, { backgroundColor }]}>
      <Pressable onPress={() => open('CreateLabel', { label })} style={styles.name}>
        <Icon name="tag_fill" size={18} color={color} />
        <Text preset="App/Body/14 - Regular" numberOfLines={1} style={styles.text} text={name} />
      </Pressable>
      <Pressable
        role="checkbox"
        aria-checked={isTicked}
        aria-label={`Chọn nhãn ${name}`}
        onPress={onTick}
        style={styles.tick}
      >
        <ChoiceMark type="checkbox" isOn={isTicked} />
      </Pressable>
    </View>
  )
}

/**
 * The tick area is 36 by 36, matching the row's minimum height, so it is much easier to hit than
 * the mark alone.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', minHeight: 36, marginHorizontal: 16, marginBottom: 12, borderRadius: 4 },
  name: { ...commonStyle.rowCenter, flex: 1, gap: 8, paddingLeft: 12 },
  text: { flex: 1 },
  tick: { ...commonStyle.center, width: 36, height: 36 },
})
