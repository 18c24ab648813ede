import { isOurService, serviceOrigin } from '../core/hosts'
import { joinQuery } from '../core/query'
import { GetAccessToken } from '../services/session'

/** A fresh one: a page can't renew it, as our own requests do. */
const tokenText = async () => `access_token=${encodeURIComponent((await GetAccessToken())?.auth.access_token ?? '')}`

/** Anybody can write a link, so a stranger's address stays as it is. */
export const addToken = async (url: string) => (isOurService(url) ? joinQuery(url, await tokenText()) : url)

/** The address at which the signed-in person may open a page of our services. */
export async function withToken(url: string) {
  const tasks = serviceOrigin('tasks')
  if (!isOurService(url) || new URL(url).origin !== tasks) return addToken(url)
  // Phones enter the tasks service by a door of their own.
  return `${tasks}/mobile/redirect?url=${encodeURI(url).replace('#', '%23')}&${await tokenText()}`
}
