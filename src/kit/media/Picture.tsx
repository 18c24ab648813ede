import { useState } from 'react'
import { type ImageResizeMode, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Icon } from '../icons/Icon'
import { Labelled } from '../icons/Labelled'
import { colors, commonStyle } from '../tokens'
import { FadingImage } from './FadingImage'
import { NextTry } from './NextTry'

type PictureProps = {
  /** Where it may be: when the first address gives nothing, the next one is tried. */
  from: (string | null | undefined)[]
  fit?: ImageResizeMode
  /** What a screen reader says. Without it the picture is an ornament. */
  label?: string
  style?: StyleProp<ViewStyle>
}

/** A picture in a frame: grey until it has come, and a sign while it doesn't come. */
export function Picture({ from, fit = 'cover', label, style }: PictureProps) {
  const addresses = [...new Set(from.filter(address => !!address))]
  const key = addresses.join(' ')
  const [missed, setMissed] = useState({ key, count: 0 })
  const count = missed.key === key ? missed.count : 0
  const tries = Math.floor(count / (addresses.length + 1))
  const uri = addresses[count % (addresses.length + 1)]
  const goOn = () => setMissed({ key, count: count + 1 })
  const Frame = (label ? Labelled : View) as typeof View
  return (
    <Frame aria-label={label} aria-hidden={!label || undefined} style={[styles.frame, style]}>
      {uri ? (
        <FadingImage
          key={uri}
          source={{ uri }}
          resizeMode={fit}
          // Android would keep whole photos in its memory for cells of a grid.
          resizeMethod="resize"
          onError={goOn}
          style={StyleSheet.absoluteFill}
        />
      ) : (
        <>
          <Icon name="image_x" size={24} color={colors.gray50} />
          {addresses.length > 0 && <NextTry tries={tries} onDue={goOn} />}
        </>
      )}
    </Frame>
  )
}

const styles = StyleSheet.create({
  frame: { ...commonStyle.center, backgroundColor: colors.gray20, overflow: 'hidden' },
})
