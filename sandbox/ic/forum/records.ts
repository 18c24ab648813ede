/*
 * Holds the forum's groups and threads and decides who may see or manage them. The other forum
 * handlers reach records through the lookups here, which apply one visibility rule: lists leave
 * hidden items out, while single lookups throw a refusal. Threads have no rule of their own and
 * take that of their group.
 */
import { GroupPrivacy, MemberRole } from '../../../src/services/ic/group.ts'
import { FORUM_ROLES } from '../../../src/services/permissions.ts'
import { collection } from '../../collection.ts'
import type { Person } from '../../company.ts'
import { rolesOf } from '../../hr/permission.ts'
import { Refusal } from '../../service.ts'
import { groupSeeds, type StoredGroup } from './groupSeeds.ts'
import { type StoredThread, threadSeeds } from './threadSeeds.ts'

export const groups = collection(groupSeeds)
export const threads = collection(threadSeeds)

/** The forum's number among the modules of notices. */
export const forumModule = 12

/**
 * Undefined for someone outside the group, which the checks below read as "not an admin".
 */
export const membershipOf = ({ members }: StoredGroup, me: Person) => members.find(({ zeniId }) => zeniId === me.zeniId)
export const isAdminGroup = (group: StoredGroup, me: Person) => membershipOf(group, me)?.role === MemberRole.admin
export const isAdminForum = (me: Person) => rolesOf(me).some(role => FORUM_ROLES.includes(role))
export const mayManage = (group: StoredGroup, me: Person) => isAdminGroup(group, me) || isAdminForum(me)

/** A closed group shows itself only to its members, and to who looks after the forum. */
const maySee = (group: StoredGroup, me: Person) =>
  group.companyId === me.selectedCompany &&
  (group.type === GroupPrivacy.open || !!membershipOf(group, me) || isAdminForum(me))

/**
 * The company is checked before anything else, so even forum admins see just the groups of the
 * company they have selected.
 */
export const groupsFor = (me: Person) => groups.all().filter(group => maySee(group, me))

/**
 * A group that is gone and a group that is hidden get different refusals; the second carries
 * status 403 for the caller.
 */
export function groupFor(id: unknown, me: Person) {
  const group = groups.find(id)
  if (!group) throw new Refusal('Nhóm này không còn nữa.')
  if (!maySee(group, me)) throw new Refusal('Bạn không có quyền truy cập trang này', { cause: { status: 403 } })
  return group
}

/**
 * Counts on the group still being stored. For sample threads it is, because both collections are
 * seeded from the same group ids.
 */
export const groupOf = ({ groupId }: StoredThread) => groups.find(groupId)!

/** The newest first. */
export const threadsFor = (me: Person) =>
  threads
    .all()
    .filter(thread => maySee(groupOf(thread), me))
    .toSorted((a, b) => b.createdAt.localeCompare(a.createdAt))

export function threadFor(id: unknown, me: Person) {
  const thread = threads.find(id)
  if (!thread) throw new Refusal('Chủ đề này không còn nữa.')
  // Called for its refusal alone: it throws when the thread's group is hidden from this person.
  groupFor(thread.groupId, me)
  return thread
}

/** A thread as lists show it. */
export const listed = (thread: StoredThread, me: Person) => {
  // Fields are picked by name, so followers, polls and the full list of readers stay out of lists.
  // Readers are reduced to one flag about the person asking.
  const { id, name, groupId, banner, content, createdBy, createdByName, createdAt, commentToken, action } = thread
  return {
    ...{ id, name, groupId, banner, content, createdBy, createdByName, createdAt, commentToken, action },
    groupName: groupOf(thread).name,
    isReaded: thread.readers.includes(me.zeniId),
  }
}
