/*
 * Draws one action of a form as a pressable row: state icon, action name, status line, an optional
 * note and a chevron. The icon and the coloured title both come from getStatusView on the same
 * action, so they change together. ItemProperties reuses the row and decides just the note: a
 * fixed deadline line while the action waits, otherwise the time from getStatusView.
 */
import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { type EformAction, EformStatus } from '@/services/eform/eform'
import { useColleague } from '@/services/hr/useColleague'
import { StateIcon } from '../StateIcon'
import { getStatusView } from '../status'

/** "Đã duyệt bởi Lê Thu Hà". */
export function StatusText({ action }: { action: EformAction }) {
  const { title, color, userId } = getStatusView(action)
  // Without a name, be it not loaded or not there, the line is the title alone: "bởi" hangs on the
  // same condition, so it never stands without somebody after it.
  const userName = useColleague(userId)?.fullName
  return (
    <Text color={colors.text.tertiary}>
      <Text color={color} text={title} />
      {!!userName && ' bởi '}
      {!!userName && <Text color={colors.blue} text={userName} />}
    </Text>
  )
}

type StatusRowProps = { action: EformAction; note?: string; onPress: () => void }

export const StatusRow = ({ action, note, onPress }: StatusRowProps) => (
  <Pressable onPress={onPress} style={styles.row}>
    <StateIcon name={getStatusView(action).icon} />
    <View style={styles.texts}>
      <Text preset="App/Body/14 - Semi Bold" text={action.name ?? ''} />
      <StatusText action={action} />
      {!!note && <Text preset="App/Caption/12 - Regular" color={colors.text.tertiary} text={note} />}
    </View>
    <Icon name="chevron_right" size={20} color={colors.text.tertiary} />
  </Pressable>
)

/** One of several actions that wait side by side. */
export const ItemProperties = ({ item, onPress }: { item: EformAction; onPress: () => void }) => (
  <StatusRow
    action={item}
    note={item.status === EformStatus.waiting ? 'Thời hạn: -- lúc --' : getStatusView(item).time}
    onPress={onPress}
  />
)

const styles = StyleSheet.create({
  row: { ...commonStyle.rowCenter, gap: 12, minHeight: 44 },
  texts: { flex: 1, gap: 2 },
})
