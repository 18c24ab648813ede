import { useEffect, useImperativeHandle, useRef } from 'react'
import { View } from 'react-native'
import type { VideoPlayerProps } from './VideoPlayer'

export function VideoPlayer({
  ref,
  uri,
  startAt = 0,
  isPlaying = true,
  onPlayingChange,
  onProgress,
  onEnd,
  onFailed,
  isLooping,
  hasControls = true,
  fit = 'contain',
  style,
}: VideoPlayerProps) {
  const video = useRef<HTMLVideoElement>(null)
  useImperativeHandle(
    ref,
    () => ({ seek: seconds => Object.assign(video.current ?? {}, { currentTime: seconds }) }),
    [],
  )
  useEffect(() => {
    if (startAt) Object.assign(video.current!, { currentTime: startAt })
  }, [])
  const tellProgress = () =>
    onProgress?.({ position: video.current?.currentTime ?? 0, duration: video.current?.duration || 0 })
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
        onDurationChange={tellProgress}
        onTimeUpdate={tellProgress}
        onEnded={onEnd}
        onError={() => onFailed?.(video.current?.currentTime || startAt)}
        style={{ position: 'absolute', width: '100%', height: '100%', objectFit: fit }}
      />
    </View>
  )
}
