import { useEffect, useRef } from 'react'
import { View } from 'react-native'
import type { VideoPlayerProps } from './VideoPlayer'

export function VideoPlayer({
  uri,
  isPlaying = true,
  onPlayingChange,
  isLooping,
  hasControls = true,
  fit = 'contain',
  style,
}: VideoPlayerProps) {
  const video = useRef<HTMLVideoElement>(null)
  useEffect(() => {
    // A browser may refuse to start a video before somebody has pressed anything.
    if (isPlaying) video.current?.play()?.catch(() => onPlayingChange?.(false))
    else video.current?.pause()
  }, [uri, isPlaying])
  return (
    <View style={style}>
      <video
        ref={video}
        src={uri}
        loop={isLooping}
        controls={hasControls}
        playsInline
        onPlay={() => onPlayingChange?.(true)}
        onPause={() => onPlayingChange?.(false)}
        style={{ position: 'absolute', width: '100%', height: '100%', objectFit: fit }}
      />
    </View>
  )
}
