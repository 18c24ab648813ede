import { type StyleProp, StyleSheet, type TextStyle, View, type ViewProps } from 'react-native'
import { shorten } from '../text/shorten'
import { Text, type TextPreset, type TextProps } from '../text/Text'
import { colors, commonStyle } from '../tokens'

const { labels } = colors

/** Fill of the tag, or of its dot, and colour of the text. */
export const tagColors = {
  neutral: [labels.secondary, labels.primary],
  positive: [colors.green60, colors.green80],
  negative: [colors.red50, colors.red80],
  inProcess: [colors.blue50, colors.blue70],
  new: [colors.purple50, colors.purple70],
  noticed: [colors.orange60, colors.orange80],
  Grey: [colors.gray30, labels.primary],
  Blue: [colors.blue10, colors.blue80],
  Green: [colors.green10, colors.green90],
  Red: [colors.red10, colors.red80],
  Purple: [colors.purple20, colors.purple80],
  Yellow: [colors.yellow10, labels.primary],
  Orange: [colors.orange20, colors.orange100],
  Cyan: [colors.cyan20, colors.cyan100],
  Lime: [colors.lime20, colors.lime100],
  Ocean: [colors.ocean10, colors.ocean90],
  Magneta: [colors.magneta10, colors.magneta90],
} satisfies Record<string, [fill: string, text: string]>

export type TagColor = keyof typeof tagColors

type TagProps = ViewProps &
  Pick<TextProps, 'text' | 'tx' | 'txOptions'> & {
    color?: TagColor
    type?: 'status' | 'custom'
    preset?: TextPreset
    splitText?: boolean
    textNumberOfline?: number
    textStyle?: StyleProp<TextStyle>
    longest?: number
  }

/** A status with its dot, or with the type "custom" a label that people chose a colour for. */
export function Tag({
  text = '',
  tx,
  txOptions,
  color = 'neutral',
  type = 'status',
  preset = type === 'status' ? 'App/Body/14 - Semi Bold' : 'App/Caption/12 - Semi Bold',
  splitText = true,
  textNumberOfline,
  style,
  textStyle,
  longest = 18,
  ...rest
}: TagProps) {
  const [fill, textColor] = Object.hasOwn(tagColors, color) ? tagColors[color] : []
  const isPill = type === 'custom'
  return (
    <View {...rest} style={[isPill ? [styles.pill, { backgroundColor: fill }] : styles.status, style]}>
      {!isPill && <View style={[styles.dot, { backgroundColor: fill }]} />}
      <Text
        preset={preset}
        color={textColor}
        tx={tx}
        txOptions={txOptions}
        text={splitText ? shorten(text, longest) : text}
        numberOfLines={textNumberOfline}
        style={[styles.text, textStyle]}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  status: { ...commonStyle.flexRowCenter, gap: 4, paddingHorizontal: 12, paddingVertical: 3 },
  pill: { ...commonStyle.center, paddingHorizontal: 8, paddingVertical: 3, borderRadius: 6 },
  dot: { width: 8, height: 8, borderRadius: 4 },
  text: { flexShrink: 1 },
})
