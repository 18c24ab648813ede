import {
  AndroidImportance,
  AndroidNotificationVisibility,
  addNotificationReceivedListener,
  addNotificationResponseReceivedListener,
  clearLastNotificationResponse,
  dismissAllNotificationsAsync,
  getExpoPushTokenAsync,
  getLastNotificationResponse,
  getPermissionsAsync,
  type NotificationResponse,
  requestPermissionsAsync,
  setAutoServerRegistrationEnabledAsync,
  setBadgeCountAsync,
  setNotificationChannelAsync,
  setNotificationHandler,
  unregisterForNotificationsAsync,
} from 'expo-notifications'
import { Platform } from 'react-native'
import { settings } from '../settings'
import { askSystem } from './askSystem'
import { keyValueStore } from './keyValueStore'
import { keepOpen } from './screen/pageClosing'

/** How notifications appear while the application is open. */
export const presentNotifications = (shouldPlaySound: boolean) =>
  setNotificationHandler({
    handleNotification: async () => ({
      shouldShowBanner: true,
      shouldShowList: true,
      shouldPlaySound,
      shouldSetBadge: true,
    }),
  })

/** Android sorts notifications into channels; without one it doesn't even ask whether they are welcome. */
export const openChannel = () =>
  setNotificationChannelAsync('default', {
    name: 'Quorvane',
    importance: AndroidImportance.MAX,
    vibrationPattern: [250, 250],
    lockscreenVisibility: AndroidNotificationVisibility.PUBLIC,
    enableVibrate: true,
    enableLights: true,
    showBadge: true,
  })

/** Whether notifications are welcome. Unless it `mayAsk`, it only looks. */
export const askNotifications = async (mayAsk: boolean) =>
  mayAsk ? askSystem(getPermissionsAsync, requestPermissionsAsync) : (await getPermissionsAsync()).granted

let stopping: Promise<unknown> | undefined

/** The address of this installation at the push service. */
export async function pushToken() {
  await stopping
  return (await getExpoPushTokenAsync({ projectId: settings.pushProjectId })).data
}

/** Whatever the services still send, nothing arrives until `pushToken` is asked again. */
export function stopPush() {
  // Left on, the first would bring the address back to life at the next start of the application.
  stopping = Promise.allSettled([setAutoServerRegistrationEnabledAsync(false), unregisterForNotificationsAsync()])
}

const tappedKey = 'tappedNotifications'

/** Hands over what each tapped notification carries, also the one whose tap started the application. */
export function onNotificationTapped(listener: (data: Record<string, unknown>) => void) {
  const told: Promise<string[]> = keyValueStore
    .get(tappedKey)
    .then(text => JSON.parse(text ?? '[]'))
    .catch(() => [])
  const tell = async (response: NotificationResponse | null) => {
    const request = response?.notification.request
    if (!request) return
    clearLastNotificationResponse()
    const { identifier, content } = request
    const identifiers = await told
    // The first one may come both ways, and Android repeats it when it starts an application anew that it had ended.
    if (identifiers.includes(identifier)) return
    identifiers.push(identifier)
    keyValueStore.set(tappedKey, JSON.stringify(identifiers.slice(-20))).catch(() => {})
    // A fresh start would take away what now opens.
    setTimeout(keepOpen(), 20_000)
    listener(content.data ?? {})
  }
  tell(getLastNotificationResponse())
  const subscription = addNotificationResponseReceivedListener(tell)
  return () => subscription.remove()
}

/** Tells of each notification that comes while the application is open. */
export function onNotificationArrived(listener: () => void) {
  const subscription = addNotificationReceivedListener(listener)
  return () => subscription.remove()
}

/**
 * The number on the application's icon. For Android a 0 means to take all notifications away: only for somebody who has
 * seen them, or leaves.
 */
export async function setBadge(count: number, areSeen: boolean) {
  if (areSeen) await dismissAllNotificationsAsync()
  if (count || areSeen || Platform.OS !== 'android') await setBadgeCountAsync(count)
}
