import { useFocusEffect, useNavigation } from '@react-navigation/native'
import { useCallback, useEffect, useRef } from 'react'
import { onNotificationArrived } from '@/core/device/push'
import { isInSight } from '@/core/device/screen/appVisibility'
import { useReturn } from '@/core/device/screen/useReturn'
import { asRenewal } from '@/core/load/useRenewal'

/** Loads an open thread again when it may have grown. That marks it read, so it waits until people see the thread. */
export function useNewAnswers(reload: () => unknown) {
  const navigation = useNavigation()
  const mayHaveGrown = useRef(false)
  const look = () => {
    mayHaveGrown.current = !navigation.isFocused() || !isInSight()
    if (!mayHaveGrown.current) reload()
  }
  useReturn(() => asRenewal(look))
  useEffect(() => onNotificationArrived(look), [])
  useFocusEffect(useCallback(() => void (mayHaveGrown.current && look()), []))
}
