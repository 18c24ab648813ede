import { useState } from 'react'
import { ActivityIndicator, type ImageProps, type ImageStyle, type StyleProp, StyleSheet, View } from 'react-native'
import { imageApp } from '../pictures/imageApp'
import { settingApp } from '../settingApp'
import { commonStyle } from '../tokens'
import { FadingImage } from './FadingImage'

/** The address of another copy of an uploaded image: beside "a1b2.jpg" lie "a1b2_small.jpg" and "a1b2_large.jpg". */
export const renditionOf = (address: string, name: string) =>
  address.replace(/^([^?#]*)(\.[^./?#]+)(?=$|[?#])/, `$1_${name}$2`)

type AsyncImageProps = {
  source?: ImageProps['source']
  style?: StyleProp<ImageStyle>
  resizeMode?: ImageProps['resizeMode']
  /** Which copy of an uploaded image to show in full. */
  type?: string
}

/** An uploaded image: its small copy first, blurred, and the full one over it. */
export function AsyncImage({ source, style, resizeMode, type = 'large' }: AsyncImageProps) {
  const [isWaiting, setIsWaiting] = useState(true)
  const address = source && typeof source === 'object' && 'uri' in source ? source.uri : undefined
  const copy = (name: string) =>
    address ? { uri: renditionOf(address, name) } : address === '' ? imageApp.no_Image : source
  const look = {
    resizeMode: address === '' ? ('center' as const) : resizeMode,
    style: [styles.layer, style],
  }
  const end = () => setIsWaiting(false)
  return (
    <View style={styles.frame}>
      {isWaiting && <ActivityIndicator size="small" color={settingApp.colorDisable} />}
      <FadingImage source={copy('small')} blurRadius={1} onShown={end} onError={end} {...look} />
      <FadingImage source={copy(type)} onShown={end} {...look} />
    </View>
  )
}

const styles = StyleSheet.create({
  frame: { ...commonStyle.flexCenter, overflow: 'hidden' },
  // A picture of ours would take its own size otherwise.
  layer: { position: 'absolute', width: '100%', height: '100%' },
})
