import { settings } from '../settings'

// The bundler puts the application's public build settings in here, as JSON.
const { version = '' } = JSON.parse(process.env.APP_MANIFEST ?? '{}')

export const info = {
  timeZone: Intl.DateTimeFormat().resolvedOptions().timeZone,
  deviceId: '',
  deviceName: navigator.platform,
  version: String(version),
  applicationId: settings.androidPackage,
}
