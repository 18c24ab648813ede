import { useEvent, useEventListener } from 'expo'
import { isPictureInPictureSupported, useVideoPlayer, VideoView } from 'expo-video'
import { type Ref, useEffect, useImperativeHandle, useState } from 'react'
import { Platform, type StyleProp, type ViewStyle } from 'react-native'
import { useStay } from '@/core/device/screen/absence'
import { useTurning } from '@/core/device/screen/display'
import { useSystemPage } from '@/core/device/screen/systemPage'
import { afterSeen } from '@/core/device/screen/whenInSight'

export type VideoPlayerHandle = { seek: (seconds: number) => void }

export type VideoPlayerProps = {
  ref?: Ref<VideoPlayerHandle>
  uri: string
  /** In seconds. */
  startAt?: number
  /** It begins by itself unless this is false. */
  isPlaying?: boolean
  /** The video's own controls and its end change it, too. */
  onPlayingChange?: (isPlaying: boolean) => void
  /** In seconds: when the length is known, and a few times a second while it plays. */
  onProgress?: (progress: { position: number; duration: number }) => void
  onEnd?: () => void
  /** Hears where it was, for another try to begin there. */
  onFailed?: (position: number) => void
  /** It may go on in a small window, where the device has one. */
  hasPictureInPicture?: boolean
  /** There is nothing to see: it goes on when an iPhone has locked itself. An Android phone stays awake for it. */
  isSound?: boolean
  isLooping?: boolean
  hasControls?: boolean
  fit?: 'contain' | 'cover' | 'fill'
  style?: StyleProp<ViewStyle>
}

/** Plays a video from the device or the network: `<VideoPlayer uri={lesson.video} style={{ aspectRatio: 16 / 9 }} />`. */
export function VideoPlayer({
  ref,
  uri,
  startAt = 0,
  isPlaying = true,
  onPlayingChange,
  onProgress,
  onEnd,
  onFailed,
  hasPictureInPicture,
  isSound = false,
  isLooping = false,
  hasControls = true,
  fit = 'contain',
  style,
}: VideoPlayerProps) {
  const player = useVideoPlayer(uri, made => {
    made.loop = isLooping
    made.staysActiveInBackground = isSound && Platform.OS === 'ios'
    if (onProgress) made.timeUpdateEventInterval = 0.25
    if (startAt) made.currentTime = startAt
  })
  useImperativeHandle(ref, () => ({ seek: seconds => player.seekBy(seconds - player.currentTime) }), [player])
  const tellProgress = () => onProgress?.({ position: player.currentTime, duration: player.duration })
  useEventListener(player, 'timeUpdate', tellProgress)
  const [failedAt, setFailedAt] = useState<number>()
  useEventListener(player, 'statusChange', ({ status }) => {
    if (status === 'error') return setFailedAt(failedAt ?? (player.currentTime || startAt))
    if (status === 'readyToPlay') setFailedAt(undefined)
    tellProgress()
  })
  useEventListener(player, 'playToEnd', () => {
    if (!isLooping) onPlayingChange?.(false)
    onEnd?.()
  })
  useEventListener(player, 'playingChange', ({ isPlaying }) => {
    // It also stops to load, and goes on by itself.
    if (isPlaying || (!player.playing && player.status !== 'loading')) onPlayingChange?.(isPlaying)
  })
  const film = useEvent(player, 'playingChange', { isPlaying: player.playing })
  useEffect(() => {
    if (isPlaying) player.play()
    else player.pause()
  }, [player, isPlaying])
  const [isFullScreen, setIsFullScreen] = useState(false)
  useSystemPage(isFullScreen, () => setIsFullScreen(false))
  // An iPhone turns it only as far as the application turns. Android's full screen turns by itself.
  useTurning(isFullScreen && Platform.OS === 'ios')
  // Android stops the film when people leave the application from there.
  useStay(isFullScreen && film.isPlaying)
  useEffect(() => {
    // Android's full screen has its own button for another try, which needs this player.
    if (failedAt === undefined || isFullScreen) return
    // What an iPhone lets go while people are elsewhere, it loads again when they are back.
    return afterSeen(Platform.OS === 'ios' ? 3000 : 0, () => onFailed?.(failedAt))
  }, [failedAt, isFullScreen])
  return (
    <VideoView
      player={player}
      nativeControls={hasControls}
      contentFit={fit}
      allowsPictureInPicture={hasPictureInPicture && isPictureInPictureSupported()}
      onFullscreenEnter={() => setIsFullScreen(true)}
      onFullscreenExit={() => setIsFullScreen(false)}
      // Within a view that has taken the touch, Android's buttons would hardly ever hear a tap.
      onStartShouldSetResponder={() => hasControls && Platform.OS === 'android'}
      style={style}
    />
  )
}
