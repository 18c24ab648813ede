import { useEffect } from 'react'
import { VelmoraIc } from '.'

/** Registers the device for notifications when the screen opens. Without a connection the next start does it. */
export function useRegisterNotification() {
  useEffect(() => {
    VelmoraIc.registerForPushNotificationsAsync().catch(() => {})
  }, [])
}
