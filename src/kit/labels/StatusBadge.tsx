import { processColor, StyleSheet, View } from 'react-native'
import { Text } from '../text/Text'
import { colors } from '../tokens'
import { type TagColor, tagColors } from './Tag'

type StatusBadgeProps = {
  text: string | undefined
  /** A pale ramp such as "Green", or any colour, on which the text is white. */
  color?: TagColor | (string & {})
  textColor?: string
}

const isRamp = (color: string): color is TagColor => Object.hasOwn(tagColors, color)

/** How far a record has come: `<StatusBadge text="Đã duyệt" color="Green" />`. A status without a text reads as "--". */
export function StatusBadge({ text, color = 'Grey', textColor }: StatusBadgeProps) {
  const isColor = processColor(color) != null
  const [fill, ink] = isRamp(color) ? tagColors[color] : isColor ? [color, colors.baseWhite] : tagColors.Grey
  return (
    <View style={[styles.badge, { backgroundColor: fill }]}>
      <Text preset="App/Caption/12 - Semi Bold" color={textColor ?? ink} numberOfLines={1} text={text || '--'} />
    </View>
  )
}

const styles = StyleSheet.create({
  badge: { alignSelf: 'flex-start', maxWidth: '100%', paddingHorizontal: 8, paddingVertical: 3, borderRadius: 6 },
})
