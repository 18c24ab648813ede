import { html } from 'hono/html'
import { serviceOrigin } from '../../src/core/hosts.ts'
import { exportLogOperations } from '../../src/services/tasks/exportLog.ts'
import { tokens } from '../identity/tokens.ts'
import { answer, service } from '../service.ts'
import { page } from './pages.ts'

answer(exportLogOperations.getTicketLogExport)(({ id }) => ({
  data: { resultFileUrl: `${serviceOrigin('tmp')}/ketqua/${encodeURIComponent(id)}.csv` },
}))

/** Items without a screen in the application have a page on the web, which knows its reader by the access token. */
for (const host of ['hr', 'ic', 'tasks', 'eform', 'bpm', 'bms']) {
  service.get(`/${host}/*`, (c, next) => {
    if (/^\/(api|call)\//.test(new URL(c.req.url).pathname)) return next()
    const reader = tokens.owner(c.req.query('access_token') ?? c.req.header('Authorization')?.replace('Bearer ', ''))
    const address = c.req.query('url') ?? new URL(c.req.url).pathname
    return c.html(page(reader ? `Chào ${reader.fullName}` : 'Bạn chưa đăng nhập', html`<p>${address}</p>`))
  })
}
