import { useRef } from 'react'
import { Animated, type ImageProps, Platform } from 'react-native'

type FadingImageProps = ImageProps & {
  /** It came before: then it stands there at once. */
  isKnown?: boolean
  onShown?: () => void
}

/** An image that fades in when it has loaded. */
export function FadingImage({ isKnown, onShown, onLoad, style, ...rest }: FadingImageProps) {
  const opacity = useRef(new Animated.Value(isKnown ? 1 : 0)).current
  return (
    <Animated.Image
      {...rest}
      onLoad={event => {
        onLoad?.(event)
        Animated.timing(opacity, { toValue: 1, duration: 200, useNativeDriver: Platform.OS !== 'web' }).start(onShown)
      }}
      style={[style, { opacity }]}
    />
  )
}
