/*
 * Small display pieces for cards, mostly thin layers over the kit's own components. The
 * placeholder and tag wrappers pass their props on with a few values settled here, while the badge
 * and the status label build their own views from the shared styles at the end. None of them holds
 * state, so what they draw depends on props alone.
 */
import type { ComponentProps } from 'react'
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewProps, type ViewStyle } from 'react-native'
import { Tag as KitTag, tagColors } from '../../labels/Tag'
import { Skeleton as KitSkeleton } from '../../states/Skeleton'
import { shorten } from '../../text/shorten'
import { Text, type TextProps } from '../../text/Text'
import { colors, commonStyle } from './theme'

export { CardDefault, CardElement, CardReport } from '../../page/Cards'
export { Avatar } from '../Avatar'

/**
 * `Circle` halves a numeric `w`, so 40 gives a radius of 20. A width such as '50%' can't be halved
 * and gets 999 instead. A `rounded` from the caller wins, because the props are spread last.
 */
type SkeletonProps = ComponentProps<typeof KitSkeleton>

/** Round when `w` and `h` are equal. */
export const Circle = (props: SkeletonProps) => (
  <KitSkeleton rounded={typeof props.w === 'number' ? props.w / 2 : 999} {...props} />
)
/**
 * The parts are hung on a new wrapper function, so `Skeleton.Circle` works without changing the
 * kit's component.
 */
export const Skeleton = Object.assign((props: SkeletonProps) => <KitSkeleton {...props} />, {
  Box: KitSkeleton.Box,
  Circle,
})

/**
 * `longest` is left out of the props and set after the spread, so the limit of 21 can't be
 * overridden.
 */
export const Tag = (props: Omit<ComponentProps<typeof KitTag>, 'longest'>) => <KitTag {...props} longest={21} />

type BadgeProps = Omit<ViewProps, 'style'> & {
  /** A dot, or with any other type a count or a short word. */
  type?: string
  /**
   * Numeric text counts as a number: '1200' becomes '999+' while 999 stays. A word like 'new'
   * turns into NaN, fails the comparison and is shown as 'NEW'. Zero is drawn, since only an empty
   * string is left out.
   */
  text?: string | number
  width?: number
  height?: number
  style?: StyleProp<ViewStyle>
  containerStyle?: StyleProp<ViewStyle>
}

/** Stands in line with its neighbours, unlike the kit's, which sits on a corner. */
export function Badge({ type = 'dot', text = '', width, height, style, containerStyle, ...rest }: BadgeProps) {
  // The order of styles differs on purpose in effect: a dot keeps its 8 by 8 size whatever `style`
  // says, whereas for a count `style` comes last and can override `width` and `height`.
  const isDot = type === 'dot'
  return (
    <View {...rest} style={[styles.ring, !isDot && styles.countRing, containerStyle]}>
      {isDot ? (
        <View style={[styles.pill, style, styles.dot]} />
      ) : (
        <View style={[styles.pill, styles.count, { width, height }, style]}>
          {text !== '' && (
            <Text preset="App/Caption/10 - Semi Bold" color={colors.baseWhite}>
              {Number(text) > 999 ? '999+' : String(text).toUpperCase()}
            </Text>
          )}
        </View>
      )}
    </View>
  )
}

type StatusBadgeProps = ViewProps &
  Pick<TextProps, 'text' | 'tx' | 'txOptions' | 'preset'> & {
    color?: 'neutral' | 'positive' | 'negative' | 'inProcess' | 'new' | 'noticed'
    /**
     * On unless set to false: the text is cut by `shorten` at 21 before `textNumberOfline` limits
     * the lines.
     */
    splitText?: boolean
    textNumberOfline?: number
    textStyle?: StyleProp<TextStyle>
  }

/** A dot and a word: `<StatusBadge color="positive" text="Đang làm" />`. */
export function StatusBadge({
  text = '',
  tx,
  txOptions,
  color = 'neutral',
  preset = 'App/Body/14 - Semi Bold',
  splitText = true,
  textNumberOfline,
  style,
  textStyle,
  ...rest
}: StatusBadgeProps) {
  // A colour missing from `tagColors` leaves both values undefined, so the label is still drawn
  // instead of failing on the destructuring.
  const [fill, ink] = tagColors[color] ?? []
  return (
    <View {...rest} style={[styles.status, style]}>
      <View style={[styles.dot, { backgroundColor: fill }]} />
      <Text
        preset={preset}
        color={ink}
        numberOfLines={textNumberOfline}
        style={[styles.text, textStyle]}
        text={splitText ? shorten(text, 21) : text}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  ring: { ...commonStyle.center, padding: 2, borderRadius: 999, backgroundColor: colors.baseWhite },
  countRing: { padding: 1.5 },
  pill: { borderRadius: 999, backgroundColor: colors.red70 },
  count: { ...commonStyle.center, paddingHorizontal: 6 },
  dot: { width: 8, height: 8, borderRadius: 4 },
  status: { ...commonStyle.rowCenter, alignSelf: 'flex-start', gap: 8 },
  text: { flexShrink: 1 },
})
