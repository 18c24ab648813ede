/*
 * Basic building blocks for the card screens: text, a loading box and a scroll view, each laid
 * over a kit or React Native component. The loading box is used alone or centred on a shade, and
 * the scroll view ends with a spacer sized for Android's navigation bar. Props that a piece
 * doesn't use itself are handed down to the component it wraps.
 */
import {
  ActivityIndicator,
  type ActivityIndicatorProps,
  Animated,
  type ScrollViewProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native'
import { Text as KitText, type TextProps } from '../../text/Text'
import { borderRadius, colors, commonStyle, dimensions } from './theme'

export { Div } from '../../Div'
export { default as ToastCustom } from '../../messages/ToastHost'
export { $presets } from '../../text/Text'

/** Shows what it is given: nothing is translated here. */
export const Text = ({ tx, txOptions, ...rest }: TextProps) => <KitText {...rest} />

export const Spinner = ActivityIndicator

type LoadingBoxProps = ActivityIndicatorProps & { text?: string; loadingBoxContainer?: StyleProp<ViewStyle> }

/**
 * `loadingBoxContainer` styles the box, while the remaining props, such as `size` and `color`, go
 * to the spinner.
 */
export const LoadingBox = ({ text = 'Đang tải...', loadingBoxContainer, ...spinner }: LoadingBoxProps) => (
  <View style={[styles.box, loadingBoxContainer]}>
    <Spinner {...spinner} />
    <Text text={text} />
  </View>
)

/**
 * `fullScreen` and `fullScreenStyle` are taken out first, so the box gets the same props in both
 * forms.
 */
type LoadingProps = LoadingBoxProps & { fullScreen?: boolean; fullScreenStyle?: StyleProp<ViewStyle> }

/** With `fullScreen` it lies over the whole of its parent. */
export const Loading = ({ fullScreen, fullScreenStyle, ...box }: LoadingProps) =>
  fullScreen ? (
    <View style={[StyleSheet.absoluteFill, styles.shade, fullScreenStyle]}>
      <LoadingBox {...box} />
    </View>
  ) : (
    <LoadingBox {...box} />
  )

/**
 * The animated scroll view is needed because an `Animated.event` that uses the native driver can't
 * be attached to a plain `ScrollView`.
 */
type QvnScrollViewProps = ScrollViewProps & {
  /** May be an animated event. */
  onScrollHandler?: ScrollViewProps['onScroll']
  backgroundColor?: string
}

/**
 * `rest` is spread after the defaults, so a `style` from the caller replaces the whole object,
 * including `flex: 1` and `backgroundColor`. To change only the colour, pass `backgroundColor`.
 * The throttle of 16 milliseconds allows about one scroll event per frame at 60 Hz.
 */
export const QvnScrollView = ({
  onScrollHandler,
  backgroundColor = colors.background.secondary,
  children,
  ...rest
}: QvnScrollViewProps) => (
  <Animated.ScrollView
    showsVerticalScrollIndicator={false}
    onScroll={onScrollHandler}
    scrollEventThrottle={16}
    style={{ flex: 1, backgroundColor }}
    {...rest}
  >
    {children}
    <ScrollAlignBottom />
  </Animated.ScrollView>
)

/** At the end of what scrolls: lifts the last item over the navigation bar of Android. */
export const ScrollAlignBottom = ({ additionalHeight = 0 }) => (
  <View style={{ height: dimensions.androidNavigationHeight + additionalHeight }} />
)

const styles = StyleSheet.create({
  box: {
    ...commonStyle.center,
    gap: 12,
    minWidth: 132,
    minHeight: 112,
    paddingHorizontal: 16,
    paddingTop: 24,
    paddingBottom: 20,
    borderRadius: borderRadius.modal,
    backgroundColor: colors.baseWhite,
  },
  shade: { ...commonStyle.center, backgroundColor: 'rgba(16, 24, 40, 0.4)' },
})
