import { useEffect, useState } from 'react'
import { Alert as SystemAlert } from 'react-native'
import { ignoreSecondTap } from '@/core/device/screen/secondTap'
import { inOneStay, onPersonChange } from '@/core/forget'
import { type Alert, type AlertButton, alerts } from '@/core/messages/alert'
import { isLocked, useIsLocked } from '../locked'

/** Resolves to the button; never, once the person who was asked has gone. */
const ask = ({ title, message, buttons, isDismissible = false }: Alert) =>
  inOneStay(
    new Promise<AlertButton>(answer =>
      SystemAlert.alert(
        title,
        message,
        buttons.map(button => ({
          text: button.text,
          onPress: () => answer(button),
          style: button.isDestructive ? 'destructive' : 'default',
        })),
        { cancelable: isDismissible },
      ),
    ),
  )

/**
 * Shows what `showAlert` asks for. A phone's own dialog stands over everything, open sheets as well, so it waits while
 * the application is locked. One that was open by then is asked again: anybody may have answered it.
 */
export default function AlertHost() {
  const [waiting, setWaiting] = useState<Alert[]>([])
  const isClosed = useIsLocked()
  useEffect(() => alerts.add(alert => setWaiting(all => [...all, alert])), [])
  useEffect(() => onPersonChange(() => setWaiting([])), [])
  useEffect(() => {
    if (isClosed || !waiting.length) return
    setWaiting([])
    for (const alert of waiting) {
      ask(alert).then(({ onPress }) => {
        if (isLocked()) return setWaiting(all => [...all, alert])
        ignoreSecondTap({ isUnseen: true })
        onPress?.()
      })
    }
  }, [isClosed, waiting])
  return null
}
