import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react'
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native'
import { durationFormat } from '@/core/time/durationFormat'
import { colors, commonStyle, dimensions } from '../people/card/theme'
import { Text } from '../text/Text'

export type CountDownHandle = { onReset: () => void; onHide: () => void }

type CountDownProps = {
  ref?: Ref<CountDownHandle>
  /** In seconds. */
  defaultTime: number
  /** Milliseconds. This and `onTimeOut` stay as they were first given. */
  tickTime?: number
  /** Comes one tick after zero shows. */
  onTimeOut?: () => void
  onChangeTime?: (seconds: number) => void
  formatTime?: (seconds: number) => string
  textStyle?: StyleProp<TextStyle>
}

/** "03:00", "1:02:05" */
const asClock = (seconds: number) => durationFormat(seconds).replace(/^0(?=\d:\d\d:)/, '')

export function CountDown({
  ref,
  defaultTime,
  tickTime = 1000,
  onTimeOut,
  onChangeTime,
  formatTime = asClock,
  textStyle,
}: CountDownProps) {
  const first = useRef({ tickTime, onTimeOut }).current
  const timer = useRef<ReturnType<typeof setInterval>>(undefined)
  const [shown, setShown] = useState(defaultTime)
  const stop = () => clearInterval(timer.current)
  const start = () => {
    stop()
    const from = Date.now()
    let left = defaultTime
    setShown(left)
    timer.current = setInterval(() => {
      if (left > 0) {
        // Timers stand still while the phone sleeps or another application is in front.
        const byClock = defaultTime - Math.round((Date.now() - from) / first.tickTime)
        left = Math.max(0, Math.min(left - 1, byClock))
        return setShown(left)
      }
      stop()
      first.onTimeOut?.()
    }, first.tickTime)
  }
  useEffect(() => {
    start()
    return stop
  }, [])
  useEffect(() => {
    onChangeTime?.(shown)
  }, [shown])
  useImperativeHandle(ref, () => ({ onReset: start, onHide: () => {} }))
  return <Text role="timer" color={colors.text.accent} style={[styles.text, textStyle]} text={formatTime(shown)} />
}

const styles = StyleSheet.create({
  text: { ...commonStyle.evenDigits, fontWeight: '500', fontSize: dimensions.txt_14, marginLeft: 4 },
})
