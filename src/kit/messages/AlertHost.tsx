import { useEffect } from 'react'
import { Alert } from 'react-native'
import { ignoreSecondTap } from '@/core/device/screen/secondTap'
import { alerts } from '@/core/messages/alert'

/** Shows what `showAlert` asks for. A phone's own dialog stands over everything, open sheets as well. */
export default function AlertHost() {
  useEffect(
    () =>
      alerts.add(({ title, message, buttons, isDismissible = false }) =>
        Alert.alert(
          title,
          message,
          buttons.map(({ text, isDestructive, onPress }) => ({
            text,
            onPress() {
              ignoreSecondTap({ isUnseen: true })
              onPress?.()
            },
            style: isDestructive ? 'destructive' : 'default',
          })),
          { cancelable: isDismissible },
        ),
      ),
    [],
  )
  return null
}
