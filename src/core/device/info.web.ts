import { settings } from '../settings'

// The bundler puts the application's public build settings in here, as JSON.
const { version = '' } = JSON.parse(process.env.APP_MANIFEST ?? '{}')

let timeZone: string | undefined

export const info = {
  /** Asked late: the browser's first `Intl` formatter takes a tenth of the whole start. */
  get timeZone() {
    timeZone ??= Intl.DateTimeFormat().resolvedOptions().timeZone
    return timeZone
  },
  deviceId: '',
  deviceName: navigator.platform,
  version: String(version),
  applicationId: settings.androidPackage,
}
