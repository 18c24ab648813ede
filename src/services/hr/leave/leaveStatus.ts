import { ERequestStatus, ERequestType } from '../employeeRequest.ts'
import type { Leave } from './leave.ts'

export const ELeaveStatus = { PENDING: 1, APPROVED: 2, DENIED: 3 } as const
export type LeaveStatus = (typeof ELeaveStatus)[keyof typeof ELeaveStatus]

/** All that depends on the status of a leave. Each place has words and colours of its own. */
type StatusLook = {
  /** On the page of the leave. */
  page: { label: string; color: string }
  /** In its owner's history, and the tile above it that counts such leaves. */
  history: { text: string; textColor: string; color: string }
  tile: { name: string; color: string; backgroundColor: string }
  /** In the timesheet and its filter. */
  timesheet: { text: string; color: 'Orange' | 'Green' | 'Red' }
  /** At the end of its line in the calendar. */
  calendar: 'approved' | 'denied' | undefined
  /** On a time frame that one could register for. */
  frame: { fill: string; ink: string; edge: string }
  /** Where a request asks for a change of it. */
  request: { title: string; color: string }
  /** The approver's list of such leaves. */
  tab: { title: string; empty: string; hint: string }
  /** What its approver can still say. */
  decisions: ('no' | 'yes')[]
  /** What its owner can do, or ask for. */
  ownerMay: 'change' | 'cancel' | 'approve' | undefined
  /** The employee can work in spite of it. */
  isVoid: boolean
}

export const leaveLooks: Record<LeaveStatus, StatusLook> = {
  [ELeaveStatus.PENDING]: {
    page: { label: 'Chưa duyệt', color: '#FF9500' },
    history: { text: 'Chưa duyệt', textColor: '#E7AD3E', color: '#e7ad3e33' },
    tile: { name: 'Phiếu chờ duyệt', color: '#FFA902', backgroundColor: '#FAEFD8' },
    timesheet: { text: 'Chưa duyệt', color: 'Orange' },
    calendar: undefined,
    frame: { fill: '#FFFFFF', ink: '#4CD964', edge: '#4CD964' },
    request: { title: 'Chờ duyệt', color: '#987127' },
    tab: { title: 'Chưa duyệt', empty: 'Không có phiếu chờ duyệt', hint: 'Phiếu mới của nhân viên sẽ hiện ở đây.' },
    decisions: ['no', 'yes'],
    ownerMay: 'change',
    isVoid: false,
  },
  [ELeaveStatus.APPROVED]: {
    page: { label: 'Đã duyệt', color: '#4CD964' },
    history: { text: 'Đã duyệt', textColor: '#22C993', color: '#22c99333' },
    tile: { name: 'Phiếu đã duyệt', color: '#30C894', backgroundColor: '#D3F4E9' },
    timesheet: { text: 'Đã duyệt', color: 'Green' },
    calendar: 'approved',
    frame: { fill: '#4CD964', ink: '#FFFFFF', edge: '#4CD964' },
    request: { title: 'Đã duyệt', color: '#1D7859' },
    tab: { title: 'Đã duyệt', empty: 'Chưa có phiếu đã duyệt', hint: 'Phiếu bạn duyệt sẽ hiện ở đây.' },
    decisions: ['no'],
    ownerMay: 'cancel',
    isVoid: false,
  },
  [ELeaveStatus.DENIED]: {
    page: { label: 'Từ chối', color: '#FF3B30' },
    history: { text: 'Đã từ chối', textColor: '#FC0000', color: '#fc000026' },
    tile: { name: 'Phiếu bị từ chối', color: '#FC625D', backgroundColor: '#FFD9D9' },
    timesheet: { text: 'Từ chối', color: 'Red' },
    calendar: 'denied',
    frame: { fill: '#FF3B30', ink: '#FFFFFF', edge: '#FF3B30' },
    request: { title: 'Đã từ chối', color: '#CA4E4A' },
    tab: {
      title: 'Từ chối',
      empty: 'Chưa có phiếu bị từ chối',
      hint: 'Phiếu bị từ chối hoặc đã huỷ sẽ hiện ở đây.',
    },
    decisions: ['yes'],
    ownerMay: 'approve',
    isVoid: true,
  },
}

/** The statuses in their order. */
export const leaveStatuses = Object.values(ELeaveStatus)

/** Nothing for a status that this application doesn't know yet. */
export const leaveLook = (status: number): StatusLook | undefined => leaveLooks[status as LeaveStatus]

/** It has the status of a denied one: only the latest request that was granted tells them apart. */
export const isCancelled = ({ status, requestLeave }: Leave) =>
  status === ELeaveStatus.DENIED &&
  requestLeave?.find(one => one.status === ERequestStatus.APPROVED)?.type === ERequestType.REJECT_LEAVE
