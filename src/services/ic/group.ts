import type { Colleague, Id } from '../hr/employee.ts'
import { type Done, get, gives, type Page, post } from '../transport/operation.ts'
import type { GetBody } from '../viewerContext.ts'

/** What the forum knows of its reader. */
export type ForumBody = Awaited<ReturnType<typeof GetBody>>

export const GroupPrivacy = { open: 1, closed: 2 } as const
export const GroupContentType = { project: 1, talk: 2, hobby: 3, news: 4, everybody: 5 } as const
export const ThreadPermission = { admins: 1, members: 2 } as const
export const MemberRole = { member: 0, admin: 1 } as const

/** A group of the forum, as the signed-in person sees it. */
export type ForumGroup = {
  id: Id
  name: string
  description?: string
  /** One of `GroupPrivacy`. */
  type?: number
  /** One of `GroupContentType`. */
  contentType?: number
  /** One of `ThreadPermission`. */
  createThreadType?: number
  /** The key of its artwork: "sport". */
  avatar?: string
  countMember?: number
  totalThread?: number
  isJoined?: boolean
  canLeftGroup?: boolean
  isAdminGroup?: boolean
  isAdminForum?: boolean
  createdByName?: string
  createdAt?: string
}

export type GroupMember = {
  /** Of the membership. */
  id: Id
  groupId: Id
  /** The member's user id. */
  numberId?: number
  /** The employee number. */
  userId?: string
  fullName: string
  /** One of `MemberRole`. */
  role: number
}

/** Who is to be added: a department (`type` 1), a job title (2), a person by user id (4), or else everybody. */
export type MemberRecord = { name: string; type: number; id?: Id; parentId?: Id }

export type GroupListKind = 'list_groups' | 'list_discoveries' | 'list_manager' | 'list_admin'

export type GroupFields = Pick<
  ForumGroup,
  'name' | 'description' | 'type' | 'contentType' | 'createThreadType' | 'avatar'
>
export type NewGroup = GroupFields & { members: MemberRecord[]; userInfo: Colleague }
export type GroupChange = GroupFields & Pick<ForumGroup, 'canLeftGroup'> & { updatedAt: number }

export const groupOperations = {
  /** Ten groups a page. */
  GetListGroup: post(
    'ic',
    '/group/GetListGroup',
    (type: GroupListKind, userInfo: Colleague, page: number) => ({ type, userInfo, page, page_size: 10 }),
    gives<Page<ForumGroup>>,
  ),
  SearchGroups: post(
    'ic',
    '/group/SearchGroups',
    (query: string, body: ForumBody, page: number) => ({ ...body, query, page }),
    gives<Page<ForumGroup>>,
  ),
  GetListFeatured: post('ic', '/group/GetListFeatured', (body: ForumBody) => body, gives<{ data: ForumGroup[] }>),
  GetDetailGroups: post(
    'ic',
    '/group/GetDetailGroups',
    (id: Id, body: ForumBody) => ({ ...body, id }),
    gives<{ data: ForumGroup }>,
  ),
  CreateGroup: post('ic', '/group/CreateGroup', (group: NewGroup) => group, gives<{ data: ForumGroup }>),
  EditGroups: post('ic', '/group/EditGroups', (id: Id, change: GroupChange) => ({ ...change, id }), gives<Done>),
  /** With all its threads. */
  DeleteGroup: post('ic', '/group/DeleteGroup', (id: Id) => ({ id }), gives<Done>),

  /** Joins, or leaves. */
  JoinGroup: post(
    'ic',
    '/groupMember/JoinGroup',
    (groupId: Id, join: boolean, userInfo: Colleague) => ({ groupId, join, userInfo }),
    gives<Done>,
  ),
  GetListMember: get(
    'ic',
    '/groupMember/GetListMember',
    (groupId: Id, page: number, query?: string) => ({ groupId, page, query }),
    gives<Page<GroupMember>>,
  ),
  addMember: post(
    'ic',
    '/groupMember/addMember',
    (groupId: Id, members: MemberRecord[]) => ({ groupId, members }),
    gives<Done>,
  ),
  RemoveUser: post(
    'ic',
    '/groupMember/RemoveUser',
    (groupId: Id, memberId: Id, body: ForumBody) => ({ ...body, groupId, memberId }),
    gives<Done>,
  ),
  RoleMember: post(
    'ic',
    '/groupMember/RoleMember',
    (groupId: Id, memberId: Id, role: number, body: ForumBody) => ({ ...body, groupId, memberId, role }),
    gives<Done>,
  ),
}
