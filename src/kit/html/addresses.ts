import { isOurService, originOf, standardForm } from '@/core/hosts'
import { settings } from '@/core/settings'

/** The web editor leaves "https:" out, and answers of some services put a backslash before each quote. */
const repair = (written: string) =>
  written
    .trim()
    .replace(/^\\"|\\"$/g, '')
    .replace(/^\/\//, 'https://')

/** Whatever else an address may begin with can run a script or read a file. */
const allow = (kinds: RegExp) => (written: string | undefined) => {
  const address = repair(written ?? '')
  return kinds.test(address) ? address : undefined
}

export const safeLink = allow(/^(https?:\/\/|mailto:|tel:|sms:)[^\s]/i)

const picture = allow(/^(https?:\/\/[^\s]|data:image\/(png|jpe?g|gif|webp|bmp)[;,])/i)

/** Phones load pictures over https alone; only the services of this machine have none. */
export const safePicture = (written: string | undefined) => {
  const address = picture(written)
  return address && !isOurService(address) ? address.replace(/^http:/i, 'https:') : address
}

/** Only the film sites have a `player`: the address that a frame may show. */
export type Film = { site: string; address: string; still?: string; player?: string }

const players = { youTube: 'https://www.youtube.com/embed/', tikTok: 'https://www.tiktok.com/embed/' }
/** How the address of every `player` begins. */
export const filmPlayers = Object.values(players)

/**
 * Who shows the film: YouTube plays nothing for those who don't say. A browser does it by itself, a phone's web view
 * has to be given an address, and an iPhone's asks for it in this form.
 */
export const filmHost = standardForm(originOf(settings.apiHost))

const youTube =
  /^https?:\/\/(?:[\w-]+\.)?(?:youtu\.be|youtube(?:-nocookie)?\.com)\/(?:embed\/|shorts\/|watch\?v=)?([\w-]{5,20})/i
const tikTok = /^https?:\/\/(?:[\w-]+\.)?tiktok\.com\/(?:[^?#]*\/)?(\d{13,})/i

/** Where the content of a frame can be seen, and its name for people. */
export function filmAt(written: string | undefined): Film | undefined {
  const address = safeLink(written)
  const [, host] = /^https?:\/\/(?:[^/?#]*@)?([^/?#]+)/i.exec(address ?? '') ?? []
  if (!address || !host) return
  const [, video] = youTube.exec(address) ?? []
  if (video)
    return {
      site: 'YouTube',
      address: `https://www.youtube.com/watch?v=${video}`,
      still: `https://i.ytimg.com/vi/${video}/hqdefault.jpg`,
      player: address.startsWith(`${players.youTube}${video}?`) ? address : players.youTube + video,
    }
  const [, clip] = tikTok.exec(address) ?? []
  if (clip) return { site: 'TikTok', address: players.tikTok + clip, player: players.tikTok + clip }
  return { site: host.replace(/^www\./, ''), address }
}
