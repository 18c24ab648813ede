/*
 * Answers the requests about forum groups and their members. Each one first finds the group
 * through groupFor, and those that manage a group go on through managed, which throws for people
 * without that right. Members are kept on the group itself as pairs of user id and role; names,
 * counts and the reader's own rights are worked out anew for each answer. Two rules run through
 * the changes: no one is added twice, and a group's only administrator can't leave, be removed or
 * be given another role.
 */
import { isSameId } from '../../../src/core/isSameId.ts'
import { removeAccents } from '../../../src/core/text/foldText.ts'
import {
  type ForumGroup,
  GroupContentType,
  type GroupFields,
  type GroupListKind,
  type MemberRecord,
  MemberRole,
  groupOperations as operations,
} from '../../../src/services/ic/group.ts'
import { newId, pageOf } from '../../collection.ts'
import { isWithin, type Person, personBy } from '../../company.ts'
import { answer, Refusal } from '../../service.ts'
import { now } from '../../time.ts'
import { notify } from '../notification.ts'
import { type StoredGroup, staffOf } from './groupSeeds.ts'
import {
  forumModule,
  groupFor,
  groups,
  groupsFor,
  isAdminForum,
  isAdminGroup,
  mayManage,
  membershipOf,
  threads,
} from './records.ts'

const threadsIn = ({ id }: StoredGroup) => threads.all().filter(({ groupId }) => groupId === id)

/**
 * False when there are several administrators, and also when the only one is somebody else.
 */
const isLastAdmin = ({ members }: StoredGroup, zeniId: number) => {
  const admins = members.filter(({ role }) => role === MemberRole.admin)
  return admins.length === 1 && admins[0]!.zeniId === zeniId
}

/**
 * Leaving takes membership, a group that isn't the default one for everybody, and another
 * administrator if the person is one. The same answer is shown to the client and enforced in
 * JoinGroup.
 */
const mayLeave = (group: StoredGroup, me: Person) =>
  !!membershipOf(group, me) && group.contentType !== GroupContentType.everybody && !isLastAdmin(group, me.zeniId)

function shown(group: StoredGroup, me: Person): ForumGroup {
  // The company and the raw list of members stay behind; the client gets only their number.
  const { companyId: _, members, ...fields } = group
  return {
    ...fields,
    countMember: members.length,
    totalThread: threadsIn(group).length,
    isJoined: !!membershipOf(group, me),
    canLeftGroup: mayLeave(group, me),
    isAdminGroup: isAdminGroup(group, me),
    isAdminForum: isAdminForum(me),
  }
}

/**
 * The condition may return anything, as only its truthiness counts. That lets membershipOf serve
 * as a filter although it isn't written as a yes-or-no question.
 */
const groupsWhere = (me: Person, isWanted: (group: StoredGroup, me: Person) => unknown) =>
  groupsFor(me)
    .filter(group => isWanted(group, me))
    .map(group => shown(group, me))

/**
 * Each list is a condition on top of groupsFor, which has already settled which groups the person
 * gets at all.
 */
const lists: Record<GroupListKind, (group: StoredGroup, me: Person) => unknown> = {
  list_groups: membershipOf,
  list_discoveries: (group, me) => !membershipOf(group, me),
  list_manager: isAdminGroup,
  list_admin: (_, me) => isAdminForum(me),
}

answer(operations.GetListGroup)((request, me) => pageOf(groupsWhere(me, lists[request.type]), request))

answer(operations.SearchGroups)(({ query, page }, me) => {
  const wanted = removeAccents(query.trim())
  return pageOf(
    groupsWhere(me, ({ name }) => removeAccents(name).includes(wanted)),
    { page },
  )
})

// Groups without threads drop out, since a count of 0 is falsy. Of the rest, the five with the
// most threads remain.
answer(operations.GetListFeatured)((_, me) => ({
  data: groupsWhere(me, group => threadsIn(group).length)
    .toSorted((a, b) => b.totalThread! - a.totalThread!)
    .slice(0, 5),
}))

answer(operations.GetDetailGroups)(({ id }, me) => ({ data: shown(groupFor(id, me), me) }))

/**
 * Use this rather than groupFor wherever a group or its members are changed by someone in charge.
 */
function managed(id: unknown, me: Person) {
  const group = groupFor(id, me)
  if (!mayManage(group, me)) throw new Refusal('Chỉ quản trị viên của nhóm mới làm được việc này.')
  return group
}

function checked(fields: GroupFields, me: Person, before?: StoredGroup): GroupFields {
  const { name, description, type, contentType, createThreadType, avatar } = fields
  if (!name.trim()) throw new Refusal('Nhóm chưa có tên.')
  // The right is needed only to make a group a default one. Editing a group that already is one
  // passes, because its earlier contentType is the same.
  if (contentType === GroupContentType.everybody && before?.contentType !== contentType && !isAdminForum(me)) {
    throw new Refusal('Chỉ quản trị diễn đàn mới tạo được nhóm mặc định.')
  }
  // Only these fields are handed on. Callers spread or assign the result onto the stored group, so
  // the request's own id and members must not come along.
  return { name, description, type, contentType, createThreadType, avatar }
}

function isMeant({ type, id, parentId }: MemberRecord, { zeniId, mainPosition: at }: Person) {
  // Type 1 takes everyone whose main position lies within the department.
  if (type === 1) return isWithin(at?.departmentId, id)
  // Type 2 goes by job title, and narrows it to a department when parentId is given. The same
  // title in another department then doesn't match.
  if (type === 2) return isSameId(at?.jobtitleId, id) && (!parentId || isWithin(at?.departmentId, parentId))
  // Type 4 names one person by zeniId. Any type not handled so far takes everybody.
  return type !== 4 || isSameId(zeniId, id)
}

/**
 * The person acting is left out, so nobody is told of what they did themselves.
 */
const tell = (me: Person, to: number[], text: string, { id, name }: StoredGroup) =>
  notify(
    me,
    to.filter(zeniId => zeniId !== me.zeniId),
    `${text} “${name}”`,
    `ic/groups/${id}`,
    forumModule,
  )

/** Nobody becomes a member twice, and a default group holds the whole company. */
function invite(group: StoredGroup, records: MemberRecord[], me: Person) {
  const isForAll = group.contentType === GroupContentType.everybody
  // Candidates are the staff of the group's company. Someone matched by two records, say by
  // department and by name, is still added once, because the filter goes over people and not over
  // records. For a default group the records don't matter.
  const added = staffOf(group.companyId)
    .filter(person => !membershipOf(group, person) && (isForAll || records.some(record => isMeant(record, person))))
    .map(({ zeniId }) => zeniId)
  group.members.push(...added.map(zeniId => ({ zeniId, role: MemberRole.member })))
  tell(me, added, 'đã thêm bạn vào nhóm', group)
}

// The creator is put in as administrator before the invitations go out. In the other order, a
// record that covers the creator would add them as a plain member first.
answer(operations.CreateGroup)((request, me) => {
  const group = groups.add({
    ...checked(request, me),
    id: newId(),
    companyId: me.selectedCompany,
    createdByName: me.fullName,
    createdAt: now(),
    members: [{ zeniId: me.zeniId, role: MemberRole.admin }],
  })
  invite(group, request.members, me)
  return { data: shown(group, me) }
})

answer(operations.EditGroups)((request, me) => {
  const group = managed(request.id, me)
  // Changes the stored group in place. checked runs first, and if it throws, nothing has been
  // written.
  Object.assign(group, checked(request, me, group))
  return { data: true }
})

answer(operations.DeleteGroup)(({ id }, me) => {
  // managed runs once, before the first removal, so a refusal leaves both threads and group alone.
  // The threads must go too, as they refer to the group by its id.
  for (const thread of threadsIn(managed(id, me))) threads.remove(thread.id)
  groups.remove(id)
  return { data: true }
})

/**
 * Puts a new array on the group instead of cutting the old one, so a list of members read earlier
 * doesn't change along with it.
 */
const drop = (group: StoredGroup, zeniId: number) => {
  group.members = group.members.filter(member => member.zeniId !== zeniId)
}

answer(operations.JoinGroup)(({ groupId, join }, me) => {
  const group = groupFor(groupId, me)
  // Joining twice, or leaving a group one isn't in, succeeds without a change. Past this line a
  // join can't add a second entry.
  if (join === !!membershipOf(group, me)) return { data: true }
  if (join) group.members.push({ zeniId: me.zeniId, role: MemberRole.member })
  else if (mayLeave(group, me)) drop(group, me.zeniId)
  else throw new Refusal('Bạn không thể rời khỏi nhóm này.')
  return { data: true }
})

/**
 * User 34 in group 12 is “12-34”. The list of members sends this id out, and removal and role
 * changes look the member up by it, so both sides must build it here.
 */
const memberIdOf = ({ id }: StoredGroup, zeniId: number) => `${id}-${zeniId}`

answer(operations.GetListMember)(({ groupId, page, query = '' }, me) => {
  const group = groupFor(groupId, me)
  const wanted = removeAccents(query.trim())
  // Higher role numbers come first. toSorted works on a copy, so the stored order of members stays
  // as it was.
  const members = group.members
    .toSorted((a, b) => b.role - a.role)
    .map(({ zeniId, role }) => {
      const { userId, fullName } = personBy(zeniId)!
      return { id: memberIdOf(group, zeniId), groupId: group.id, numberId: zeniId, userId, fullName, role }
    })
    .filter(({ fullName, userId }) => removeAccents(`${fullName} ${userId}`).includes(wanted))
  // Paging comes last, after the search, so that the pages are cut from the matches.
  return pageOf(members, { page })
})

answer(operations.addMember)(({ groupId, members }, me) => {
  invite(managed(groupId, me), members, me)
  return { data: true }
})

/** A member whom the group can do without as its administrator. */
function spared(group: StoredGroup, memberId: unknown) {
  const member = group.members.find(({ zeniId }) => memberIdOf(group, zeniId) === memberId)
  if (!member) throw new Refusal('Người này không còn trong nhóm.')
  // This also refuses to name the only administrator as administrator again, since the requested
  // role isn't known here.
  if (isLastAdmin(group, member.zeniId)) throw new Refusal('Nhóm cần có ít nhất một quản trị viên.')
  return member
}

answer(operations.RemoveUser)(({ groupId, memberId }, me) => {
  const group = managed(groupId, me)
  // spared throws before anything is dropped when the member is gone or is the last administrator.
  drop(group, spared(group, memberId).zeniId)
  return { data: true }
})

answer(operations.RoleMember)(({ groupId, memberId, role }, me) => {
  const group = managed(groupId, me)
  const member = spared(group, memberId)
  // Every requested role other than administrator is stored as plain member.
  member.role = role === MemberRole.admin ? role : MemberRole.member
  // Only being made administrator is announced; losing the role brings no notice.
  if (role === MemberRole.admin) tell(me, [member.zeniId], 'đã chỉ định bạn làm quản trị viên nhóm', group)
  return { data: true }
})
