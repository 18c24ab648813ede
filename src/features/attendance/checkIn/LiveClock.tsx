import { memo, useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { onVisibilityChange } from '@/core/device/screen/appVisibility'
import { formatLocalTime } from '@/core/time/formatTime'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'

type LiveClockProps = { checkInStatus?: { status: number }; isCheckOutSuccess: boolean }

/** The device's time. Each tick draws only this. */
export const LiveClock = memo(function LiveClock({ checkInStatus, isCheckOutSuccess }: LiveClockProps) {
  const [now, setNow] = useState<Date>()
  useEffect(() => {
    const tick = () => setNow(new Date())
    tick()
    const timer = setInterval(tick, 1000)
    const stopListening = onVisibilityChange(tick)
    return () => {
      clearInterval(timer)
      stopListening()
    }
  }, [])
  return (
    <View style={commonStyle.center}>
      <Text
        role="timer"
        maxFontSizeMultiplier={1.2}
        style={styles.time}
        text={formatLocalTime(now, 'HH:mm:ss') || '--:--:--'}
      />
      {!checkInStatus?.status && !isCheckOutSuccess && (
        <Text color={colors.text.tertiary} text={formatLocalTime(now, 'DD/MM/YYYY', true) || '--/--/--'} />
      )}
    </View>
  )
})

const styles = StyleSheet.create({
  time: { ...commonStyle.evenDigits, fontSize: 48, lineHeight: 60, fontWeight: '600', letterSpacing: -0.5 },
})
