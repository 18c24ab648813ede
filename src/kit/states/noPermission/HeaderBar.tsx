import { type ReactNode, useRef } from 'react'
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native'
import { Pressable } from '../../buttons/Pressable'
import { Motion } from '../../Motion'
import { TopBar } from '../../page/TopBar'
import { settingApp } from '../../settingApp'
import { Text } from '../../text/Text'
import { commonStyle } from '../../tokens'
import { useInsets } from '../../useInsets'

/** What the older headers read of the screen's navigation. */
export type BackNavigation = { goBack: () => void }

export type HeaderProps = {
  navigation?: BackNavigation
  title?: string
  /** Stands in place of the title. */
  viewCenter?: ReactNode
  /** Stands in place of the back button. */
  buttonLeft?: ReactNode
  buttonRight?: ReactNode
}

type HeaderBarProps = {
  left: ReactNode
  title: ReactNode
  right?: ReactNode
  titleStyle?: StyleProp<TextStyle>
  isTitleLeft?: boolean
  fadesIn?: boolean
  height: number
  /** The least width of both sides. */
  side?: number
  /** A sheet keeps clear of the status bar by itself. */
  isInSheet?: boolean
  hasLine?: boolean
  style?: StyleProp<ViewStyle>
}

const appearing = { '0%': { opacity: 0 }, '100%': { opacity: 1 } }

/** The bar that all older headers share. */
export function HeaderBar({
  title,
  titleStyle,
  isTitleLeft,
  fadesIn,
  height,
  side = 50,
  isInSheet,
  hasLine,
  style,
  ...sides
}: HeaderBarProps) {
  const insets = useInsets()
  const text = typeof title === 'string' && (
    <Text role="heading" level={1} numberOfLines={1} style={titleStyle} text={title} />
  )
  return (
    <View style={[styles.bar, !isInSheet && { paddingTop: insets.top }, hasLine && styles.line, style]}>
      <TopBar
        {...sides}
        side={side}
        title={
          text && fadesIn ? (
            <Motion frames={appearing} duration={300} style={styles.text} children={text} />
          ) : (
            text || title
          )
        }
        titleStyle={isTitleLeft && styles.titleLeft}
        style={{ minHeight: height }}
      />
    </View>
  )
}

type HeaderButtonProps = { icon: ReactNode; onPress?: () => void; width?: number; label?: string }

export const HeaderButton = ({ icon, onPress, width = 50, label = 'Quay lại' }: HeaderButtonProps) => (
  <Pressable aria-label={label} onPress={onPress} style={[commonStyle.center, { width, height: 44 }]}>
    {icon}
  </Pressable>
)

/** The last value that was given: some headers keep it when their screen stops giving one. */
export function useLast<Value>(value: Value) {
  const last = useRef(value)
  if (value) last.current = value
  return last.current
}

const styles = StyleSheet.create({
  bar: { zIndex: 2, backgroundColor: settingApp.white },
  line: { borderBottomWidth: 2, borderBottomColor: settingApp.lineColor },
  text: { maxWidth: '100%' },
  titleLeft: { alignItems: 'flex-start', marginRight: 10 },
})
