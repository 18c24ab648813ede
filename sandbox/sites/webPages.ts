/*
 * Stands in for the web pages of six hosts, so that links out of the application lead somewhere.
 * The route finds the reader by token and the address that was meant, and `rowsAt` turns that
 * address into the forms or tasks to list. An address without rows is shown as text instead.
 */
import { html } from 'hono/html'
import { serviceOrigin } from '../../src/core/hosts.ts'
import type { EformListKind } from '../../src/services/eform/eform.ts'
import { exportLogOperations } from '../../src/services/tasks/exportLog.ts'
import { defaultStatuses, EListType } from '../../src/services/tasks/taskRules.ts'
import type { Person } from '../company.ts'
import { formsIn } from '../eform/eform.ts'
import { tokens } from '../identity/tokens.ts'
import { answer, service } from '../service.ts'
import { hasStatus } from '../tasks/work/lists.ts'
import { codeOf, listOf } from '../tasks/work/records.ts'
import { page } from './pages.ts'

// The id is encoded because it becomes a file name in a path, where a slash would start another
// segment.
answer(exportLogOperations.getTicketLogExport)(({ id }) => ({
  data: { resultFileUrl: `${serviceOrigin('tmp')}/ketqua/${encodeURIComponent(id)}.csv` },
}))

/** What a page of the web lists, where the application leads to it with a count. */
function rowsAt(address: string, me: Person) {
  // The word after `/approval/` or `/completion/` is passed on as the kind of list without a check
  // against `EformListKind`.
  const kind = /\/forms\/(?:approval|completion)\/(\w+)/.exec(address)?.[1]
  if (kind) return formsIn(kind as EformListKind, me).map(({ code, formName }) => `${code} · ${formName}`)
  const isOpen = hasStatus(String(defaultStatuses[EListType.toMe]))
  if (!address.includes('/task/me/')) return []
  return listOf(EListType.toMe, me)
    .rows.filter(isOpen)
    .map(task => `${codeOf(task)} · ${task.name}`)
}

/** Items without a screen in the application have a page on the web, which knows its reader by the access token. */
for (const host of ['hr', 'ic', 'tasks', 'eform', 'bpm', 'bms']) {
  // Handlers run in the order of registration, so a page with a route of its own on these hosts,
  // such as `/hr/views/maps`, must be registered before this wildcard.
  service.get(`/${host}/*`, (c, next) => {
    // `c.req.url` is the address as sent, without the host segment that the route's path has. API
    // calls have to pass on to later handlers, or they would get a page.
    if (/^\/(api|call)\//.test(new URL(c.req.url).pathname)) return next()
    const reader = tokens.owner(c.req.query('access_token') ?? c.req.header('Authorization')?.replace('Bearer ', ''))
    // A `url` parameter takes precedence over the page's own path.
    const address = c.req.query('url') ?? new URL(c.req.url).pathname
    const rows = reader ? rowsAt(address, reader) : []
    const body = rows.length ? html`<ul>${rows.map(row => html`<li>${row}</li>`)}</ul>` : html`<p>${address}</p>`
    return c.html(page(reader ? `Chào ${reader.fullName}` : 'Bạn chưa đăng nhập', body))
  })
}
