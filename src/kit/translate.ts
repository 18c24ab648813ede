import { deviceLanguage } from '../core/device/locale'

const english: Record<string, string> = {
  'common.ok': 'OK',
  'common.cancel': 'Cancel',
  'common.back': 'Back',
  'welcomeScreen.title': 'Welcome',
  'errorScreen.title': 'Something went wrong',
  'emptyStateComponent.generic.heading': 'Nothing here yet',
}
const tables: Record<string, Record<string, string>> = { en: english, 'en-US': english, ar: {}, ko: {} }
const table = { ...english, ...tables[deviceLanguage] }

/** The text of a key in the device's language, else in English; "%{name}" takes its value from `values`. */
export const translate = (key: string, values: Record<string, unknown> = {}) =>
  (table[key] ?? '').replace(/%\{(\w+)\}/g, (_, name) => String(values[name] ?? ''))
