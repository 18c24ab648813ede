import { keyValueStore } from '@/core/device/keyValueStore'
import { askNotifications, openChannel, presentNotifications, pushToken } from '@/core/device/push'
import { randomId } from '@/core/randomId'

export { setBadge, stopPush } from '@/core/device/push'

const deviceIdKey = 'DeviceUUId'

/** The id under which the services know this installation. It outlives every sign-out. */
export const storedDeviceId = () => keyValueStore.get(deviceIdKey)

async function makeDeviceId() {
  const deviceId = randomId()
  await keyValueStore.set(deviceIdKey, deviceId)
  return deviceId
}

/** Makes the device ready for notifications and says how to reach it; nothing when the user doesn't want any. */
export async function preparePush(shouldPlaySound: boolean, mayAsk: boolean) {
  presentNotifications(shouldPlaySound)
  await openChannel().catch(() => {})
  if (!(await askNotifications(mayAsk))) return undefined
  const token = await pushToken()
  return { token, deviceId: (await storedDeviceId()) || (await makeDeviceId()) }
}
