import { setStringAsync } from 'expo-clipboard'
import { useState } from 'react'
import {
  type LayoutChangeEvent,
  Platform,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  Pressable as ToolkitPressable,
  type ViewStyle,
} from 'react-native'
import { ToastShow } from '@/core/messages/toast'
import { Pressable } from '../buttons/Pressable'
import { colors } from '../tokens'
import { Text, type TextProps } from './Text'

type TextAdvancedProps = TextProps & {
  numberOfLines?: number
  /** Never folds, however long it is. */
  disableAdvanced?: boolean
  advancedViewStyle?: StyleProp<ViewStyle>
  advancedTextStyle?: StyleProp<TextStyle>
}

/** Browsers don't count lines. */
const linesOf = ({ nativeEvent }: LayoutChangeEvent) => {
  const { lineHeight } = getComputedStyle((nativeEvent as unknown as { target: Element }).target)
  return Math.round(nativeEvent.layout.height / Number.parseFloat(lineHeight))
}

/** A text that folds when it is long, and that a long press copies. */
export function TextAdvanced({
  text = '',
  children,
  numberOfLines,
  disableAdvanced,
  advancedViewStyle,
  advancedTextStyle,
  style,
  ...rest
}: TextAdvancedProps) {
  /** It may be changed to a short one while the page is open. */
  const [longText, setLongText] = useState<string>()
  const [isExpanded, setIsExpanded] = useState(false)
  const isLong = longText === text
  const folded = numberOfLines ?? 4
  const count = (lines: number) => lines > folded + 1 && setLongText(text)
  // One line more than a whole text may have is enough to tell that it is long.
  const shown = disableAdvanced ? numberOfLines : isExpanded ? undefined : isLong ? folded : folded + 2
  const copy = async () => {
    await setStringAsync(text)
    ToastShow({ type: 'success', message: 'Đã sao chép nội dung.' })
  }
  return (
    <>
      <ToolkitPressable accessible={false} tabIndex={-1} onLongPress={() => copy().catch(() => {})} style={styles.text}>
        <Text
          {...rest}
          {...(Platform.OS === 'web'
            ? { onLayout: event => count(linesOf(event)) }
            : { onTextLayout: ({ nativeEvent }) => count(nativeEvent.lines.length) })}
          numberOfLines={shown}
          ellipsizeMode="tail"
          style={style}
        >
          {children ?? text}
        </Text>
      </ToolkitPressable>
      {isLong && !disableAdvanced && (
        <Pressable onPress={() => setIsExpanded(!isExpanded)} style={[styles.toggle, advancedViewStyle]}>
          <Text
            color={colors.rgba.labels}
            style={[style, advancedTextStyle]}
            text={isExpanded ? 'Thu gọn' : 'Xem thêm'}
          />
        </Pressable>
      )}
    </>
  )
}

const styles = StyleSheet.create({
  text: { cursor: 'auto' },
  // Above the text, whose last line its margin for the finger covers.
  toggle: { justifyContent: 'center', alignSelf: 'flex-start', zIndex: 1 },
})
