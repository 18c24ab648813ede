import { memo, type ReactNode } from 'react'
import { Platform, StyleSheet, type TextProps as ToolkitTextProps } from 'react-native'
import { isRTL } from '@/core/device/locale'
import { mayPress } from '@/core/device/screen/secondTap'
import { commonStyle } from '../tokens'
import { TextBox } from './TextBox'
import { translate } from './translate'

export { isRTL }

export const $presets = {
  default: commonStyle.body_14_Regular,
  'App/Heading/H1': commonStyle.heading_H1,
  'App/Heading/H2': commonStyle.heading_H2,
  'App/Heading/H3': commonStyle.heading_H3,
  'App/Body/14 - Regular': commonStyle.body_14_Regular,
  'App/Body/14 - Semi Bold': commonStyle.body_14_Emphasized,
  'App/Body/16 - Regular': commonStyle.body_16_Regular,
  'App/Body/16 - Semi Bold': commonStyle.body_16_Emphasized,
  'App/Caption/12 - Regular': commonStyle.caption_12_Regular,
  'App/Caption/12 - Semi Bold': commonStyle.caption_12_Emphasized,
  'App/Caption/10 - Regular': commonStyle.caption_10_Regular,
  'App/Caption/10 - Semi Bold': commonStyle.caption_10_Emphasized,
  'App/Caption/8 - Regular': commonStyle.caption_8_Regular,
}
export type TextPreset = keyof typeof $presets

export type TextProps = ToolkitTextProps & {
  preset?: TextPreset
  /** A translation key and its values. */
  tx?: string
  txOptions?: Record<string, unknown>
  text?: string
  color?: string
  /** Of a heading: 1 for the title of the page, which the headers give. */
  level?: 1 | 2
}

/** Every text of the application: `<Text preset="App/Heading/H3">Nghỉ phép</Text>`. */
export const Text = memo(function Text({
  preset = 'default',
  tx,
  txOptions,
  text,
  color,
  level = 2,
  style,
  onPress,
  children,
  ...rest
}: TextProps) {
  return (
    <TextBox
      {...rest}
      {...(onPress && { onPress: event => mayPress() && onPress(event) })}
      {...(rest.role === 'heading' && { 'aria-level': level })}
      style={[styles.phone, isRTL && styles.rtl, $presets[preset], color ? { color } : null, style, room(style)]}
    >
      {withOurDot((tx && translate(tx, txOptions)) || text || children)}
    </TextBox>
  )
})

const hasWideDot = (part: unknown): part is string => typeof part === 'string' && part.includes('・')

/** Our font has no "・", and a device without a Japanese one would draw a box. */
function withOurDot(content: ReactNode): ReactNode {
  if (hasWideDot(content)) return content.replace(/ ?・ ?/g, ' · ')
  return Array.isArray(content) && content.some(hasWideDot) ? content.map(withOurDot) : content
}

/** Letters made larger than their preset need a taller line too, or Vietnamese accents are cut. */
function room(style: ToolkitTextProps['style']) {
  const { fontSize, lineHeight } = (style && StyleSheet.flatten(style)) || {}
  return fontSize && !lineHeight ? { lineHeight: Math.ceil(fontSize * 1.5) } : null
}

const styles = StyleSheet.create({
  // Browsers make room for a text as phones do: it takes its width unless it may shrink, and then breaks long words.
  phone: Platform.OS === 'web' ? { flexShrink: 0, minWidth: 0 } : {},
  rtl: { writingDirection: 'rtl' },
})
