import { useEventListener } from 'expo'
import { useVideoPlayer, VideoView } from 'expo-video'
import { useEffect, useState } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import { useSystemPage } from '@/core/device/screen/systemPage'

export type VideoPlayerProps = {
  uri: string
  /** It begins by itself unless this is false. */
  isPlaying?: boolean
  /** The video's own controls and its end change it, too. */
  onPlayingChange?: (isPlaying: boolean) => void
  isLooping?: boolean
  hasControls?: boolean
  fit?: 'contain' | 'cover' | 'fill'
  style?: StyleProp<ViewStyle>
}

/** Plays a video from the device or the network: `<VideoPlayer uri={lesson.video} style={{ aspectRatio: 16 / 9 }} />`. */
export function VideoPlayer({
  uri,
  isPlaying = true,
  onPlayingChange,
  isLooping = false,
  hasControls = true,
  fit = 'contain',
  style,
}: VideoPlayerProps) {
  const player = useVideoPlayer(uri, made => {
    made.loop = isLooping
  })
  useEventListener(player, 'playingChange', ({ isPlaying }) => onPlayingChange?.(isPlaying))
  useEffect(() => {
    if (isPlaying) player.play()
    else player.pause()
  }, [player, isPlaying])
  const [isFullScreen, setIsFullScreen] = useState(false)
  useSystemPage(isFullScreen)
  return (
    <VideoView
      player={player}
      nativeControls={hasControls}
      contentFit={fit}
      onFullscreenEnter={() => setIsFullScreen(true)}
      onFullscreenExit={() => setIsFullScreen(false)}
      style={style}
    />
  )
}
