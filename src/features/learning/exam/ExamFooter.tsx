/*
 * Draws the bar under a running exam: the questions answered, the time left and the button for
 * looking over and handing in. `TimeLeft` keeps the seconds in its own state, so a tick redraws
 * that gauge and not the whole footer. When the seconds reach 0 it calls `onTimeOver`.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { ActivityIndicator, AppState, StyleSheet, View } from 'react-native'
import { durationFormat } from '@/core/time/durationFormat'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { ProgressBar } from '../common/ProgressBar'
import type { Clock } from './sitting'

type ExamFooterProps = {
  answered: number
  total: number
  /**
   * Without a clock there is no countdown, and so no call of `onTimeOver`.
   */
  clock?: Clock
  isBusy: boolean
  onTimeOver: () => void
  onOpen: () => void
}

/**
 * With a `total` of 0 the count is divided by 1, which gives a share of 0 and not NaN.
 */
export const ExamFooter = ({ answered, total, clock, isBusy, onTimeOver, onOpen }: ExamFooterProps) => (
  <View style={styles.row}>
    <Gauge label="Số câu đã hoàn thành" text={`${answered}/${total}`} share={answered / (total || 1)} />
    {clock && <TimeLeft clock={clock} onTimeOver={onTimeOver} />}
    <Pressable disabled={isBusy} onPress={onOpen} style={styles.open}>
      <View style={styles.circle}>
        {isBusy ? (
          <ActivityIndicator color={colors.baseWhite} />
        ) : (
          <Icon name="layout_grid_01" size={24} color={colors.baseWhite} />
        )}
      </View>
      <Text preset="App/Caption/10 - Semi Bold" color={colors.blue} text="Xem lại & Nộp bài" />
    </Pressable>
  </View>
)

/** Ticks on its own, and only looks at the clock: a tick that comes late or never gives no time. */
function TimeLeft({ clock: { testTime, timeLeft }, onTimeOver }: { clock: Clock; onTimeOver: () => void }) {
  // Rounded up, so 200 ms left still shows as 1 second.
  const [seconds, setSeconds] = useState(() => Math.ceil(timeLeft() / 1000))
  // Lets the effect below call the newest `onTimeOver` without running again when that function
  // changes.
  const end = useEffectEvent(onTimeOver)
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>
    const tick = () => {
      // `tick` also runs on a change of the app state; without this, such a run would start a
      // second chain of timers.
      clearTimeout(timer)
      const left = timeLeft()
      setSeconds(Math.ceil(left / 1000))
      // Waits for the next whole second: with 12345 ms left it shows 13 and sleeps 345 ms. On an
      // exact second the remainder is 0, hence the 1000.
      if (left > 0) timer = setTimeout(tick, Math.ceil(left % 1000) || 1000)
    }
    tick()
    // Timers can be held back while the app is in the background, so the clock is read afresh on
    // return.
    const waking = AppState.addEventListener('change', tick)
    return () => {
      clearTimeout(timer)
      waking?.remove()
    }
  }, [timeLeft])
  useEffect(() => {
    // Depends on the seconds alone, so other redraws don't report the end again. It also reports
    // at mount when the first reading is 0.
    if (!seconds) end()
  }, [seconds])
  return (
    <Gauge
      label="Thời gian còn lại"
      text={durationFormat(seconds)}
      share={(seconds * 1000) / testTime}
      role="timer"
      color={seconds <= 60 ? colors.red : undefined}
    />
  )
}

type GaugeProps = { label: string; text: string; share: number; color?: string; role?: 'timer' }

/**
 * With a role the gauge also gets the `clock` style, which makes it wider: 1.5 parts against 1.
 */
const Gauge = ({ label, text, share, color, role }: GaugeProps) => (
  <View role={role} style={[styles.gauge, role && styles.clock]}>
    <Text preset="App/Caption/10 - Regular" color={colors.text.tertiary} text={label} />
    <Text
      preset="App/Heading/H2"
      maxFontSizeMultiplier={1.2}
      color={color}
      style={commonStyle.evenDigits}
      text={text}
    />
    <ProgressBar share={share} color={color} />
  </View>
)

const styles = StyleSheet.create({
  row: { ...commonStyle.rowCenter, flex: 1, gap: 12 },
  gauge: { flex: 1, alignSelf: 'stretch', justifyContent: 'flex-end', gap: 2 },
  clock: { flex: 1.5 },
  open: { alignItems: 'center', gap: 2 },
  circle: { ...commonStyle.center, width: 50, height: 50, borderRadius: 25, backgroundColor: colors.blue },
})
