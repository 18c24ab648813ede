import { sendIntent } from 'expo-linking'

/** Where a fingerprint or face is enrolled. Only Android has such a page. */
export const openSettingBiometric = () => sendIntent('android.settings.BIOMETRIC_ENROLL').catch(() => {})
