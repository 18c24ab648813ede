/*
 * Serves each person's list of notices, the count of new ones and their read marks. The list is
 * put together on each request from the shared `notices` and the seeds in the person's `Centre`,
 * which is made on first use. Having looked and having read are kept apart: `lookedAt` drives the
 * count, `read` the mark on a single entry.
 */
import {
  type NotificationEntry,
  notificationCentreOperations as operations,
} from '../../src/services/ic/notificationCentre.ts'
import { isAmong, onFresh, pageOf } from '../collection.ts'
import { isHere, type Person, personBy } from '../company.ts'
import { answer, Refusal } from '../service.ts'
import { minutesAgo, now } from '../time.ts'
import { notices } from './notification.ts'
import { notificationSeeds } from './notificationSeeds.ts'

type Centre = { seeds: NotificationEntry[]; read: Set<string>; lookedAt: string }

/** One for each person and company. */
const centres = new Map<string, Centre>()
onFresh(() => centres.clear())

/**
 * In minutes. Seeds older than three hours start as read, and the last look is set to that moment,
 * so the younger ones make up the first count.
 */
const isNew = 180
const centreOf = (me: Person) => {
  // The company is part of the key, so somebody with two companies has separate marks in each.
  const key = `${me.zeniId} ${me.selectedCompany}`
  const known = centres.get(key)
  if (known) return known
  const seeds = notificationSeeds(me).map(({ minutes, ...entry }) => ({
    ...entry,
    createdAt: minutesAgo(minutes),
    isRead: minutes > isNew,
  }))
  const centre = { seeds, read: new Set<string>(), lookedAt: minutesAgo(isNew) }
  centres.set(key, centre)
  return centre
}

/** What colleagues caused since, and what was there from the beginning. Nobody hears of their own deeds. */
const entriesOf = (me: Person): NotificationEntry[] => {
  const { seeds, read } = centreOf(me)
  const sent = notices
    .all()
    .filter(notice => notice.from !== me.zeniId && notice.sendToUser?.includes(me.zeniId) && isHere(notice, me))
    .map(({ id, from, at, content, link, module }) => {
      const title = personBy(from)?.fullName ?? 'Quorvane'
      // Some begin with the name that stands over them already.
      const text = content.startsWith(`${title} `) ? content.slice(title.length + 1) : content
      return { id, title, content: text, createdAt: at, isRead: false, data: { link, module } }
    })
  // Times are compared as text, which needs one sortable form throughout. The read mark comes from
  // the person's own `read`, since one notice may go to several people.
  return [...sent, ...seeds]
    .toSorted((one, other) => other.createdAt.localeCompare(one.createdAt))
    .map(entry => ({ ...entry, isRead: entry.isRead || read.has(String(entry.id)) }))
}

answer(operations.getListNotiCenter)(({ page, link }, me) => ({
  data: {
    data: pageOf(
      entriesOf(me).filter(({ data }) => isAmong(link, data!.module)),
      { page },
    ).data.data,
  },
}))
answer(operations.LastSeen)((_, me) => {
  const { lookedAt } = centreOf(me)
  return { data: { totalCount: entriesOf(me).filter(({ createdAt }) => createdAt > lookedAt).length } }
})
// Resets the count only; the entries stay unread.
answer(operations.updateCountNotiCenter)((_, me) => {
  centreOf(me).lookedAt = now()
  return { data: true }
})
answer(operations.read_notify_center)(({ id }, me) => {
  centreOf(me).read.add(String(id))
  return { data: true }
})
answer(operations.read_app_notification)(() => ({ data: true }))

/** The system's own news are asked for by the number of their notice. */
answer(operations.get_app_send_notification)(({ id }, me) => {
  // Searches the seeds alone, so a notice that a colleague caused is refused here.
  const notice = centreOf(me).seeds.find(entry => String(entry.id) === id)
  if (notice?.data?.module !== 11) throw new Refusal('Không tìm thấy dữ liệu')
  return {
    data: {
      id,
      title: 'Có gì mới trong phiên bản này',
      content: '<p>Chấm công nhanh hơn, và danh bạ tìm được cả số điện thoại.</p>',
    },
  }
})
