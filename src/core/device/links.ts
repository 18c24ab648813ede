import { openSettings as openSystemSettings, openURL } from 'expo-linking'
import { repeats } from '../repeats'

/** A quick second tap opens nothing more. */
const isOpenedAgain = repeats()

/**
 * Hands an address to the system: a page, a phone number, a store. Tells whether something opened. Many addresses come
 * from other people, and other kinds would start whatever is installed.
 */
export const openLink = async (address: string) =>
  /^(https?|tel|sms|mailto|market|itms-apps):/i.test(address) &&
  (isOpenedAgain(address) ||
    openURL(address).then(
      () => true,
      () => false,
    ))

/** The application's own page of the system settings. */
export const openSettings = () => openSystemSettings().catch(() => {})
