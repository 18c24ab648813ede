import { isSameId } from '@/core/isSameId'
import { formatTime } from '@/core/time/formatTime'
import type { Id } from '@/services/hr/employee'
import {
  ANNOUNCEMENT_ROLES,
  type Announcement,
  type ApprovalStage,
  AnnouncementStatus as Status,
} from '@/services/ic/announcement'
import { checkRoleWithUserPermission } from '@/services/permissions'

/** With a `tint` the text has the colour; without, it is white on the colour. */
type StatusLook = { text: string; color: string; tint?: string }

const statusLooks: Record<number, StatusLook> = {
  [Status.draft]: { text: 'Nháp', color: '#F0AD4E' },
  [Status.waiting]: { text: 'Chờ duyệt', color: '#E7AD3E', tint: '#e7ad3e33' },
  [Status.rejected]: { text: 'Đã từ chối', color: '#FC0000', tint: '#fc000026' },
  [Status.approved]: { text: 'Đã duyệt', color: '#30C894' },
  [Status.recalled]: { text: 'Đã thu hồi', color: '#D9534F' },
  [Status.notYetInForce]: { text: 'Chưa hiệu lực', color: '#F68139' },
  [Status.expired]: { text: 'Hết hiệu lực', color: '#B4C3CF' },
}

export const checkStatus = (status?: number): StatusLook =>
  statusLooks[status ?? Status.inForce] ?? { text: 'Đang hiệu lực', color: '#5CB85C' }

type Progress = Pick<Announcement, 'status' | 'approveds' | 'startedAt'>

/** Whether approvers still have a say before it reaches anybody. */
export const isUndecided = ({ status }: Progress) => status === Status.waiting || status === Status.rejected

/** A decision's answer names no start. Without one of its own, an announcement is in force from its last approval on. */
export const afterDecision = (before: Progress, answer: Progress): Progress => ({
  ...answer,
  startedAt: before.startedAt ?? (isUndecided(before) && !isUndecided(answer) ? new Date().toISOString() : undefined),
})

/** "Hôm nay - 08:30". Midnight is left out after a word, never after a date. */
export function checkTime(value: string) {
  const day = formatTime(value, 'DD/MM/YYYY')
  const time = formatTime(value, 'HH:mm')
  return !day || (time === '00:00' && !day.includes('/')) ? day : `${day} - ${time}`
}

type Held = { jobtitleId?: Id; zeniId?: Id }
export type Approver = { zeniId?: Id; mainPosition?: Held | null; actingPositions?: Held[] | null }

const matches = (one?: Id | null, other?: Id | null) => !!one && !!other && isSameId(one, other)

/** While a stage waits that is the user's, by a position or by name. Administrators always may. */
export function checkShowButtonApprove(stages: Announcement['approveds'], user: Approver | null, roles?: string[]) {
  const held = [{ ...user?.mainPosition, zeniId: user?.zeniId }, ...(user?.actingPositions ?? [])]
  const isOwn = ({ approvedBy, approvedByUser }: ApprovalStage) =>
    held.some(({ jobtitleId, zeniId }) => matches(approvedBy, jobtitleId) || matches(approvedByUser, zeniId))
  return (
    !!stages?.some(stage => !stage.isApproved && isOwn(stage)) || checkRoleWithUserPermission(roles, ANNOUNCEMENT_ROLES)
  )
}

/** The reason in the `logData` of a log entry, if that can be read and has one. */
export function reasonIn(logData?: string | null) {
  try {
    const reason: unknown = JSON.parse(logData ?? '').reason
    return typeof reason === 'string' && reason ? reason : undefined
  } catch {
    return undefined
  }
}
