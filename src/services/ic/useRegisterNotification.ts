import { useEffect } from 'react'
import { onVisibilityChange } from '@/core/device/screen/appVisibility'
import { VelmoraIc } from '.'

/**
 * Registers the device for notifications when the screen opens. Whoever refused them, or had no connection, may come back
 * with both: then it tries again, without a question.
 */
export function useRegisterNotification() {
  useEffect(() => {
    let isMissing = false
    const register = async (mayAsk: boolean) => {
      isMissing = false
      isMissing = !(await VelmoraIc.registerForPushNotificationsAsync(true, mayAsk).catch(() => false))
    }
    register(true)
    return onVisibilityChange(isVisible => isVisible && isMissing && register(false))
  }, [])
}
