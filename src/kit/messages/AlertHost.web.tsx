import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { ignoreSecondTap } from '@/core/device/screen/secondTap'
import { onPersonChange } from '@/core/forget'
import { type Alert, type AlertButton, alerts } from '@/core/messages/alert'
import { Button } from '../buttons/Button'
import { Overlay } from '../sheets/Overlay'
import { Text } from '../text/Text'
import { borderRadius, colors, commonStyle, topShadow } from '../tokens'

/** Browsers have no dialog that looks like ours, so this one is drawn. Several wait for each other. */
export default function AlertHost() {
  const [waiting, setWaiting] = useState<Alert[]>([])
  useEffect(() => alerts.add(alert => setWaiting(all => [...all, alert])), [])
  // What a screen of the last person asked is nobody's question any more.
  useEffect(() => onPersonChange(() => setWaiting([])), [])
  const [alert] = waiting
  if (!alert) return null
  const { title, message, buttons, isDismissible } = alert
  const answer = (button?: AlertButton) => {
    // The next one may be waiting.
    ignoreSecondTap()
    setWaiting(all => all.slice(1))
    button?.onPress?.()
  }
  const isWide = buttons.length > 2
  const wayOut = isWide || buttons[0]?.isDestructive ? undefined : buttons[0]
  return (
    <Overlay label={title} onClose={() => answer(wayOut)} onPressOutside={isDismissible ? () => answer() : undefined}>
      <View style={styles.middle}>
        <View style={styles.card}>
          <Text preset="App/Heading/H2" style={styles.text} text={title} />
          <Text color={colors.labels.secondary} style={styles.text} text={message} />
          <View style={[styles.buttons, isWide && styles.stacked]}>
            {buttons.map((button, index) => (
              <Button
                key={button.text}
                text={button.text}
                size="40"
                hierarchy={index === buttons.length - 1 ? 'primary' : 'secondary-gray'}
                destructive={button.isDestructive}
                onPress={() => answer(button)}
                style={!isWide && styles.even}
              />
            ))}
          </View>
        </View>
      </View>
    </Overlay>
  )
}

const styles = StyleSheet.create({
  middle: { ...commonStyle.flexCenter, pointerEvents: 'box-none' },
  card: {
    width: '84%',
    padding: 20,
    gap: 8,
    borderRadius: borderRadius.modal,
    backgroundColor: colors.background.primary,
    ...topShadow.xxl,
  },
  text: { textAlign: 'center' },
  buttons: { flexDirection: 'row', gap: 12, marginTop: 12 },
  stacked: { flexDirection: 'column' },
  even: { flex: 1 },
})
