import { isOurExport, isOurGateway, isOurPage, serviceOrigin, standardForm } from '@/core/hosts'
import { joinQuery } from '@/core/text/query'
import { GetAccessToken, GetAuthInfo } from '@/services/identity/session'

/** A fresh one: a page can't renew it, as our own requests do. */
const tokenText = async () => {
  const record = await GetAccessToken().catch(GetAuthInfo)
  return `access_token=${encodeURIComponent(record?.auth.access_token ?? '')}`
}

const signed = async (url: string) => joinQuery(standardForm(url), await tokenText())

/** For a file whose address the application has put together itself, never for a link that somebody wrote. */
export const addDownloadToken = async (url: string) => (isOurGateway(url) ? signed(url) : url)

/** Anybody can write a link, so only our own pages and exports get the token. Other addresses stay as they are. */
export async function addToken(url: string) {
  if (isOurPage(url)) return signed(url)
  return isOurExport(url) ? addDownloadToken(url) : url
}

/** The address at which the signed-in person may open a page of our services. */
export async function withToken(url: string) {
  const tasks = serviceOrigin('tasks')
  if (!isOurPage(url) || new URL(url).origin !== tasks) return addToken(url)
  // Phones enter the tasks service by a door of their own. It takes the link with its "&" as they are, so a field
  // `url` within the link could name another place to go to. Some servers divide at ";" as well.
  const page = encodeURI(standardForm(url)).replace(/#|[&;](?=url\b)/gi, encodeURIComponent)
  return `${tasks}/mobile/redirect?url=${page}&${await tokenText()}`
}
