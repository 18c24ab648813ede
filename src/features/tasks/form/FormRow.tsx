import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { mayPress } from '@/core/device/screen/secondTap'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon, type IconName } from '@/kit/icons/Icon'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { lateColor } from '../common/tables'

type FormRowProps = {
  label: string
  icon: IconName
  /** In place of the icon. */
  picture?: ReactNode
  /** Fills the circle, in place of its dashed line. */
  fill?: string
  /** Of the circle, the icon and the value. */
  color?: string
  value?: string
  /** Under the label while there is no value. */
  hint?: string
  /** In place of the value, with buttons of their own. */
  chips?: ReactNode
  isLate?: boolean
  onPress?: () => void
}

/** One field of a task. The chips lie over the row, since no button may stand inside another. */
export function FormRow({ label, icon, picture, fill, value, hint, chips, isLate, onPress, ...rest }: FormRowProps) {
  const color = isLate ? lateColor : rest.color
  const line = color ?? colors.text.secondary
  const preset = value || chips || hint ? 'App/Caption/12 - Regular' : 'App/Body/16 - Regular'
  const Box = onPress ? Pressable : View
  return (
    <View>
      <Box {...(onPress && { onPress })} style={styles.row}>
        <View style={[styles.circle, fill ? { backgroundColor: fill } : [styles.dashed, { borderColor: line }]]}>
          {picture || <Icon name={icon} size={20} color={line} />}
        </View>
        <View style={styles.texts}>
          <Text preset={preset} color={isLate ? lateColor : colors.text.tertiary}>
            {label}
          </Text>
          {chips ? (
            <View style={styles.room} />
          ) : (
            !!(value || hint) && (
              <Text preset="App/Body/16 - Regular" color={value ? color : colors.text.tertiary} text={value || hint} />
            )
          )}
        </View>
        {onPress && <Icon name="chevron_right" size={20} color={colors.text.tertiary} />}
      </Box>
      {!!chips && (
        <View onStartShouldSetResponder={mayPress} onResponderRelease={onPress} style={styles.chips}>
          {chips}
        </View>
      )}
    </View>
  )
}

/** The cross at the end of a chip. */
export const ChipCross = ({ name, color, onPress }: { name: string; color: string; onPress: () => void }) => (
  <Pressable aria-label={`Bỏ ${name}`} reach={32} onPress={onPress} style={styles.cross}>
    <Icon name="x_close" size={14} color={color} />
  </Pressable>
)

const styles = StyleSheet.create({
  row: { ...commonStyle.rowCenter, gap: 12, minHeight: 56, paddingVertical: 6 },
  circle: { ...commonStyle.center, width: 40, height: 40, borderRadius: 20 },
  dashed: { borderWidth: 1, borderStyle: 'dashed' },
  texts: { flex: 1 },
  room: { height: 28 },
  chips: {
    ...commonStyle.rowCenter,
    gap: 4,
    minHeight: 28,
    marginTop: -34,
    marginBottom: 6,
    marginLeft: 52,
    marginRight: 24,
  },
  cross: { ...commonStyle.center, width: 24, height: 24, marginRight: -6 },
})
