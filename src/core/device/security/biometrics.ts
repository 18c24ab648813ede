import { authenticateAsync, hasHardwareAsync, isEnrolledAsync } from 'expo-local-authentication'

/** Whether the device can recognise its owner by face or fingerprint. */
export const hasBiometrics = async () => (await hasHardwareAsync()) && (await isEnrolledAsync())

/** Asks for face or fingerprint; true when it was the owner. The device's own code doesn't count. */
export const askBiometrics = async (promptMessage: string) =>
  (await authenticateAsync({ promptMessage, cancelLabel: 'Hủy', fallbackLabel: '', disableDeviceFallback: true }))
    .success
