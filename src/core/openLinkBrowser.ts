/*
 * Makes links of phone numbers and the store page and sends them, like plain addresses, through
 * `openLinkInBrowser`, which in development logs what didn't open.
 */
import { openLink } from './device/links'
import { openSettingBiometric } from './device/security/biometricSettings'
import { storePage } from './device/storeVersion'

const openLinkInBrowser = async (address: string) => {
  if (!(await openLink(address)) && __DEV__) console.info(`Nothing opens ${address}`)
}

/** Hands something to the system. Whatever can't be opened is passed over. */
export const OpenLinkBrowser = {
  openLinkInBrowser,
  openLinkToAppFeedback: () => openLinkInBrowser(storePage),
  phoneCallHandler: async (phone: string | null | undefined) => {
    if (phone) await openLinkInBrowser(`tel:${phone}`)
  },
  // Without a number this still asks for `sms:`, whereas a call isn't tried.
  smsHandler: (phone: string | null | undefined) => openLinkInBrowser(`sms:${phone ?? ''}`),
  openSettingBiometric,
}
