/** Browsers get no notifications: nobody is asked, so nothing is registered. */
export const presentNotifications = (_shouldPlaySound: boolean) => {}
export const openChannel = async () => {}
export const askNotifications = async () => false
export const pushToken = async () => ''
export const onNotificationTapped = (_listener: (data: Record<string, unknown>) => void) => () => {}
export const setBadge = async (_count: number) => false
