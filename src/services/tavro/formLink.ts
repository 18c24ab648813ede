import { serviceOrigin } from '../../core/hosts.ts'
import { settings } from '../../core/settings.ts'

const prefix = () => `${serviceOrigin(settings.isProduction ? 'tavro' : 'bpm')}/forms/detail/`

export const formLink = (id: string) => prefix() + encodeURIComponent(id)

/** The form that a link or a scanned code names; nothing for any other text. */
export function formIdOfLink(link: string) {
  const [, id] = link.startsWith(prefix()) ? (/^([^/?#]+)/.exec(link.slice(prefix().length)) ?? []) : []
  try {
    return id && decodeURIComponent(id)
  } catch {
    return undefined
  }
}
