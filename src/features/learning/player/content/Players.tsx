import { useIsFocused } from '@react-navigation/native'
import { useRef, useState } from 'react'
import { type GestureResponderEvent, Platform, StyleSheet, useWindowDimensions, View } from 'react-native'
import { useTurning } from '@/core/device/screen/display'
import { mayPress } from '@/core/device/screen/secondTap'
import { durationFormat } from '@/core/time/durationFormat'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { VideoPlayer, type VideoPlayerHandle } from '@/kit/media/VideoPlayer'
import { useHeldPlace } from '@/kit/page/useHeldPlace'
import { useOwnSwipe } from '@/kit/page/useOwnSwipe'
import { StateView } from '@/kit/states/StateView'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { useInsets } from '@/kit/useInsets'
import { Banner } from '../../common/Banners'
import { embedOf } from './sources'
import { WebViewer } from './WebViewer'

/** It waits for a press, and stops when another screen covers it. */
function usePlayback(uri: string) {
  const [isPlaying, onPlayingChange] = useState(false)
  const [hasFailed, setHasFailed] = useState(false)
  const [startAt, setStartAt] = useState(0)
  const onFailed = (position: number) => {
    setStartAt(position)
    setHasFailed(true)
  }
  const isInFront = useIsFocused()
  return {
    isInFront,
    playback: { uri, startAt, isPlaying: isPlaying && isInFront, onPlayingChange, onFailed },
    failure: hasFailed && (
      <StateView title="Chưa phát được bài học" failure={{ message: '' }} onRetry={() => setHasFailed(false)} />
    ),
  }
}

/** The page's title and its buttons. */
const barsHeight = 121

/** On a phone that lies on its side the whole film is in sight, with black beside it. */
function useFilmStyle() {
  const { width, height } = useWindowDimensions()
  const { top, bottom, left, right } = useInsets()
  const isTurned = Platform.OS !== 'web' && width > height
  const room = Math.max(100, height - top - bottom - barsHeight)
  return [styles.video, isTurned && { aspectRatio: Math.max(16 / 9, (width - left - right) / room) }]
}

export function LessonVideo({ url }: { url: string }) {
  const { playback, failure, isInFront } = usePlayback(url)
  useTurning(isInFront)
  const style = useFilmStyle()
  const page = embedOf(url)
  if (page) return <View style={style}>{isInFront && <WebViewer url={page} isFilm />}</View>
  return failure || <VideoPlayer {...playback} hasPictureInPicture style={style} />
}

export function SoundPlayerCustom({ url }: { url: string }) {
  useOwnSwipe()
  const { playback, failure } = usePlayback(url)
  const { isPlaying, onPlayingChange } = playback
  const player = useRef<VideoPlayerHandle>(null)
  const [{ position, duration }, setProgress] = useState({ position: 0, duration: 0 })
  const trackWidth = useRef(1)
  const seek = (seconds: number) => {
    const to = Math.min(Math.max(seconds || 0, 0), duration)
    player.current?.seek(to)
    setProgress({ position: to, duration })
  }
  const { hold, placeOf } = useHeldPlace()
  const seekAt = (event: GestureResponderEvent) => seek((placeOf(event).x / trackWidth.current) * duration)
  const rewind = () => {
    onPlayingChange(false)
    seek(0)
  }
  if (failure) return failure
  return (
    <Banner height={211} containerStyle={styles.card}>
      <VideoPlayer {...playback} ref={player} isSound hasControls={false} onProgress={setProgress} onEnd={rewind} />
      <View style={styles.thumbnail}>
        <Icon name="headphones" size={56} color={colors.baseWhite} />
      </View>
      <View style={styles.bar}>
        <Pressable
          aria-label={isPlaying ? 'Tạm dừng' : 'Phát'}
          onPress={() => onPlayingChange(!isPlaying)}
          style={styles.side}
        >
          <Icon name={isPlaying ? 'pause_fill' : 'play_1_fill'} size={24} color={colors.baseWhite} />
        </Pressable>
        <View
          accessible
          role="slider"
          aria-label="Vị trí đang nghe"
          aria-valuemin={0}
          aria-valuemax={Math.round(duration)}
          aria-valuenow={Math.round(position)}
          accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
          onAccessibilityAction={({ nativeEvent }) =>
            seek(position + (nativeEvent.actionName === 'increment' ? 10 : -10))
          }
          onLayout={({ nativeEvent }) => {
            trackWidth.current = nativeEvent.layout.width
          }}
          onStartShouldSetResponder={mayPress}
          onResponderGrant={event => {
            hold(event)
            seekAt(event)
          }}
          onResponderMove={seekAt}
          style={styles.reach}
        >
          <View style={styles.track}>
            <View style={[styles.heard, { width: `${(100 * position) / (duration || 1)}%` }]} />
          </View>
        </View>
        <View style={styles.side}>
          <Text
            preset="App/Caption/12 - Regular"
            color={colors.baseWhite}
            text={durationFormat(position || duration)}
          />
        </View>
      </View>
    </Banner>
  )
}

const styles = StyleSheet.create({
  video: { width: '100%', aspectRatio: 16 / 9, backgroundColor: '#000' },
  card: { marginHorizontal: 16, marginTop: 12, paddingHorizontal: 0, paddingVertical: 0, gap: 0 },
  thumbnail: { ...commonStyle.center, flexGrow: 1 },
  bar: { ...commonStyle.rowCenter, paddingVertical: 8, backgroundColor: 'rgba(0, 0, 0, 0.4)' },
  side: { ...commonStyle.center, width: '15%' },
  reach: { width: '70%', height: 32, justifyContent: 'center' },
  track: { height: 6, borderRadius: 4, overflow: 'hidden', backgroundColor: '#E8EAED', pointerEvents: 'none' },
  heard: { height: 6, backgroundColor: colors.blue50 },
})
