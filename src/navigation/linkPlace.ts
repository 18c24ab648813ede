import { convertLinkToModule } from '@/services/notificationModules'
import { registry } from './registry'
import type { ItemLink, Place } from './routes'

const isId = (part: string) => /^\d+$|^[\da-f-]{16,}$/i.test(part)

/** Their pages have two addresses: on a host of their own, and on the main one below the service's name. */
const services = new Set(['hr', 'eform', 'bpm', 'tavro'])

const takeApart = (link: string): ItemLink => {
  const { pathname, searchParams } = new URL(link)
  const parts = pathname.split('/').filter(Boolean)
  if (services.has(parts[0]!)) parts.shift()
  return { path: parts.join('/'), ids: parts.filter(isId), query: searchParams }
}

/**
 * The screen for a link to our services, if there is one. The host decides whose it is, then the path; the module of
 * the notification only when both say nothing, because notices carry other features' numbers.
 */
export function placeOfLink(link: string, module?: number): Place | undefined {
  const owner = convertLinkToModule(link) ?? module
  if (owner === undefined) return undefined
  const item = takeApart(link)
  return registry
    .links()
    .map(links => links[owner]?.(item))
    .find(place => place)
}
