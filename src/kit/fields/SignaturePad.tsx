import { type Ref, useImperativeHandle, useRef, useState } from 'react'
import { type GestureResponderEvent, Platform, View, type ViewInstance } from 'react-native'
import Svg, { Path, Rect } from 'react-native-svg'
import { mayPress } from '@/core/device/screen/secondTap'
import { scrollerOf } from '../page/scrollerOf'
import { useHeldPlace } from '../page/useHeldPlace'

/** `read` gives a PNG picture as a data URL. */
export type SignatureHandle = { read: () => Promise<string>; clear: () => void }

const still = Platform.OS === 'web' && ({ touchAction: 'none', userSelect: 'none' } as object)

/** A white square to sign on. `onDraw` hears the end of each stroke. */
export function SignaturePad({ ref, side, onDraw }: { ref: Ref<SignatureHandle>; side: number; onDraw?: () => void }) {
  const pad = useRef<ViewInstance>(null)
  const drawing = useRef<Svg>(null)
  const [path, setPath] = useState('')
  const add = (piece: string) => setPath(drawn => drawn + piece)
  const { hold, placeOf } = useHeldPlace()
  const pointOf = (event: GestureResponderEvent) => Object.values(placeOf(event)).join(' ')
  /** An iPhone's page would follow the stroke. */
  const letScroll = (scrollEnabled: boolean) => {
    if (Platform.OS !== 'web' && pad.current) scrollerOf(pad.current)?.setNativeProps({ scrollEnabled })
  }
  const end = () => {
    letScroll(true)
    onDraw?.()
  }
  useImperativeHandle(ref, () => ({
    read: () =>
      new Promise((done, failed) =>
        drawing.current!.toDataURL(png =>
          png ? done(`data:image/png;base64,${png}`) : failed(new Error('The pad gave no picture')),
        ),
      ),
    clear: () => setPath(''),
  }))
  return (
    <View
      ref={pad}
      accessible
      role="img"
      aria-label="Ô ký tên"
      style={[{ width: side, height: side, pointerEvents: 'box-only' }, still]}
      onStartShouldSetResponder={mayPress}
      onResponderTerminationRequest={() => false}
      onResponderGrant={event => {
        letScroll(false)
        hold(event)
        add(`M${pointOf(event)}h0`)
        // Keeps a page that scrolls on Android from taking the finger.
        return true
      }}
      onResponderMove={event => add(`L${pointOf(event)}`)}
      onResponderRelease={end}
      // A call or a gesture of the system breaks a stroke off, which stays drawn.
      onResponderTerminate={end}
    >
      <Svg ref={drawing} width={side} height={side}>
        <Rect width={side} height={side} fill="#FFF" />
        <Path d={path} fill="none" stroke="#005ED9" strokeWidth={3} strokeLinecap="round" strokeLinejoin="round" />
      </Svg>
    </View>
  )
}
