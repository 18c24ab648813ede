/*
 * Draws one labelled value as a row, with an icon before it and optionally content below and an
 * icon at the right. Props alone decide whether it is plain reading or something to press, so the
 * same row serves approved values and fields that open a picker.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon, type IconName } from '@/kit/icons/Icon'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'

type ApproveItemProps = {
  icon: IconName
  title: string
  /**
   * Null, undefined and an empty string all appear as "-".
   */
  content?: string | null
  isRequired?: boolean
  isLateStatus?: boolean
  isEarlyStatus?: boolean
  isBorder?: boolean
  /** Under the value. */
  extraData?: ReactNode
  iconRight?: IconName
  onPress?: () => void
}

/** One value of an approval, under its label. */
export function ApproveItem(props: ApproveItemProps) {
  const { icon, title, content, isBorder, extraData, iconRight, onPress } = props
  // Each mark brings its own leading space, so they join without a separator: required and late
  // together give " * (Đi trễ)". Unset flags are filtered out, and with none left no red text is
  // drawn.
  const marks = [props.isRequired && ' *', props.isLateStatus && ' (Đi trễ)', props.isEarlyStatus && ' (Về sớm)']
    .filter(Boolean)
    .join('')
  // Without `onPress` the row is a plain `View`, and the prop is left off altogether.
  const Box = onPress ? Pressable : View
  return (
    <Box {...(onPress && { onPress })} style={[styles.row, isBorder && styles.line]}>
      <Icon name={icon} size={22} color={colors.labels.tertiary} />
      <View style={styles.texts}>
        <Text preset="App/Caption/12 - Regular" color={colors.text.secondary}>
          {title}
          {!!marks && <Text preset="App/Caption/12 - Regular" color={colors.text.negative} text={marks} />}
        </Text>
        <Text preset="App/Body/16 - Regular" text={content || '-'} />
        {extraData}
      </View>
      {iconRight && (
        <View style={styles.right}>
          <Icon name={iconRight} size={20} color={colors.labels.tertiary} />
        </View>
      )}
    </Box>
  )
}

const styles = StyleSheet.create({
  row: { ...commonStyle.rowCenter, gap: 12, paddingVertical: 10 },
  line: { borderBottomWidth: 1, borderBottomColor: '#E8EAED' },
  texts: { flex: 1 },
  right: { width: 30, alignItems: 'flex-end' },
})
