import { EApproveStatus, type WorkMember } from '@/services/hr/attendance/approval'

const waiting = { title: 'Chờ duyệt', color: '#987127', iconColor: '#FDBD41', background: '#FFFFFF' }

/** By the status of a timekeeping record or of an overtime check-in. */
export const statusArray = [
  { title: 'Chưa chấm công', color: '#8E8E93', iconColor: '#8E8E93', background: '#FFFFFF' },
  waiting,
  waiting,
  { title: 'Đã duyệt', color: '#1D7859', iconColor: '#30C894', background: '#F7F8F9' },
  { title: 'Đã từ chối', color: '#CA4E4A', iconColor: '#FC625D', background: '#F7F8F9' },
]

/** An overtime entry's own `status` is that of its sign-up, and says nothing about the work. */
export const statusOf = (member: WorkMember) => (member.overTimeCheckIn ?? member).status ?? 0

export const isDecided = (status: number) => status === EApproveStatus.approve || status === EApproveStatus.reject
