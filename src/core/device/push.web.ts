/** Browsers get no notifications: nobody is asked, so nothing is registered. Events of the page stand in for them. */
export const presentNotifications = (_shouldPlaySound: boolean) => {}
export const openChannel = async () => {}
export const askNotifications = async () => false
export const pushToken = async () => ''
export const stopPush = () => {}
export function onNotificationTapped(listener: (data: Record<string, unknown>) => void) {
  const tell = (event: Event) => listener((event as CustomEvent).detail)
  addEventListener('notificationtap', tell)
  return () => removeEventListener('notificationtap', tell)
}
export function onNotificationArrived(listener: () => void) {
  addEventListener('notificationarrive', listener)
  return () => removeEventListener('notificationarrive', listener)
}
export const setBadge = async (_count: number, _areSeen: boolean) => {}
