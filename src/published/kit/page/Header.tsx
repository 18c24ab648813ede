import type { ReactNode } from 'react'
import { Animated, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon, type IconName } from '@/kit/icons/Icon'
import { BackButton, TopBar } from '@/kit/page/TopBar'
import { Text, type TextProps } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'

type HeaderProps = {
  /** "main" adds a large title under the bar, which makes room for a small one as `scrollY` grows. */
  type?: string
  scrollY?: Animated.Value
  background?: string
  iconLeft?: IconName
  onClose?: () => void
  navigation?: { goBack: () => void }
  title?: ReactNode
  subText?: ReactNode
  onSelectTitle?: () => void
  LeftAccessory?: ReactNode
  RightAccessory?: ReactNode
  titleWrapperStyle?: StyleProp<ViewStyle>
  titleContentStyle?: StyleProp<ViewStyle>
}

/** An element as it is; a text as the properties say. */
const Line = ({ content, ...rest }: TextProps & { content: ReactNode }) =>
  typeof content === 'string' ? content && <Text {...rest} text={content} /> : content

const fade = (scrollY: Animated.Value, outputRange: number[]) => ({
  opacity: scrollY.interpolate({ inputRange: [16, 48], outputRange, extrapolate: 'clamp' }),
})
const atTop = new Animated.Value(0)

/** The header of the newer screens. */
export function Header({
  type = 'modal',
  scrollY = atTop,
  background = 'white',
  iconLeft,
  onClose,
  navigation,
  title,
  subText,
  onSelectTitle,
  LeftAccessory,
  RightAccessory,
  titleWrapperStyle,
  titleContentStyle,
}: HeaderProps) {
  const isMain = type === 'main'
  const bar = (
    <Animated.View style={[styles.titles, isMain && fade(scrollY, [0, 1])]} aria-hidden={isMain}>
      {typeof title === 'string' && onSelectTitle ? (
        <Pressable onPress={onSelectTitle} style={styles.selector}>
          <Text preset="App/Heading/H2" numberOfLines={1} style={styles.shrinking} text={title} />
          <Icon name="chevron_selector_vertical" size={16} color={colors.labels.secondary} />
        </Pressable>
      ) : (
        <Line preset="App/Heading/H2" role={isMain ? undefined : 'heading'} numberOfLines={1} content={title} />
      )}
      <Line preset="App/Caption/12 - Regular" color={colors.labels.secondary} numberOfLines={1} content={subText} />
    </Animated.View>
  )
  return (
    <View style={{ backgroundColor: background === 'grey' ? colors.background.secondary : colors.background.primary }}>
      <TopBar
        side={isMain ? 72 : 32}
        left={
          LeftAccessory ?? (
            <BackButton icon={iconLeft} size={32} onPress={() => (onClose ? onClose() : navigation?.goBack())} />
          )
        }
        title={bar}
        right={RightAccessory}
        style={[styles.bar, !isMain && titleWrapperStyle]}
        titleStyle={!isMain && titleContentStyle}
      />
      {isMain && (
        <Animated.View style={[styles.large, fade(scrollY, [1, 0])]}>
          <Line preset="App/Heading/H1" role="heading" level={1} content={title} />
          <Line color={colors.labels.secondary} content={subText} />
        </Animated.View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  bar: { paddingVertical: 4, paddingHorizontal: 8 },
  titles: { alignItems: 'center', paddingVertical: 4, maxWidth: '100%' },
  selector: { ...commonStyle.rowCenter, gap: 4, maxWidth: '100%' },
  shrinking: { flexShrink: 1 },
  large: { marginLeft: 16, paddingBottom: 8, paddingRight: 14 },
})
