import { openSettings as openSystemSettings, openURL } from 'expo-linking'

/** Hands an address to the system: a page, a phone number, a store. Tells whether something opened. */
export const openLink = (address: string): Promise<boolean> =>
  openURL(address).then(
    () => true,
    () => false,
  )

/** The application's own page of the system settings. */
export const openSettings = () => openSystemSettings().catch(() => {})
