import { useRef, useState } from 'react'
import { Animated, Platform, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { VideoPlayer } from '@/kit/media/VideoPlayer'
import { colors, commonStyle } from '@/kit/tokens'

type ViewPreviewProps = {
  uri: string
  isLooping?: boolean
  resizeMode?: 'contain' | 'cover' | 'fill'
  containerStyle?: StyleProp<ViewStyle>
  videoStyle?: StyleProp<ViewStyle>
}

/** A video that plays at once. A touch shows its button for two seconds. */
export function ViewPreview({ uri, isLooping, resizeMode, containerStyle, videoStyle }: ViewPreviewProps) {
  const [isPlaying, setIsPlaying] = useState(true)
  const opacity = useRef(new Animated.Value(0)).current
  const fade = (toValue: number, delay = 0) =>
    Animated.timing(opacity, { toValue, delay, duration: 200, useNativeDriver: Platform.OS !== 'web' })
  return (
    <View
      onTouchStart={() => Animated.sequence([fade(1), fade(0, 2000)]).start()}
      style={[styles.page, containerStyle]}
    >
      <VideoPlayer
        uri={uri}
        isPlaying={isPlaying}
        onPlayingChange={setIsPlaying}
        isLooping={isLooping}
        fit={resizeMode}
        style={[StyleSheet.absoluteFill, videoStyle]}
      />
      <Animated.View style={{ opacity }}>
        <Pressable
          aria-label={isPlaying ? 'Tạm dừng' : 'Phát'}
          onPress={() => {
            setIsPlaying(!isPlaying)
            fade(0).start()
          }}
          style={styles.button}
        >
          <Icon name={isPlaying ? 'pause_fill' : 'play_1_fill'} size={24} color={colors.text.white} />
        </Pressable>
      </Animated.View>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { ...commonStyle.flexCenter, marginVertical: 16 },
  button: { ...commonStyle.center, width: 48, height: 48, borderRadius: 24, backgroundColor: 'rgba(16, 24, 40, 0.6)' },
})
