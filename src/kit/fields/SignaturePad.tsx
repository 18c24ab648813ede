import { type Ref, useImperativeHandle, useRef, useState } from 'react'
import { type GestureResponderEvent, Platform, View } from 'react-native'
import Svg, { Path, Rect } from 'react-native-svg'

/** `read` gives a PNG picture as a data URL. */
export type SignatureHandle = { read: () => Promise<string>; clear: () => void }

const pointOf = ({ nativeEvent }: GestureResponderEvent) => `${nativeEvent.locationX} ${nativeEvent.locationY}`
const still = Platform.OS === 'web' && ({ touchAction: 'none', userSelect: 'none' } as object)

/** A white square to sign on. `onDraw` hears the end of each stroke. */
export function SignaturePad({ ref, side, onDraw }: { ref: Ref<SignatureHandle>; side: number; onDraw?: () => void }) {
  const drawing = useRef<Svg>(null)
  const [path, setPath] = useState('')
  const add = (piece: string) => setPath(drawn => drawn + piece)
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
      role="img"
      aria-label="Ô ký tên"
      style={[{ width: side, height: side, pointerEvents: 'box-only' }, still]}
      onStartShouldSetResponder={() => true}
      onResponderTerminationRequest={() => false}
      onResponderGrant={event => {
        add(`M${pointOf(event)}h0`)
        // Keeps a page that scrolls on Android from taking the finger.
        return true
      }}
      onResponderMove={event => add(`L${pointOf(event)}`)}
      onResponderRelease={onDraw}
      // A call or a gesture of the system breaks a stroke off, which stays drawn.
      onResponderTerminate={onDraw}
    >
      <Svg ref={drawing} width={side} height={side}>
        <Rect width={side} height={side} fill="#FFF" />
        <Path d={path} fill="none" stroke="#005ED9" strokeWidth={3} strokeLinecap="round" strokeLinejoin="round" />
      </Svg>
    </View>
  )
}
