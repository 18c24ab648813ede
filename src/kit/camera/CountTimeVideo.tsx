import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { durationFormat } from '@/core/time/durationFormat'
import { Text } from '../text/Text'
import { colors, commonStyle } from '../tokens'

/** How long a recording has run. */
export function CountTimeVideo() {
  const [start] = useState(Date.now)
  const [now, setNow] = useState(start)
  useEffect(() => {
    const ticking = setInterval(() => setNow(Date.now()), 1000)
    return () => clearInterval(ticking)
  }, [])
  return (
    <View style={styles.box}>
      <Text
        color={colors.baseWhite}
        style={[styles.text, commonStyle.evenDigits]}
        text={durationFormat(Math.round((now - start) / 1000), true)}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  box: { padding: 9, borderRadius: 4, backgroundColor: '#FE3D34' },
  text: { fontSize: 20, fontWeight: '500' },
})
