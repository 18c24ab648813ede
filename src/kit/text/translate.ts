import { deviceLanguage } from '@/core/device/locale'

const english = {
  'common.ok': 'OK',
  'common.cancel': 'Cancel',
  'common.back': 'Back',
  'welcomeScreen.title': 'Welcome',
  'errorScreen.title': 'Something went wrong',
  'emptyStateComponent.generic.heading': 'Nothing here yet',
}
const tables: Record<string, object> = { en: english, 'en-US': english, ar: {}, ko: {} }
const texts = new Map<string, string>(Object.entries({ ...english, ...tables[deviceLanguage] }))

/** The text of a key in the device's language, else in English; "%{name}" takes its value from `values`. */
export const translate = (key: string, values: Record<string, unknown> = {}) =>
  texts.get(key)?.replace(/%\{(\w+)\}/g, (_, name) => String(values[name] ?? ''))
