/*
 * Answers, from a group's own flags, what the viewer may do with it. While no group is known, each
 * answer is false.
 */
import { type ForumGroup, ThreadPermission } from '@/services/ic/group'

/** Edit or delete the group, and add people to it. */
export const canManage = (group?: ForumGroup) => !!(group?.isAdminGroup || group?.isAdminForum)

export const canChangeMembers = (group?: ForumGroup) => !!group?.isJoined && canManage(group)

export const canLeave = (group?: ForumGroup) => !!(group?.isJoined && group.canLeftGroup)

/**
 * An admin who has not joined cannot write either; a missing `createThreadType` leaves writing
 * open to members.
 */
export const canCreateTopic = (group?: ForumGroup) =>
  !!group?.isJoined && (group.createThreadType !== ThreadPermission.admins || canManage(group))

export const hasOptions = (group?: ForumGroup) => canManage(group) || canLeave(group)
