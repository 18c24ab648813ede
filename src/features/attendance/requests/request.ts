import { dayjs } from '@/core/time/day'
import { formatLocalTime } from '@/core/time/formatTime'
import type { RequestedWork } from '@/services/hr/attendance/timekeeping'
import {
  type EmployeeRequest,
  ERequestStatus,
  ERequestType,
  type RequestStatus,
  type RequestType,
} from '@/services/hr/employeeRequest'
import type { Leave } from '@/services/hr/leave/leave'
import { shownTime } from '@/services/hr/leave/shownTimes'
import { statusArray } from '../approval/workStatus'

export const ETypeRequest = {
  rejectLeave: ERequestType.REJECT_LEAVE,
  createWork: ERequestType.CREATE_TIMEKEEPING,
  approveLeave: ERequestType.APPROVE_LEAVE,
  approveWork: ERequestType.APPROVE_TIMEKEEPING,
} as const

/** All that depends on the type of a request. */
type TypeLook = {
  title: string
  shortTitle: string
  about: 'work' | 'leave' | undefined
  /** The button that approves it and what is said then, for a type that is decided here. */
  approval: { text: string; success: string } | undefined
}
const others: TypeLook = { title: 'Yêu cầu khác', shortTitle: 'Yêu cầu khác', about: undefined, approval: undefined }

const typeLooks: Record<RequestType, TypeLook> = {
  [ERequestType.CREATE_TIMEKEEPING]: {
    title: 'Yêu cầu tạo công',
    shortTitle: 'Tạo công',
    about: 'work',
    approval: { text: 'Duyệt', success: 'Duyệt công thành công' },
  },
  [ERequestType.APPROVE_TIMEKEEPING]: {
    title: 'Yêu cầu duyệt công',
    shortTitle: 'Duyệt công',
    about: 'work',
    approval: { text: 'Duyệt', success: 'Duyệt công thành công' },
  },
  [ERequestType.REJECT_LEAVE]: {
    title: 'Yêu cầu hủy phép',
    shortTitle: 'Hủy phép',
    about: 'leave',
    approval: { text: 'Duyệt hủy phép', success: 'Hủy phép thành công' },
  },
  [ERequestType.APPROVE_LEAVE]: {
    title: 'Yêu cầu duyệt phép',
    shortTitle: 'Duyệt phép',
    about: 'leave',
    approval: { text: 'Duyệt phép', success: 'Duyệt phép thành công' },
  },
  [ERequestType.CHANGE_SHIFT]: others,
  [ERequestType.APPROVE_CHANGE_SHIFT]: others,
  [ERequestType.RESET_PASS]: others,
}
/** A type that this application doesn't know yet is like those that are decided elsewhere. */
export const typeLook = (type: number | null | undefined) => typeLooks[type as RequestType] ?? others

/** The choices of the filter. */
export const REQUEST_TYPE_ARRAY = Object.values(ERequestType)
  .filter(type => typeLooks[type].approval)
  .map((type, index) => ({ id: index + 1, type, name: typeLooks[type].title }))

/** A request looks like a timekeeping record, whose scale has two values for waiting. */
export const STATUS_ARRAY: Record<RequestStatus, (typeof statusArray)[number] | undefined> = {
  [ERequestStatus.DELETE]: statusArray[0],
  [ERequestStatus.CREATE]: statusArray[1],
  [ERequestStatus.APPROVED]: statusArray[3],
  [ERequestStatus.REJECT]: statusArray[4],
}

export const isAboutWork = (type?: number | null) => typeLook(type).about === 'work'
export const isAboutLeave = (type?: number | null) => typeLook(type).about === 'leave'

export const statusOf = ({ status }: Partial<EmployeeRequest>) => status ?? ERequestStatus.CREATE
/** It waits, and is of a type that is decided here. */
export const isOpen = (request: EmployeeRequest) =>
  statusOf(request) === ERequestStatus.CREATE && !!typeLook(request.type).approval

/** Which of the two halves is there depends on the request's type. */
export type Subject = RequestedWork & Pick<Leave, 'from' | 'to' | 'leaveTypeName'>

const endsOf = (subject: Partial<Subject> | undefined, type: number) =>
  isAboutWork(type) ? [subject?.checkin, subject?.checkout] : isAboutLeave(type) ? [subject?.from, subject?.to] : []

export const unreadable = 'Không đọc được nội dung yêu cầu'

/** The requester's device wrote it: nothing when it is no JSON, or lacks what a decision needs. */
export function subjectOf({
  requestData,
  requestShiftName,
  type,
}: Pick<EmployeeRequest, 'requestData' | 'requestShiftName' | 'type'>): Subject | undefined {
  try {
    const subject = JSON.parse(requestData)
    const hasTimes = endsOf(subject, type).every(time => typeof time === 'string' && dayjs(time).isValid())
    const hasOwner = type !== ETypeRequest.createWork || (subject.employeeId && subject.departmentId)
    const { shiftName, departmentName, leaveTypeName, checkinNote, checkinTime, checkoutTime } = subject
    const texts = [shiftName, departmentName, leaveTypeName, checkinNote, checkinTime, checkoutTime]
    const hasTexts = [...texts, subject.relaxBeginTime, subject.relaxEndTime].every(
      text => typeof (text ?? '') === 'string',
    )
    // The service knows what the shift is called by now.
    const nameNow = type === ETypeRequest.createWork && requestShiftName
    return hasTimes && hasOwner && hasTexts ? { ...subject, shiftName: nameNow || shiftName } : undefined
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
