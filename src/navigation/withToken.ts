import { isOurService, serviceOrigin } from '../core/hosts'
import { store } from '../store'

const tokenText = () => `access_token=${encodeURIComponent(store.getState().app.authVelmora?.auth.access_token ?? '')}`

/** Anybody can write a link, so a stranger's address stays as it is. */
export function addToken(url: string) {
  if (!isOurService(url)) return url
  const [page = '', ...section] = url.split('#')
  return [`${page}${page.includes('?') ? '&' : '?'}${tokenText()}`, ...section].join('#')
}

/** The address at which the signed-in person may open a page of our services. */
export function withToken(url: string) {
  const tasks = serviceOrigin('tasks')
  if (!isOurService(url) || new URL(url).origin !== tasks) return addToken(url)
  // Phones enter the tasks service by a door of their own.
  return `${tasks}/mobile/redirect?url=${encodeURI(url).replace('#', '%23')}&${tokenText()}`
}
