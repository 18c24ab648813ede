import { useEffect, useState } from 'react'
import { ActivityIndicator, type ImageProps, View } from 'react-native'
import { keepPicture, keptPicture } from '@/core/device/media/pictureCache'
import { commonStyle } from '../tokens'
import { FadingImage } from './FadingImage'
import { NextTry } from './NextTry'

type CacheImageProps = Omit<ImageProps, 'source'> & {
  source: { uri: string }
  /** The name under which the device keeps the picture. Another address under the same name is not asked for. */
  cacheKey: string
  /** "lnd" gives up a download that the screen no longer waits for; others go on for the next time. */
  applyFor?: string
  /** Without a spinner: what lies behind shows until the picture has come. */
  isQuiet?: boolean
}

/** Only the first of these pictures fades in. */
let hasFadedIn = false

/** A picture that shows from the network at once, and from the device the next time. */
export function CacheImage({ source: { uri: address }, cacheKey, applyFor, isQuiet, ...image }: CacheImageProps) {
  const [uri, setUri] = useState(() => keptPicture(cacheKey) ?? address)
  const [isWaiting, setIsWaiting] = useState(!isQuiet)
  const [tries, setTries] = useState(0)
  const [hasFailed, setHasFailed] = useState(false)
  useEffect(() => {
    if (uri !== address) return
    const leaving = new AbortController()
    keepPicture(cacheKey, address, leaving.signal).catch(() => {})
    return () => {
      if (applyFor === 'lnd') leaving.abort()
    }
  }, [tries])
  return (
    <>
      {isWaiting && (
        <View style={commonStyle.flexCenter}>
          <ActivityIndicator size="small" color="#979797" />
        </View>
      )}
      {hasFailed && (
        <NextTry
          tries={tries}
          onDue={() => {
            setHasFailed(false)
            setTries(tries + 1)
          }}
        />
      )}
      <FadingImage
        key={tries}
        // Of a kept picture Android holds no more in its memory than shows; of one from the network, only if told so.
        resizeMethod="resize"
        {...image}
        source={{ uri }}
        isKnown={hasFadedIn}
        onShown={() => {
          hasFadedIn = true
          setIsWaiting(false)
        }}
        onError={() => {
          if (uri !== address) return setUri(address)
          setIsWaiting(false)
          setHasFailed(true)
        }}
      />
    </>
  )
}
