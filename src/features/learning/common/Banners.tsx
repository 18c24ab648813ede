/*
 * Draws white text over a dimmed picture, as the head of a sheet or as a list of exam facts.
 * `Banner` supplies the ground and its least height, and `Line` sets an optional icon beside a
 * small caption with larger content below it. The two other components fill a banner with these
 * lines: one with a single line, the other with a line for each entry of `listData`.
 */
import { memo, type ReactNode } from 'react'
import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { imageApp } from '@/kit/pictures/imageApp'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors, commonStyle } from '@/kit/tokens'

/** `height` is the least: long texts make a banner grow. */
type Frame = { height?: number; containerStyle?: StyleProp<ViewStyle> }

/** The picture of the learning area, dimmed so that white text can be read anywhere on it. */
export const Banner = ({ height = 110, containerStyle, children }: Frame & { children?: ReactNode }) => (
  <View style={[styles.banner, { minHeight: height }, containerStyle]}>
    <Image aria-hidden source={imageApp.banner_lnd} resizeMode="cover" style={styles.picture} />
    {children}
  </View>
)

type LineProps = { icon?: ReactNode; upperText?: string; isCentred?: boolean; children: ReactNode }

/**
 * The icon's circle is left out altogether when there is no icon, so the texts take the full width
 * instead of keeping an empty gap.
 */
const Line = ({ icon, upperText, isCentred, children }: LineProps) => (
  <View style={styles.line}>
    {!!icon && <View style={styles.holder}>{icon}</View>}
    <View style={[styles.texts, isCentred && commonStyle.center]}>
      <Text preset="App/Caption/12 - Regular" color={colors.baseWhite} text={upperText} />
      {children}
    </View>
  </View>
)

type ImageWithBackgroundProps = Frame & { icon?: ReactNode; upperText?: string; underText?: string }

/** The top of a sheet: a white icon, and a small line over a large one. */
export const ImageWithBackground = ({ icon, upperText, underText, ...frame }: ImageWithBackgroundProps) => (
  <Banner {...frame}>
    <Line icon={icon} upperText={upperText}>
      <Text color={colors.baseWhite} style={styles.large} text={underText} />
    </Line>
  </Banner>
)

/**
 * The component is memoised and compares props shallowly, so a `listData` array built anew on each
 * render makes it draw again. Title and id together form the key and must be unique within the
 * list.
 */
type ImageEssayListBackgroundProps = Frame & {
  /** The entry with the id 2 is the score. */
  listData?: { id: number; title: string; content: string; icon?: ReactNode }[]
  /**
   * Adds a note to the score that the essay points aren't in it yet; other entries stay as they
   * are.
   */
  isWaitingEssayExam?: boolean
  /**
   * Drops the icons even where the entries bring them.
   */
  noIcon?: boolean
  middleText?: boolean
}

/** Several facts of an exam on one banner. */
export const ImageEssayListBackground = memo((props: ImageEssayListBackgroundProps) => {
  // The least height is 150 here instead of the banner's own 110, as several lines are expected.
  const { listData, isWaitingEssayExam, noIcon, middleText, height = 150, containerStyle } = props
  return (
    <Banner height={height} containerStyle={containerStyle}>
      {listData?.map(({ id, title, content, icon }) => (
        <Line key={`${title}-${id}`} icon={!noIcon && icon} upperText={title} isCentred={middleText}>
          <Text color={colors.baseWhite} numberOfLines={10} style={styles.content}>
            {content}
            {id === 2 && isWaitingEssayExam && (
              <Text color="#FDCA67" style={styles.note} text=" (chưa bao gồm điểm tự luận)" />
            )}
          </Text>
        </Line>
      ))}
    </Banner>
  )
})

/**
 * The picture lies behind the content because it is absolutely placed and comes first. Its inset
 * of 0 with automatic width and height stretches it over the banner, however tall the texts make
 * it, and the hidden overflow cuts it to the rounded corners.
 */
const styles = StyleSheet.create({
  banner: {
    justifyContent: 'center',
    gap: 20,
    paddingHorizontal: 16,
    paddingVertical: 20,
    borderRadius: borderRadius.card,
    overflow: 'hidden',
    backgroundColor: '#0B2A6B',
  },
  picture: { position: 'absolute', inset: 0, width: 'auto', height: 'auto', opacity: 0.35 },
  line: { ...commonStyle.rowCenter, gap: 12 },
  holder: { ...commonStyle.center, width: 48, height: 48, borderRadius: 24, borderWidth: 1, borderColor: '#FFFFFF80' },
  texts: { flex: 1 },
  large: { fontSize: 20, lineHeight: 30, fontWeight: '600' },
  content: { fontSize: 16, lineHeight: 24, fontWeight: '500' },
  note: { fontSize: 12, fontWeight: '500' },
})
