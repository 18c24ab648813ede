import { filmAt } from '@/kit/html/addresses'

export const isWebAddress = (address?: string | null): address is string => /^https?:\/\/\S/i.test(address ?? '')

export const fileNameOf = (url: string) => url.slice(url.lastIndexOf('/') + 1)
export const isPdf = (url: string) => fileNameOf(url).toLowerCase().includes('pdf')
/** Only another application can show it. */
export const isOfficeFile = (url: string) => /\.(pptx?|ppsx?|docx?|xlsx?|zip)($|[?#])/i.test(url)

/** What a lesson's PDF is called on the device: "docs/a.pdf" gives "docs-a-pdfa.pdf". */
export const cacheNameOf = (url: string) => url.replace(/[.,<>/:;'$#@!%^&*~`]/g, '-') + fileNameOf(url)

/** The player page of a film on YouTube or Vimeo. */
export function embedOf(url: string) {
  const [, vimeo, key] =
    /^https?:\/\/(?:www\.|player\.)?vimeo\.com\/(?:video\/)?(\d+)(?:(?:\/|\?h=)(\w+))?/i.exec(url) ?? []
  return vimeo ? `https://player.vimeo.com/video/${vimeo}${key ? `?h=${key}` : ''}` : filmAt(url)?.player
}
