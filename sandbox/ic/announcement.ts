/*
 * Lists and shows announcements, and takes them through their approval stages until they are
 * published to the people they address. The access rules build on each other: whoever may decide
 * may also manage, and whoever may manage may read before publication. The stored status tells how
 * the approval stands, and `statusOf` works out from the dates whether a published announcement is
 * in force. Status changes and the notifications that follow from them happen in `decide`.
 */
import { removeAccents } from '../../src/core/text/foldText.ts'
import {
  ANNOUNCEMENT_ROLES,
  type Announcement,
  type ApprovalStage,
  announcementModule,
  announcementPageSize,
  announcementPath,
  announcementOperations as operations,
  AnnouncementStatus as Status,
  AnnouncementTab as Tab,
} from '../../src/services/ic/announcement.ts'
import { collection, pageOf } from '../collection.ts'
import { seedThreads } from '../comment.ts'
import { isHere, type Person, people } from '../company.ts'
import { answer, Refusal } from '../service.ts'
import { daysAgo, now } from '../time.ts'
import { announcementSeeds, isAddressed, positionsOf, type Stored } from './announcementSeeds.ts'
import { notify } from './notification.ts'
import { reactable } from './reaction.ts'

export const announcements = collection<Stored>(announcementSeeds)

// `find` is handed over detached from its collection, so it must work without `this`.
reactable.announcements = announcements.find
seedThreads(() => ({
  3: [
    { by: 'Lan', text: 'Hôm đó em trực ca sáng thì khám bù vào buổi nào ạ?' },
    { by: 'Hà', text: '↳Em đi cùng đợt của vùng vào ngày kế tiếp nhé.', reactions: ['like', 'love'] },
    { by: 'Bình', text: 'Cửa hàng Lê Lợi đã xếp ca xong, cả nhóm đi sáng thứ Ba.' },
  ],
  5: ['Trẻ dưới 6 tuổi có cần đăng ký không ạ?'],
  9: ['Bảng giá mới đã về tới cửa hàng.', '↳Bên mình cũng vừa nhận.'],
}))

const isAdmin = (me: Person) => me.roles.some(role => ANNOUNCEMENT_ROLES.includes(role))
/**
 * A stage is assigned to a named person or to a job title, and any position the person holds can
 * match. It takes the person first so that the result can serve as a callback for stages.
 */
const isOwnStage = (me: Person) => (stage: ApprovalStage) =>
  stage.approvedByUser === me.zeniId || positionsOf(me).some(({ jobtitleId }) => jobtitleId === stage.approvedBy)

/**
 * Stages already decided count too, so an approver keeps access after their turn.
 */
export const mayDecide = (row: Stored, me: Person) => isAdmin(me) || row.approveds.some(isOwnStage(me))
const mayManage = (row: Stored, me: Person) => mayDecide(row, me) || row.createdBy === me.zeniId
const isPublished = ({ status }: Stored) => status === Status.approved
/**
 * Being an administrator doesn't lift the `isHere` check. Plain readers also need the announcement
 * to be published and addressed to them.
 */
const mayRead = (row: Stored, me: Person) =>
  isHere(row, me) && (mayManage(row, me) || (isPublished(row) && isAddressed(row, me)))

/**
 * Dates matter once the announcement is approved; before that the stored status is passed on. No
 * start date means in force at once, no end date means in force without limit, and the exact
 * moment of the end still counts as in force.
 */
function statusOf(row: Stored) {
  if (!isPublished(row)) return row.status
  if (row.startedAt && row.startedAt > now()) return Status.notYetInForce
  return row.endedAt && row.endedAt < now() ? Status.expired : Status.inForce
}

function readable(id: string, me: Person) {
  const row = announcements.find(id)
  if (!row || !mayRead(row, me)) throw new Refusal('Thông báo không tồn tại')
  return row
}

/**
 * Covers what is approved for a later start and what still waits for approval. Rejected, recalled
 * and expired announcements match neither this nor `isInForce`, so no tab lists them.
 */
const isComing = (row: Stored) => statusOf(row) === Status.notYetInForce || row.status === Status.waiting
const isInForce = (row: Stored) => statusOf(row) === Status.inForce
const inTab = {
  [Tab.notYetActivated]: isComing,
  [Tab.activating]: isInForce,
  [Tab.notYetRead]: (row: Stored, me: Person) => (isComing(row) || isInForce(row)) && !row.readBy.includes(me.zeniId),
}

function listed(row: Stored, me: Person): Announcement {
  // `readCount` is 0 here until seven days after the start. `getAnnounceReadCount` and
  // `readNotify` give the current number instead.
  const { id, name, startedAt, endedAt, createdBy, createdByName, approveds, readBy } = row
  // The service keeps the number of readers with the record only once it has settled.
  const readCount = startedAt && startedAt < daysAgo(7) ? readBy.length : 0
  const isReaded = readBy.includes(me.zeniId)
  return {
    id,
    name,
    status: statusOf(row),
    startedAt,
    endedAt,
    createdBy,
    createdByName,
    approveds,
    isReaded,
    readCount,
  }
}

answer(operations.getListNotifyPaging)(({ tab, page, query, page_size = announcementPageSize }, me) => {
  // Accents are removed from both the query and the texts, so a query typed without them still
  // matches. An empty query finds everything.
  const wanted = removeAccents(query.trim())
  const isFound = ({ name, createdByName = '', approveds }: Stored) =>
    [name, createdByName, ...approveds.map(stage => stage.approvedByName ?? '')].some(text =>
      removeAccents(text).includes(wanted),
    )
  const rows = announcements.all().filter(row => mayRead(row, me) && inTab[tab](row, me) && isFound(row))
  return pageOf(
    rows.map(row => listed(row, me)),
    { page, page_size },
  )
})

answer(operations.getAnnounceReadCount)(({ id }, me) => ({ data: { count: readable(id, me).readBy.length } }))

answer(operations.readNotify)(({ id, isManagerView }, me): { data: Announcement | null } => {
  // Answers with null data where the other requests refuse, so the client has to handle an empty
  // result.
  const row = announcements.find(id)
  if (!row || !isHere(row, me)) return { data: null }
  // Asking for the manager view isn't enough; the right to manage is checked as well.
  const isManaging = isManagerView && mayManage(row, me)
  // Its readers learn that it was taken back, and no more.
  if (row.status === Status.recalled && !isManaging && (isAddressed(row, me) || mayManage(row, me))) {
    return { data: { id: row.id, name: row.name, typeName: row.typeName, status: row.status } }
  }
  // The manager view never falls back to the reader's view: without the right to manage it gives
  // null, even if the person could read the announcement.
  if (!(isManagerView ? isManaging : mayRead(row, me))) return { data: null }
  const { readBy, starredBy, log: _, companyId: __, ...whole } = row
  // Order matters in this spread: `listed` puts the derived status over the stored one, and the
  // current `readCount` then replaces the delayed one. Who read or starred it, and the log, are
  // held back above.
  return { data: { ...whole, ...listed(row, me), readCount: readBy.length, isStarred: starredBy.includes(me.zeniId) } }
})

answer(operations.isReaded)(({ id }, me) => {
  const { readBy } = readable(id, me)
  // Adding a reader once keeps the length of `readBy` equal to the number of readers, however
  // often the announcement is opened.
  if (!readBy.includes(me.zeniId)) readBy.push(me.zeniId)
  return { data: true }
})

answer(operations.statusStar)(({ id, isStarred }, me) => {
  const row = readable(id, me)
  // The person is removed first and added back when starring, so starring twice leaves one entry.
  row.starredBy = [...row.starredBy.filter(one => one !== me.zeniId), ...(isStarred ? [me.zeniId] : [])]
  return { data: true }
})

answer(operations.logs)(({ id }, me) => {
  const row = readable(id, me)
  if (!mayManage(row, me)) throw new Refusal('Bạn không có quyền xem lịch sử của thông báo này.')
  return { data: { data: row.log } }
})

function tell(me: Person, isTold: (person: Person) => boolean, content: string, path: string) {
  const to = people.all().filter(one => one.zeniId !== me.zeniId && isTold(one))
  notify(
    me,
    to.map(({ zeniId }) => zeniId),
    content,
    `ic/${path}`,
    announcementModule,
  )
}

/** An approver decides their own open stage; an administrator the first open one, or else the last once more. */
function decide(id: string, me: Person, isApproved: boolean, reason?: string | null) {
  const row = readable(id, me)
  if (row.status === Status.recalled) throw new Refusal('Thông báo đã được thu hồi.')
  // A rejected stage is still open in this sense, so its approver can approve it later.
  const open = row.approveds.filter(stage => !stage.isApproved)
  // A person's own stage is taken even if an earlier one is still open. When all stages are
  // approved, an administrator falls through to the last, which lets them reject a published
  // announcement.
  const stage = open.find(isOwnStage(me)) ?? (isAdmin(me) ? (open[0] ?? row.approveds.at(-1)) : undefined)
  if (!stage) throw new Refusal('Thông báo này không chờ bạn duyệt.')
  // Has to be read before the status changes below, as it later tells a fresh publication from a
  // repeated approval.
  const wasPublished = isPublished(row)
  Object.assign(stage, { isApproved, isRejected: !isApproved })
  const next = row.approveds.find(one => !one.isApproved)
  // One rejection outweighs everything else: rejected and approved gives rejected, approved and
  // undecided gives waiting, and approved throughout gives approved.
  row.status = row.approveds.some(one => one.isRejected) ? Status.rejected : next ? Status.waiting : Status.approved
  const refAction = isApproved ? Status.approved : Status.rejected
  row.log.push({ createdBy: me.zeniId, refAction, createdAt: now(), logData: JSON.stringify({ reason }) })

  const news = `Thông báo “${row.name}”`
  const outcome = !isApproved ? 'bị từ chối' : isPublished(row) ? 'đã được duyệt' : 'đã qua một vòng duyệt'
  tell(me, one => one.zeniId === row.createdBy, `${news} ${outcome}.`, `announcements/manage/detail/${id}`)
  // The next approver hears of it only while the announcement is waiting; after a rejection
  // elsewhere they aren't called on.
  if (next && row.status === Status.waiting) {
    tell(me, one => isOwnStage(one)(next), `${news} đang chờ bạn duyệt.`, `announcements/approve/detail/${id}`)
  }
  if (isPublished(row) && !wasPublished) {
    // A start date set beforehand is kept, so a published announcement can still come back as not
    // yet in force. Without one it starts now.
    row.startedAt ??= now()
    tell(me, one => isAddressed(row, one), `Thông báo mới: ${row.name}`, announcementPath(id))
  }
  return { data: { status: statusOf(row), approveds: row.approveds } }
}

answer(operations.approved)(({ announcement: { id } }, me) => decide(id, me, true))
answer(operations.reject)(({ announcement: { id, reasonLog } }, me) => decide(id, me, false, reasonLog))
