import { useRef, useState } from 'react'
import { type GestureResponderEvent, Platform, StyleSheet, View } from 'react-native'
import type { PhotoPart } from '@/core/device/media/media'
import { Button } from '../buttons/Button'
import { LightBar } from '../page/LightBar'
import { BarButton, TopBar } from '../page/TopBar'
import { Overlay } from '../sheets/Overlay'
import { Text } from '../text/Text'
import { colors, commonStyle } from '../tokens'
import { useInsets } from '../useInsets'
import { centred, type Framing, framedPart, keptOnPhoto, largestScale } from './crop'
import { Picture } from './Picture'

type PhotoCropProps = {
  /** With its size from `measurePhoto`. */
  photo: { uri: string; width: number; height: number }
  /** Of the frame, width by height. */
  aspect: number
  onClose: () => void
  /** Gets what `cropPhoto` takes. The page closes then. */
  onChoose: (part: PhotoPart) => void
}

/** Where the fingers are, and how far apart. */
function fingersOf({ nativeEvent }: GestureResponderEvent) {
  const [one = nativeEvent, other = one] = Array.from(nativeEvent.touches)
  return {
    count: nativeEvent.touches.length,
    x: (one.pageX + other.pageX) / 2,
    y: (one.pageY + other.pageY) / 2,
    gap: Math.hypot(one.pageX - other.pageX, one.pageY - other.pageY) || 1,
  }
}

const percent = (fraction: number) => `${fraction * 100}%` as const

/** A photo under a frame: one finger moves it, two fingers or the buttons enlarge it. */
export function PhotoCrop({ photo, aspect, onClose, onChoose }: PhotoCropProps) {
  const insets = useInsets()
  const [framing, setFraming] = useState(centred)
  /** As large as the page lets it: both its edges have to be seen. */
  const [frameWidth, setFrameWidth] = useState(0)
  const start = useRef({ framing, fingers: { count: 0, x: 0, y: 0, gap: 1 } })
  const photoAspect = photo.width / photo.height
  const part = framedPart(framing, photoAspect, aspect)
  const frame = (wanted: Framing) => setFraming(keptOnPhoto(wanted, photoAspect, aspect))

  const begin = (event: GestureResponderEvent) => {
    start.current = { framing, fingers: fingersOf(event) }
  }
  const move = (event: GestureResponderEvent) => {
    const [now, from] = [fingersOf(event), start.current]
    if (now.count !== from.fingers.count) return begin(event)
    frame({
      scale: (from.framing.scale * now.gap) / from.fingers.gap,
      x: from.framing.x - ((now.x - from.fingers.x) * part.width) / frameWidth,
      y: from.framing.y - ((now.y - from.fingers.y) * part.height * aspect) / frameWidth,
    })
  }
  const zoom = (by: number, icon: 'zoom_in' | 'zoom_out', label: string, isPossible: boolean) => (
    <BarButton
      icon={icon}
      aria-label={label}
      color={isPossible ? colors.baseWhite : colors.gray70}
      onPress={() => frame({ ...framing, scale: framing.scale * by })}
    />
  )
  const choose = () => {
    onChoose(part)
    onClose()
  }

  return (
    <Overlay label="Cắt ảnh" onClose={onClose} shade={styles.black}>
      <LightBar />
      <View style={[styles.page, { paddingTop: insets.top, paddingBottom: insets.bottom }]}>
        <TopBar
          left={<BarButton icon="x_close" aria-label="Đóng" color={colors.baseWhite} onPress={onClose} />}
          title={<Text preset="App/Body/16 - Semi Bold" color={colors.baseWhite} text="Cắt ảnh" />}
        />
        <View
          onStartShouldSetResponder={() => true}
          onResponderTerminationRequest={() => false}
          onResponderGrant={begin}
          onResponderMove={move}
          onLayout={({ nativeEvent: { layout } }) =>
            setFrameWidth(Math.min(layout.width - 2 * besideFrame, layout.height * aspect))
          }
          style={styles.window}
        >
          <View style={[styles.frame, { width: frameWidth, height: frameWidth / aspect }]}>
            {/* Android reads a photo only once, as small as it is drawn first. */}
            {frameWidth > 0 && (
              <Picture
                from={[photo.uri]}
                style={{
                  position: 'absolute',
                  left: percent(-part.left / part.width),
                  top: percent(-part.top / part.height),
                  width: percent(1 / part.width),
                  height: percent(1 / part.height),
                }}
              />
            )}
            <View style={styles.outside} />
            <View style={styles.edge} />
          </View>
        </View>
        <View style={styles.tools}>
          {zoom(1 / 1.25, 'zoom_out', 'Thu nhỏ', framing.scale > 1)}
          <Text color={colors.baseWhite} text="Kéo để chọn vùng ảnh" />
          {zoom(1.25, 'zoom_in', 'Phóng to', framing.scale < largestScale)}
        </View>
        <View style={styles.footer}>
          <Button text="Dùng ảnh này" onPress={choose} />
        </View>
      </View>
    </Overlay>
  )
}

const besideFrame = 16
/** More than any screen has round the frame. */
const far = 1000

const styles = StyleSheet.create({
  black: { backgroundColor: '#000000' },
  page: { flex: 1 },
  window: {
    flex: 1,
    ...commonStyle.center,
    overflow: 'hidden',
    userSelect: 'none',
    // Browsers would enlarge or scroll the whole page instead.
    ...(Platform.OS === 'web' && { touchAction: 'none' }),
  },
  frame: { pointerEvents: 'none' },
  outside: { position: 'absolute', inset: -far, borderWidth: far, borderColor: 'rgba(0, 0, 0, 0.6)' },
  edge: { position: 'absolute', inset: 0, borderWidth: 2, borderColor: colors.baseWhite },
  tools: { ...commonStyle.rowCenter, justifyContent: 'center', gap: 8, paddingTop: 8 },
  footer: { padding: 16 },
})
