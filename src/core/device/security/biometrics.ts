import {
  AuthenticationType,
  authenticateAsync,
  cancelAuthenticate,
  hasHardwareAsync,
  isEnrolledAsync,
  supportedAuthenticationTypesAsync,
} from 'expo-local-authentication'
import { Platform } from 'react-native'
import { ignoreSecondTap } from '../screen/secondTap'

/** Whether the device can recognise its owner by face or fingerprint. */
export const hasBiometrics = async () => (await hasHardwareAsync()) && (await isEnrolledAsync())

/** Whether people have refused Face ID to the application: an iPhone then says that it has none, but still its kind. */
export const isFaceIdRefused = async () =>
  Platform.OS === 'ios' &&
  !(await hasHardwareAsync()) &&
  (await supportedAuthenticationTypesAsync()).includes(AuthenticationType.FACIAL_RECOGNITION)

/** Asks for face or fingerprint; true when it was the owner. The device's own code doesn't count. */
export async function askBiometrics(promptMessage: string) {
  if (Platform.OS === 'android') {
    // A question that came just as people left was never shown nor answered, and keeps every further one from coming up.
    await cancelAuthenticate()
    // It would call this question off.
    ignoreSecondTap()
  }
  const options = { promptMessage, cancelLabel: 'Hủy', fallbackLabel: '', disableDeviceFallback: true }
  return (await authenticateAsync(options)).success
}
