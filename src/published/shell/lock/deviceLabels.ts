/*
 * Names a device from a user agent, then gives a browser label and an icon for that name. The
 * result of checkDevice is the key for the other two.
 */
import { Icons } from '@/kit/icons/Icons'

const unknownDevice = 'Thiết bị không xác định'

/** What a browser's user agent says, in the order in which it counts. */
const signs = [
  ['iPhone', 'iPhone'],
  ['Windows', 'Windows'],
  ['Android', 'Android'],
  ['iPad', 'iPad'],
  ['Intel Mac OS', 'Mac OS'],
] as const

/**
 * The keys have to match the second texts in signs, or a recognised device falls back to the
 * unknown label and the 'pc' icon.
 */
const kinds: Record<string, { browser: string; icon: keyof typeof Icons }> = {
  iPhone: { browser: 'Safari - iOS', icon: 'tele_phone' },
  iPad: { browser: 'Safari - iOS', icon: 'tablet_01' },
  Android: { browser: 'Chrome - Android', icon: 'tele_phone' },
  Windows: { browser: 'Chrome - Windows', icon: 'laptop' },
  'Mac OS': { browser: 'Chrome - Mac OS', icon: 'laptop' },
}

/**
 * The first sign found wins, even if a later one is present too.
 */
export const checkDevice = (userAgent: string) => signs.find(([sign]) => userAgent.includes(sign))?.[1] ?? unknownDevice

export const checkNameDevice = (kind: string) => kinds[kind]?.browser ?? unknownDevice

export const checkIconDevice = (kind: string) => Icons[kinds[kind]?.icon ?? 'pc']()
