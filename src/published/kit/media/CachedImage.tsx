import { useEffect, useState } from 'react'
import { ActivityIndicator, type ImageStyle, type StyleProp, StyleSheet, View } from 'react-native'
import { keepPicture, keptPicture } from '@/core/device/media/pictureCache'
import { misuse } from '@/core/misuse'
import { FadingImage } from '@/kit/media/FadingImage'
import { commonStyle } from '@/kit/tokens'

type CachedImageProps = {
  source: { uri: string }
  /** The name under which the device keeps the picture. Another address under the same name is not asked for. */
  cacheKey: string
  style?: StyleProp<ImageStyle>
}

/** A picture that is downloaded once. */
export function CachedImage({ source, cacheKey, style }: CachedImageProps) {
  const address = source?.uri
  if (!address) misuse('URI of source must has value in <CachedImage /> components.')
  const [uri, setUri] = useState(() => keptPicture(cacheKey))
  const [isWaiting, setIsWaiting] = useState(!!address)
  useEffect(() => {
    if (uri || !address) return
    const leaving = new AbortController()
    const show = () => !leaving.signal.aborted && setUri(keptPicture(cacheKey) ?? address)
    keepPicture(cacheKey, address, leaving.signal).then(show, show)
    return () => leaving.abort()
  }, [])
  return (
    <View style={styles.box}>
      {isWaiting && <ActivityIndicator size="small" color="#979797" style={[StyleSheet.absoluteFill, styles.wait]} />}
      {!!uri && (
        <FadingImage
          source={{ uri }}
          onShown={() => setIsWaiting(false)}
          onError={() => (uri === address ? setIsWaiting(false) : setUri(address))}
          style={style}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({ box: { flex: 1 }, wait: commonStyle.center })
