import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { useBusy } from '@/core/load/useBusy'
import { Pressable } from '@/kit/buttons/Pressable'
import { Labelled } from '@/kit/icons/Labelled'
import { Svg_v2 } from '@/kit/icons/sets/Svg_v2'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import type { FiledChangeRequest } from '@/services/hr/profileRequest'
import { askedText } from '../change/changeRules'
import type { Line } from './lines'

type ProfileRowProps = { line: Line; waiting?: FiledChangeRequest; onPress?: () => Promise<unknown> }

export function ProfileRow({ line, waiting, onPress }: ProfileRowProps) {
  const { label, value, content, isOn, icon, noChevron } = line
  const Box = onPress ? Pressable : View
  const isSwitch = isOn !== undefined
  const ask = useBusy()
  return (
    <Box {...(onPress && { onPress: () => ask(onPress) })} style={[styles.row, !icon && styles.plain]}>
      {icon && <View style={styles.icon}>{icon}</View>}
      <View style={styles.content}>
        <View style={styles.texts}>
          {isSwitch ? (
            <Text text={label} />
          ) : (
            <>
              {!!label && <Text preset="App/Caption/12 - Regular" color={colors.text.tertiary} text={label} />}
              {content || (
                <Text selectable={!onPress} color={value ? colors.text.primary : colors.text.tertiary}>
                  {value || 'Chưa có thông tin'}
                </Text>
              )}
            </>
          )}
          {waiting && <Waiting value={askedText(waiting)} />}
        </View>
        {ask.isBusy && <ActivityIndicator size="small" color={colors.blue} aria-label="Đang tải" />}
        {isSwitch && (
          <Labelled aria-label={isOn ? 'Có' : 'Không'}>
            {isOn ? <Svg_v2.iconSwitchOn /> : <Svg_v2.iconSwitchOff />}
          </Labelled>
        )}
        {onPress && !isSwitch && !noChevron && !ask.isBusy && <Svg_v2.iconChevronRight />}
      </View>
    </Box>
  )
}

/** Says that HR has a request to decide on, and for which value. */
export const Waiting = ({ value }: { value?: string }) => (
  <Text preset="App/Caption/12 - Regular" color={colors.orange80} numberOfLines={2}>
    {value ? `Chờ duyệt: ${value}` : 'Chờ duyệt'}
  </Text>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', minHeight: 56 },
  plain: { paddingLeft: 16 },
  icon: { ...commonStyle.center, width: 60 },
  content: {
    ...commonStyle.rowCenter,
    flex: 1,
    gap: 12,
    paddingVertical: 10,
    paddingRight: 16,
    borderBottomWidth: 1,
    borderBottomColor: colors.separator.opaque,
  },
  texts: { flex: 1, gap: 2 },
})
