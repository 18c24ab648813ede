import { useState } from 'react'
import { type ImageResizeMode, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Icon } from '../icons/Icon'
import { isFlying } from '../lists/fling'
import { Photo } from '../media/Photo'
import { Text } from '../text/Text'
import { colors, commonStyle } from '../tokens'

const looks = [
  [colors.blue20, colors.blue80],
  [colors.orange20, colors.orange100],
  [colors.purple20, colors.purple80],
  [colors.lime20, colors.lime100],
  [colors.red20, colors.red80],
  [colors.cyan20, colors.cyan100],
] as const

/** The same person has the same colour everywhere. */
const lookOf = (name: string) => looks[[...name].reduce((sum, letter) => sum + letter.charCodeAt(0), 0) % looks.length]!

/** Pictures that have come once come at once: a list draws no letter first, unless it is flying by. */
const loaded = new Set<string>()

export type AvatarProps = {
  picture?: string
  size?: number
  name?: string
  resizeMode?: ImageResizeMode
  fontSize?: number
  style?: StyleProp<ViewStyle>
  /** Pictures load from their address alone; older screens hand these over as well. */
  orgId?: unknown
  baseCallApi?: unknown
}

/** A person's round picture; until it has loaded, or without one, the first letter of the given name. */
export function Avatar({ picture, size = 40, name, resizeMode = 'cover', fontSize = size * 0.42, style }: AvatarProps) {
  const [shown, setShown] = useState(() => (picture && loaded.has(picture) && !isFlying() ? picture : undefined))
  const letter = Array.from(name?.trim().split(/\s+/).at(-1) ?? '')[0]?.toUpperCase()
  const [fill, ink] = letter ? lookOf(name ?? '') : [colors.gray30, colors.gray60]
  const isLoaded = !!picture && shown === picture
  return (
    <View
      aria-hidden
      style={[
        styles.circle,
        { width: size, height: size, borderRadius: size / 2 },
        !isLoaded && { backgroundColor: fill },
        style,
      ]}
    >
      {isLoaded ? null : letter ? (
        <Text
          maxFontSizeMultiplier={1}
          color={ink}
          style={[styles.letter, { fontSize, lineHeight: fontSize * 1.5 }]}
          text={letter}
        />
      ) : (
        <Icon name="user" size={size * 0.55} color={ink} />
      )}
      {!!picture && (
        <Photo
          uri={picture}
          resizeMode={resizeMode}
          onLoad={() => {
            loaded.add(picture)
            setShown(picture)
          }}
          onError={() => {
            loaded.delete(picture)
            setShown(undefined)
          }}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  circle: { ...commonStyle.center, overflow: 'hidden', flexShrink: 0 },
  letter: { fontWeight: '600' },
})
