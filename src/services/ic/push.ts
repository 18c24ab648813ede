import { type Done, gives, post } from '../transport/operation.ts'

const pushOperations = {
  registerDevice: post(
    'ic',
    '/notify_center/register/mobile',
    (deviceId: string, token: string) => ({ deviceId, token }),
    gives<Done>,
  ),
  disableDevice: post(
    'ic',
    '/device/disableForPushNotificationsAsync',
    (deviceId: string) => ({ deviceId }),
    gives<Done>,
  ),
}

/** The device's side is loaded when somebody calls: plain Node has none, and the start doesn't need it. */
export const pushRegistration = {
  /** Lets the services notify the signed-in user on this device, if the user wants that. Tells whether they can now. */
  async registerForPushNotificationsAsync(shouldPlaySound = true, mayAsk = true) {
    const { preparePush } = await import('./pushDevice')
    const device = await preparePush(shouldPlaySound, mayAsk)
    const answer = device && (await pushOperations.registerDevice(device.deviceId, device.token))
    return !!answer && !answer.error
  },
  /** Where the service doesn't agree, `silenceDevice` has to do: nobody stays signed in for that. */
  async disableForPushNotificationsAsync() {
    const { storedDeviceId } = await import('./pushDevice')
    const deviceId = await storedDeviceId()
    if (deviceId) await pushOperations.disableDevice(deviceId).catch(() => {})
  },
  /** Takes away what has arrived: the next person may not read it. */
  async clearDevice() {
    const { setBadge } = await import('./pushDevice')
    await setBadge(0, true)
  },
  /** Whatever the services still send, this device shows nothing until somebody registers it again. */
  async silenceDevice() {
    const { stopPush } = await import('./pushDevice')
    stopPush()
  },
}
