import * as application from 'expo-application'
import { deviceName } from 'expo-device'
import { getCalendars } from 'expo-localization'
import { Platform } from 'react-native'

/** What the device tells about itself and about the application that runs on it. */
export const info = {
  timeZone: getCalendars()[0].timeZone,
  deviceId: Platform.OS === 'android' ? application.getAndroidId() : '',
  deviceName: deviceName ?? '',
  version: application.nativeApplicationVersion ?? '',
  /** The package name on Android and the bundle identifier on iOS: the same text. */
  applicationId: application.applicationId ?? '',
}

// iOS tells the device's identifier only a moment later.
if (Platform.OS === 'ios') {
  application.getIosIdForVendorAsync().then(
    id => {
      info.deviceId = id ?? ''
    },
    () => {},
  )
}
