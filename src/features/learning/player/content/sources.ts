import { webAddress } from '@/core/text/webAddress'
import { filmAt } from '@/kit/html/addresses'

export const isWebAddress = (address?: string | null): address is string => /^https?:\/\/\S/i.test(address ?? '')
/** What somebody has typed, "www.youtube.com/…" too. An uploaded file's address may hold blanks. */
export const addressOf = (written?: string | null) => (isWebAddress(written) ? written : webAddress(written))

const fileNameOf = (url: string) => url.slice(url.lastIndexOf('/') + 1)
/** A signature at the end may hold a slash of its own. */
export const isPdf = (url: string) => [url, url.replace(/[?#].*/, '')].some(part => /pdf/i.test(fileNameOf(part)))
/** Only another application can show it. */
export const isOfficeFile = (url: string) => /\.(pptx?|ppsx?|docx?|xlsx?|zip)($|[?#])/i.test(url)

/** Phones take names of 255 bytes, and a download under way has a longer one. */
const LONGEST_NAME = 240
const digest = (text: string) =>
  [...text]
    .reduce((sum, sign) => (sum * 65_599n + BigInt(sign.codePointAt(0)!)) % 2_305_843_009_213_693_951n, 0n)
    .toString(36)

/** What a lesson's PDF is called on the device: "docs/a.pdf" gives "docs-a-pdfa.pdf". */
export function cacheNameOf(url: string) {
  const name = (url.replace(/[.,<>/:;'$#@!%^&*~`]/g, '-') + fileNameOf(url)).replace(/[[\]|\\]/g, '-')
  // Each accented letter of an address may have become nine signs.
  return new TextEncoder().encode(name).length > LONGEST_NAME ? `${digest(url)}.pdf` : name
}

/** The player page of a film on YouTube or Vimeo. */
export function embedOf(url: string) {
  const [, vimeo, key] =
    /^https?:\/\/(?:www\.|player\.)?vimeo\.com\/(?:video\/)?(\d+)(?:(?:\/|\?h=)(\w+))?/i.exec(url) ?? []
  return vimeo ? `https://player.vimeo.com/video/${vimeo}${key ? `?h=${key}` : ''}` : filmAt(url)?.player
}
