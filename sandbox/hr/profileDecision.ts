/*
 * Serves one web page per profile change request, on which the requester can follow it and HR can
 * decide it. Each call first resolves the token to a reader, then finds the request, and only then
 * acts on a posted decision. An approval is carried out on the profile, and both outcomes are
 * notified to the requester before the page is rendered with the new status.
 */
import { html } from 'hono/html'
import type { FiledChangeRequest } from '../../src/services/hr/profileRequest.ts'
import { type Person, people } from '../company.ts'
import { notify } from '../ic/notification.ts'
import { tokens } from '../identity/tokens.ts'
import { service } from '../service.ts'
import { page } from '../sites/pages.ts'
import { rolesOf } from './permission.ts'
import { carryOut } from './profileChange.ts'
import { approved, linkTo, nameOf, profileRequests, rejected, waiting } from './profileRequest.ts'

const decides = (me: Person) => rolesOf(me).some(role => role === 'hr_api.admin')
const requesterOf = ({ requesterId }: FiledChangeRequest) => people.find(requesterId)!

/* The application has no screen for HR's decisions: the notice leads to a web page. */

const states = new Map([
  [waiting, 'Chờ duyệt'],
  [approved, 'Đã duyệt'],
  [rejected, 'Từ chối'],
])

service.on(['GET', 'POST'], '/hr/profilerequest/:id', async c => {
  const form = c.req.method === 'POST' ? ((await c.req.parseBody()) as Record<string, string>) : {}
  const token = form.access_token ?? c.req.query('access_token') ?? c.req.header('Authorization')?.slice(7)
  const [reader, request] = [tokens.owner(token), profileRequests.find(c.req.param('id'))]
  if (!reader) return c.html(page('Bạn chưa đăng nhập', ''))
  // A request that doesn't exist and one the reader may not see give the same page, so the answer
  // doesn't reveal which it was.
  if (!request || !(decides(reader) || request.requesterId === reader.id)) return c.html(page('Không tìm thấy', ''))

  // HR staff can't decide on their own request; they see it without buttons.
  const isOpen = request.status === waiting && decides(reader) && request.requesterId !== reader.id
  if (isOpen && form.decision) {
    const isApproved = form.decision === 'approve'
    request.status = isApproved ? approved : rejected
    if (isApproved) carryOut(request)
    const outcome = `đã ${isApproved ? 'duyệt' : 'từ chối'} thay đổi thông tin: ${nameOf(request)}`
    notify(reader, [requesterOf(request).zeniId], outcome, linkTo(request), 3)
  }
  const buttons = html`<form method="post">
  <input type="hidden" name="access_token" value="${token}">
  <button name="decision" value="reject">Từ chối</button>
  <button name="decision" value="approve">Duyệt</button>
</form>`
  // isOpen dates from before the decision, so the status is tested again: right after an approval
  // the buttons are gone.
  return c.html(
    page(
      `Thay đổi thông tin: ${nameOf(request)}`,
      html`<p>${requesterOf(request).fullName}</p>
<p>Hiện tại: ${request.fieldInformationOld || 'chưa có'}<br>Thông tin mới: <b>${request.nameValue || request.dataValue}</b></p>
<p>${request.note}</p>
<p>${states.get(request.status)}</p>
${isOpen && request.status === waiting ? buttons : ''}`,
    ),
  )
})
