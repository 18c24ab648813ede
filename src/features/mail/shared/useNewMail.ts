import { useFocusEffect, useNavigation } from '@react-navigation/native'
import { useCallback, useEffect, useRef } from 'react'
import { onNotificationArrived } from '@/core/device/push'
import { isInSight } from '@/core/device/screen/appVisibility'
import { useReturn } from '@/core/device/screen/useReturn'
import { asRenewal } from '@/core/load/useRenewal'

/**
 * Loads a list or an open thread again whenever the badge may rise: the new mail has to be there too. A thread is marked
 * read by that, so it waits until people see the screen.
 */
export function useNewMail(reload: () => unknown) {
  const navigation = useNavigation()
  const mayHaveGrown = useRef(false)
  const look = () => {
    mayHaveGrown.current = !navigation.isFocused() || !isInSight()
    if (!mayHaveGrown.current) reload()
  }
  useReturn(() => asRenewal(look))
  useEffect(() => onNotificationArrived(look), [])
  useFocusEffect(useCallback(() => void (mayHaveGrown.current && asRenewal(look)), []))
}
