import type { ComponentProps } from 'react'
import { StyleSheet } from 'react-native'
import { commonStyle } from '../tokens'
import { Input } from './Input'

type TextInputGrowingProps = ComponentProps<typeof Input> & {
  minHeight?: number
  /** It grows to so many lines, and then scrolls. */
  maxLines?: number
  alignVerticalIOS?: 'top' | 'center' | 'bottom'
}

/** A field that is as high as its text. */
export function TextInputGrowing({
  minHeight,
  maxLines,
  alignVerticalIOS = 'top',
  style,
  ...rest
}: TextInputGrowingProps) {
  const lineHeight = StyleSheet.flatten(style)?.lineHeight ?? commonStyle.body_14_Regular.lineHeight
  const maxHeight = maxLines && maxLines * lineHeight + 4
  return <Input {...rest} multiline style={[{ minHeight, maxHeight, textAlignVertical: alignVerticalIOS }, style]} />
}
