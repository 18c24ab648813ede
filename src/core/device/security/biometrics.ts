import {
  AuthenticationType,
  authenticateAsync,
  hasHardwareAsync,
  isEnrolledAsync,
  supportedAuthenticationTypesAsync,
} from 'expo-local-authentication'
import { Platform } from 'react-native'

/** Whether the device can recognise its owner by face or fingerprint. */
export const hasBiometrics = async () => (await hasHardwareAsync()) && (await isEnrolledAsync())

/** Whether people have refused Face ID to the application: an iPhone then says that it has none, but still its kind. */
export const isFaceIdRefused = async () =>
  Platform.OS === 'ios' &&
  !(await hasHardwareAsync()) &&
  (await supportedAuthenticationTypesAsync()).includes(AuthenticationType.FACIAL_RECOGNITION)

/** Asks for face or fingerprint; true when it was the owner. The device's own code doesn't count. */
export const askBiometrics = async (promptMessage: string) =>
  (await authenticateAsync({ promptMessage, cancelLabel: 'Hủy', fallbackLabel: '', disableDeviceFallback: true }))
    .success
