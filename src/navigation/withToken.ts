import { isOurExport, isOurGateway, isOurPage, serviceOrigin, standardForm, strangeHost } from '@/core/hosts'
import { joinQuery } from '@/core/text/query'
import { GetAccessToken, GetAuthInfo } from '@/services/identity/session'

/** A fresh one: a page can't renew it, as our own requests do. */
const tokenText = async () => {
  const record = await GetAccessToken().catch(GetAuthInfo)
  return `access_token=${encodeURIComponent(record?.auth.access_token ?? '')}`
}

const decoded = (text: string) => {
  try {
    return decodeURIComponent(text)
  } catch {
    return text
  }
}

/** A link may bring its writer's token: whoever opens it would read and write in their name. Also in a link within it. */
export function withoutToken(link: string): string {
  const parts = link.split(/(?=[?&;#])/)
  const kept = parts.flatMap(part => {
    const [, name = '', value = ''] = /^.([^=]*)=(.*)$/s.exec(part) ?? []
    if (/^access_token$/i.test(decoded(name))) return []
    const inner = decoded(value)
    const clean = inner === value ? value : withoutToken(inner)
    return clean === inner ? part : `${part[0]}${name}=${encodeURIComponent(clean)}`
  })
  const hasLostStart = kept.length < parts.length && !kept.some(part => part.startsWith('?'))
  return hasLostStart ? kept.join('').replace(/[&;]/, '?') : kept.join('')
}

const signed = async (url: string) => joinQuery(withoutToken(standardForm(url)), await tokenText())

/** For a file whose address the application has put together itself, never for a link that somebody wrote. */
export const addDownloadToken = async (url: string) => (isOurGateway(url) ? signed(url) : url)

/** Anybody can write a link, so only our own pages and exports get the token. Other addresses stay as they are. */
export async function addToken(url: string) {
  if (isOurPage(url)) return signed(url)
  return isOurExport(url) ? addDownloadToken(url) : url
}

/** The address at which the signed-in person may open a page of our services. */
export async function withToken(link: string) {
  const url = strangeHost(link) ? link : withoutToken(link)
  const tasks = serviceOrigin('tasks')
  if (!isOurPage(url) || new URL(url).origin !== tasks) return addToken(url)
  // Phones enter the tasks service by a door of their own. It takes the link with its "&" as they are, so a field
  // `url` within the link could name another place to go to. Some servers divide at ";" as well.
  const page = encodeURI(standardForm(url)).replace(/#|[&;](?=url\b)/gi, encodeURIComponent)
  return `${tasks}/mobile/redirect?url=${page}&${await tokenText()}`
}
