import { info } from './info'

export const storePage = `https://play.google.com/store/apps/details?id=${encodeURIComponent(info.applicationId)}`

/** A browser always gets the latest version. */
export const storeVersion = async (): Promise<string | undefined> => undefined
