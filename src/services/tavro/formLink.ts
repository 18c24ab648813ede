import { serviceOrigin } from '../../core/hosts.ts'
import { settings } from '../../core/settings.ts'

const host = () => `${serviceOrigin(settings.isProduction ? 'tavro' : 'bpm')}/`

export const formLink = (id: string) => `${host()}forms/detail/${encodeURIComponent(id)}`

/** Ids are texts of any kind. */
export function formIdOfPath(path: string) {
  const [, id] = /^forms\/detail\/([^/?#]+)/.exec(path) ?? []
  try {
    return id && decodeURIComponent(id)
  } catch {
    return undefined
  }
}

/** The form that a link or a scanned code names; nothing for any other text. */
export const formIdOfLink = (link: string) =>
  link.startsWith(host()) ? formIdOfPath(link.slice(host().length)) : undefined
