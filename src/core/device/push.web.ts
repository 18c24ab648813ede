/** Browsers get no notifications: nobody is asked, so nothing is registered. An event of the page plays a tapped one. */
export const presentNotifications = (_shouldPlaySound: boolean) => {}
export const openChannel = async () => {}
export const askNotifications = async () => false
export const pushToken = async () => ''
export function onNotificationTapped(listener: (data: Record<string, unknown>) => void) {
  const tell = (event: Event) => listener((event as CustomEvent).detail)
  addEventListener('notificationtap', tell)
  return () => removeEventListener('notificationtap', tell)
}
export const setBadge = async (_count: number) => false
