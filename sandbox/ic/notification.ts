import { serviceOrigin } from '../../src/core/hosts.ts'
import { type NotificationRequest, notificationOperations } from '../../src/services/ic/notification.ts'
import { collection, newId } from '../collection.ts'
import type { Person } from '../company.ts'
import { answer } from '../service.ts'
import { now } from '../time.ts'

/** What people were told by others, the newest first. */
export const notices = collection<NotificationRequest & { id: number; from: number; at: string; companyId: number }>(
  () => [],
)

/** A notice that the service sends by itself. The link begins with its service: "hr/me/leaves/update/12". */
export function notify(from: Person, to: number[], content: string, link: string, module: number) {
  const address = link.replace(/^[^/]+/, serviceOrigin)
  const companyId = from.selectedCompany
  notices.add({ id: newId(), from: from.zeniId, at: now(), companyId, sendToUser: to, content, link: address, module })
}

/** What was told about a record goes with it. `end` is that of its links: "/task/8002". */
export function withdraw(end: string) {
  for (const { id, link } of notices.all()) if (link?.endsWith(end)) notices.remove(id)
}

/** A notice that names nobody goes to whom its link belongs. Each of these knows the links of one kind of record. */
export const ownersByLink: ((link: string) => number | undefined)[] = []

answer(notificationOperations.sentNotiTicket)((request, me) => {
  const owners = ownersByLink.flatMap(ownerOf => ownerOf(request.link ?? '') ?? []).filter(id => id !== me.zeniId)
  const addressed = !request.sendToUser && owners.length > 0 && { sendToUser: owners }
  notices.add({ ...request, ...addressed, id: newId(), from: me.zeniId, at: now(), companyId: me.selectedCompany })
  return { data: true }
})
