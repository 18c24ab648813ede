import { isOurService, serviceOrigin, standardForm } from '@/core/hosts'

/**
 * The web page for somebody to whom the service refuses the ticket. It learns its reader from the request alone. A link
 * may come from anybody: only one to our own services is opened in their name.
 */
export function webPageOf(link: string) {
  const tasks = serviceOrigin('tasks')
  if (!isOurService(link)) return { link }
  const address = standardForm(link)
  const isTicket = new URL(address).origin === tasks
  return {
    link: isTicket ? `${tasks}/mobile/redirect?url=${encodeURIComponent(address)}` : address,
    isForReader: true,
  }
}
