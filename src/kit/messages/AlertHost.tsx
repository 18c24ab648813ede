import { useEffect, useState, useSyncExternalStore } from 'react'
import { Alert as SystemAlert } from 'react-native'
import { isInSight, onVisibilityChange } from '@/core/device/screen/appVisibility'
import { ignoreSecondTap } from '@/core/device/screen/secondTap'
import { onGone } from '@/core/device/screen/systemPage'
import { inOneStay, onPersonChange } from '@/core/forget'
import { useHeldStill } from '@/core/load/useRenewal'
import { type Alert, type AlertButton, alerts } from '@/core/messages/alert'
import { isLocked, useIsLocked } from '@/navigation/locked'

/** Resolves to the button, or to nothing if closed without one; never, once the person who was asked has gone. */
const ask = ({ title, message, buttons, isDismissible = false }: Alert) =>
  inOneStay(
    new Promise<AlertButton | undefined>(answer =>
      SystemAlert.alert(
        title,
        message,
        buttons.map(button => ({
          text: button.text,
          onPress: () => answer(button),
          style: button.isDestructive ? 'destructive' : 'default',
        })),
        { cancelable: isDismissible, onDismiss: () => answer(undefined) },
      ),
    ),
  )

/**
 * Shows what `showAlert` asks for, one after the other: on Android the next would close the last. A phone's own dialog
 * stands over everything, open sheets as well, so it waits while the application is locked. One that was open by then
 * is asked again: anybody may have answered it. It also waits while the application is out of sight, where Android
 * would lose it.
 */
export default function AlertHost() {
  const [waiting, setWaiting] = useState<Alert[]>([])
  const [isAsking, setIsAsking] = useState(false)
  const isVisible = useSyncExternalStore(onVisibilityChange, isInSight)
  const isClosed = useIsLocked() || !isVisible
  useEffect(() => alerts.add(alert => setWaiting(all => [...all, alert])), [])
  useEffect(
    () =>
      onPersonChange(() => {
        setWaiting([])
        setIsAsking(false)
      }),
    [],
  )
  // It stands outside of the page that asks.
  useHeldStill(isAsking)
  // One that was asked in the very moment of leaving may be lost. The others mustn't wait for it.
  useEffect(() => (isAsking ? onGone(() => setIsAsking(false)) : undefined), [isAsking])
  useEffect(() => {
    const [alert] = waiting
    if (isClosed || isAsking || !alert) return
    const askLater = () => setWaiting(all => [alert, ...all])
    setIsAsking(true)
    setWaiting(all => all.slice(1))
    ask(alert).then(button => {
      // Another one stands in its place.
      if (!button && !alert.isDismissible) return askLater()
      setIsAsking(false)
      if (isLocked()) return askLater()
      ignoreSecondTap({ isUnseen: true })
      button?.onPress?.()
    })
  }, [isClosed, isAsking, waiting])
  return null
}
