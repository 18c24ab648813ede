/*
 * Answers the requests about forum threads: lists, reading, writing, editing, deleting and
 * following. A handler typically fetches its record through the lookups in records, which refuse
 * what the person may not see, then checks narrower rights, and changes the stored object in
 * place. Readers and followers are kept on the thread itself; the first drives the unread mark,
 * the second decides who hears of new comments. Notices leave through one helper that skips the
 * person who caused them.
 */
import { removeAccents } from '../../../src/core/text/foldText.ts'
import { ThreadPermission } from '../../../src/services/ic/group.ts'
import { type ForumThread, threadOperations as operations } from '../../../src/services/ic/thread.ts'
import { newId, pageOf } from '../../collection.ts'
import type { Person } from '../../company.ts'
import { answer, Refusal } from '../../service.ts'
import { daysAgo, now } from '../../time.ts'
import { notify } from '../notification.ts'
import { makePolls, makeQuests, shownPoll, shownQuest } from './ballots.ts'
import {
  forumModule,
  groupFor,
  groupOf,
  isAdminForum,
  isAdminGroup,
  listed,
  mayManage,
  membershipOf,
  threadFor,
  threads,
  threadsFor,
} from './records.ts'
import { type StoredThread, tokenOf } from './threadSeeds.ts'

/**
 * The test gets the stored thread, so it can use fields that listed drops, such as isPinned.
 */
const chosen = (me: Person, isWanted: (thread: StoredThread) => boolean) =>
  threadsFor(me)
    .filter(isWanted)
    .map(thread => listed(thread, me))

answer(operations.list_pinhome)((request, me) =>
  pageOf(
    // In this list, older threads don't say who wrote them.
    chosen(me, ({ isPinned }) => isPinned).map(post =>
      post.createdAt < daysAgo(4) ? { ...post, createdByName: undefined } : post,
    ),
    request,
  ),
)
// Type "cares" gives threads from groups the person has joined; another type gives those from
// groups they can see but have not joined. The second filter runs on listed threads because
// isReaded exists only there.
answer(operations.GetListTopicCare)(({ type, page, only }, me) =>
  pageOf(
    chosen(me, thread => !!membershipOf(groupOf(thread), me) === (type === 'cares')).filter(
      ({ isReaded, createdBy }) => (only === 'unread' ? !isReaded : only !== 'mine' || createdBy === me.zeniId),
    ),
    { page },
  ),
)
answer(operations.GetListThread)(({ groupId, page, query = '' }, me) => {
  // The id comes from the stored group, so the strict comparison below doesn't depend on the form
  // the request sent it in.
  const { id } = groupFor(groupId, me)
  // Both sides lose their accents, so "phim tat" finds "phím tắt". An empty query is part of every
  // name and filters nothing.
  const wanted = removeAccents(query.trim())
  return pageOf(
    chosen(me, thread => thread.groupId === id && removeAccents(thread.name).includes(wanted)),
    { page },
  )
})

/**
 * Takes the person out first and then adds them at the end if wanted, so nobody is listed twice.
 * With [4, 7, 9] and person 7 it gives [4, 9, 7] or [4, 9]. The given array is left as it was.
 */
const withOrWithout = (ids: number[], { zeniId }: Person, isIn: boolean) => [
  ...ids.filter(id => id !== zeniId),
  ...(isIn ? [zeniId] : []),
]

function read({ id }: { id: unknown }, me: Person): { data: ForumThread } {
  const thread = threadFor(id, me)
  // Reading leaves a mark. It must come before the answer is built, or the thread would be
  // reported as unread to the person who has just opened it.
  thread.readers = withOrWithout(thread.readers, me, true)
  return {
    data: {
      ...listed(thread, me),
      notifyStatus: thread.followers.includes(me.zeniId),
      isAdminForum: isAdminForum(me),
      isAdminGroup: isAdminGroup(groupOf(thread), me),
      attachments: thread.attachments,
      polls: thread.polls.map(poll => shownPoll(poll, thread, me)),
      questions: thread.questions.map(quest => shownQuest(quest, me)),
    },
  }
}
answer(operations.threadDetail)(read)
answer(operations.getThreadDetail)(read)

const tell = (me: Person, to: number[], text: string, { id, name }: StoredThread) =>
  notify(me, withOrWithout(to, me, false), `${text} “${name}”`, `ic/forum/${id}/detail`, forumModule)

/**
 * Text of blanks alone is refused, but accepted text is kept untrimmed. Just these two fields come
 * back, so nothing else in the request slips into the thread when the result is spread.
 */
function checked({ name, content }: { name: string; content: string }) {
  if (!name.trim() || !content.trim()) throw new Refusal('Chủ đề cần có tiêu đề và nội dung.')
  return { name, content }
}

answer(operations.CreateThread)((request, me) => {
  const group = groupFor(request.groupId, me)
  // Membership is needed even for forum admins, who can see the group without having joined it.
  if (!membershipOf(group, me)) throw new Refusal('Bạn chưa tham gia nhóm này.')
  if (group.createThreadType === ThreadPermission.admins && !mayManage(group, me)) {
    throw new Refusal('Chỉ quản trị viên mới có thể tạo chủ đề mới')
  }
  // Made ahead of the thread because the comment token, the polls and the questions are all built
  // from it.
  const id = newId()
  const thread = threads.add({
    ...checked(request),
    id,
    groupId: group.id,
    banner: request.banner,
    attachments: request.attachments,
    createdBy: me.zeniId,
    createdByName: me.fullName,
    createdAt: now(),
    commentToken: tokenOf(id),
    action: [],
    isPinned: false,
    readers: [me.zeniId],
    followers: [me.zeniId],
    polls: makePolls(id, request.polls),
    questions: makeQuests(id, request.questions),
  })
  // The author is among the members too, and tell takes them out.
  const members = group.members.map(({ zeniId }) => zeniId)
  tell(me, members, `đã đăng trong nhóm ${group.name}:`, thread)
  return { data: id }
})

/**
 * Visibility is settled first, so a hidden thread gives the refusal of its group rather than this
 * one.
 */
function ownThread(id: unknown, me: Person) {
  const thread = threadFor(id, me)
  if (thread.createdBy !== me.zeniId && !mayManage(groupOf(thread), me)) {
    throw new Refusal('Chỉ người viết hoặc quản trị viên mới sửa hoặc xóa được chủ đề.')
  }
  return thread
}

answer(operations.EditThread)((request, me) => {
  const thread = ownThread(request.id, me)
  // A request without a banner keeps the old one. Polls and questions are not touched by an edit,
  // so votes survive it.
  const { banner = thread.banner, attachments } = request
  // checked runs before Object.assign writes anything, so a refused edit leaves the thread
  // unchanged.
  Object.assign(thread, checked(request), { banner, attachments })
  return { data: true }
})

answer(operations.DeleteThread)(({ id }, me) => {
  threads.remove(ownThread(id, me).id)
  return { data: true }
})

answer(operations.changeNotifyStatusThread)(({ id, notifyStatus }, me) => {
  const thread = threadFor(id, me)
  thread.followers = withOrWithout(thread.followers, me, notifyStatus)
  return { data: true }
})

// Counts are taken from the comments themselves, so there is nothing to keep.
answer(operations.updatrTheard)(() => ({ data: true }))
// Type 1 alone sends a notice. For other types, or a thread that is gone, the request still
// succeeds and does nothing.
answer(operations.updateThreadComment)(({ id, type }, me) => {
  const thread = threads.find(id)
  const isNewComment = type === 1
  if (thread && isNewComment) tell(me, thread.followers, 'đã bình luận trong chủ đề', thread)
  return { data: true }
})
