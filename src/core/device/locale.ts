import { getLocales } from 'expo-localization'
import { I18nManager } from 'react-native'

const [locale] = getLocales()

export const deviceLanguage = locale?.languageTag ?? 'vi-VN'
export const isRTL = locale?.textDirection === 'rtl'

I18nManager.allowRTL(isRTL)
I18nManager.forceRTL(isRTL)
