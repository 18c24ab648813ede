import { dayjs } from '@/core/time/day'
import { formatLocalTime } from '@/core/time/formatTime'
import type { RequestedWork } from '@/services/hr/attendance/timekeeping'
import { type EmployeeRequest, ERequestStatus, ERequestType } from '@/services/hr/employeeRequest'
import type { Leave } from '@/services/hr/leave/leave'
import { shownTime } from '@/services/hr/leave/shownTimes'
import { statusArray } from '../approval/workStatus'

export const ETypeRequest = {
  rejectLeave: ERequestType.REJECT_LEAVE,
  createWork: ERequestType.CREATE_TIMEKEEPING,
  approveLeave: ERequestType.APPROVE_LEAVE,
  approveWork: ERequestType.APPROVE_TIMEKEEPING,
} as const

export const REQUEST_TYPE_ARRAY = [
  { id: 1, type: ETypeRequest.createWork, name: 'Yêu cầu tạo công' },
  { id: 2, type: ETypeRequest.approveWork, name: 'Yêu cầu duyệt công' },
  { id: 3, type: ETypeRequest.rejectLeave, name: 'Yêu cầu hủy phép' },
  { id: 4, type: ETypeRequest.approveLeave, name: 'Yêu cầu duyệt phép' },
]
export const TYPE_NAME_ARRAY = ['Hủy phép', 'Tạo công', 'Duyệt phép', 'Duyệt công']
export const typeTitle = (type: number) => REQUEST_TYPE_ARRAY.find(one => one.type === type)?.name ?? 'Yêu cầu khác'

/** By a request's status. It looks like a timekeeping record's, whose scale has two values for waiting. */
export const STATUS_ARRAY = [0, 1, 3, 4].map(status => statusArray[status]!)

export const isAboutWork = (type?: number | null) =>
  type === ETypeRequest.createWork || type === ETypeRequest.approveWork
export const isAboutLeave = (type?: number | null) =>
  type === ETypeRequest.rejectLeave || type === ETypeRequest.approveLeave

export const statusOf = ({ status }: Partial<EmployeeRequest>) => status ?? ERequestStatus.CREATE
/** It waits, and is of a type that is decided here. */
export const isOpen = (request: EmployeeRequest) =>
  statusOf(request) === ERequestStatus.CREATE && request.type in TYPE_NAME_ARRAY

/** Which of the two halves is there depends on the request's type. */
export type Subject = RequestedWork & Pick<Leave, 'from' | 'to' | 'leaveTypeName'>

const endsOf = (subject: Partial<Subject> | undefined, type: number) =>
  isAboutWork(type) ? [subject?.checkin, subject?.checkout] : isAboutLeave(type) ? [subject?.from, subject?.to] : []

export const unreadable = 'Không đọc được nội dung yêu cầu'

/** The requester's device wrote it: nothing when it is no JSON, or lacks what a decision needs. */
export function subjectOf({ requestData, type }: Pick<EmployeeRequest, 'requestData' | 'type'>): Subject | undefined {
  try {
    const subject = JSON.parse(requestData)
    const hasTimes = endsOf(subject, type).every(time => typeof time === 'string' && dayjs(time).isValid())
    const hasOwner = type !== ETypeRequest.createWork || (subject.employeeId && subject.departmentId)
    const { shiftName, departmentName, leaveTypeName, checkinNote, checkinTime, checkoutTime } = subject
    const texts = [shiftName, departmentName, leaveTypeName, checkinNote, checkinTime, checkoutTime]
    const hasTexts = [...texts, subject.relaxBeginTime, subject.relaxEndTime].every(
      text => typeof (text ?? '') === 'string',
    )
    return hasTimes && hasOwner && hasTexts ? subject : undefined
  } catch {
    return undefined
  }
}

export function requestTimes(subject: Partial<Subject> | undefined, type: number) {
  const [start = '', end] = endsOf(subject, type).map(time =>
    formatLocalTime(shownTime(time ?? ''), 'DD/MM/YYYY HH:mm', true),
  )
  return end ? `${start} - ${end}` : start
}
