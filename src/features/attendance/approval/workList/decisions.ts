import { isSameId } from '@/core/isSameId'
import { type ApiResult, dataOf, failureTexts, ServiceFailure } from '@/core/load/result'
import { ToastShow } from '@/core/messages/toast'
import { dayjs } from '@/core/time/day'
import { clockedAt, dayText, readUtc } from '@/core/time/formatTime'
import { VelmoraHr } from '@/services/hr'
import {
  EApproveStatus,
  type OverTimeApproval,
  type OverTimeMember,
  type WorkMember,
} from '@/services/hr/attendance/approval'
import { checkLocationTimeKeeping } from '@/services/hr/attendance/outsideIp'
import type { OverTimeCheckIn, Timekeeping } from '@/services/hr/attendance/timekeeping'
import type { Id } from '@/services/hr/employee'
import { boundActions } from '@/store'
import { clockedOfOverTime, sentText } from '../../shared/approvalTimes'
import type { ApprovalData } from '../useApprovalData'

/** What a detail tells the list. Only overtime has a `newDataItem`. */
export type WorkChange = { id: number; status: number; newDataItem?: OverTimeMember } & Pick<
  Timekeeping,
  'checkin' | 'checkout'
>

/** Records and overtime may share a list, and are numbered apart. */
export const keyOf = ({ id, overTimeCheckIn }: WorkMember) => `${overTimeCheckIn ? 'overTime' : 'work'}-${id}`

export const handleChangeDataList = (list: WorkMember[], { newDataItem, ...change }: WorkChange) =>
  list.map(entry =>
    entry.id === change.id && !entry.overTimeCheckIn === !newDataItem
      ? (newDataItem ?? { ...entry, ...change })
      : entry,
  )

/** The entry once the service has taken this approval or rejection. */
export const overTimeAfter = (entry: OverTimeMember, sent: OverTimeApproval): OverTimeMember => ({
  ...entry,
  overTimeCheckIn: { ...entry.overTimeCheckIn, ...sent },
  approveNote: sent.approvedNote ?? entry.approveNote,
  approvedTotal: sent.status === EApproveStatus.approve ? sent.approvedHours : null,
})

export const isOwn = (entry: WorkMember, myId: Id | undefined) => isSameId(entry.employeeId, myId)

/** Overtime names no department: the service lists only that of the manager's own people. */
export const isInCharge = (entry: WorkMember, { departments }: ApprovalData) =>
  !!entry.overTimeCheckIn || departments.some(({ id }) => isSameId(id, entry.departmentId))

/** False when the employee clocked in or out elsewhere, and gave a reason for it. */
export function statusIpOf(entry: WorkMember, listIp: ApprovalData['listIp']) {
  const { checkinTrace, checkoutTrace } = entry.overTimeCheckIn ?? entry
  const [noteIn, noteOut, departmentId] = entry.overTimeCheckIn
    ? [entry.overTimeCheckIn.checkInNote, entry.overTimeCheckIn.checkOutNote]
    : [entry.checkinNote, entry.checkoutNote, entry.departmentId]
  return !(
    (noteIn && checkLocationTimeKeeping(listIp, checkinTrace, departmentId)) ||
    (noteOut && checkLocationTimeKeeping(listIp, checkoutTrace, departmentId))
  )
}

export const stillAtWork = 'Nhân viên chưa thực hiện kết ca, bạn không thể duyệt phiếu này.'

/** Until its planned end nobody knows how long it will have been. */
export const refusalOfOverTime = ({ overTimeCheckIn, approvedTo, to }: OverTimeMember) =>
  !overTimeCheckIn.checkOut && readUtc(approvedTo ?? to).isAfter(dayjs()) ? stillAtWork : undefined

/** Overtime that is approved among many counts as its own page would propose it. */
export function convertParamsOverTimeApprove(status: number, entry: OverTimeMember, myId: Id | undefined) {
  const { overTimeCheckIn } = entry
  if (status !== EApproveStatus.approve) return { ...overTimeCheckIn, status }
  const { proposal, spanOf, minutesOf } = clockedOfOverTime(entry)
  const { start, end } = spanOf(proposal)
  return {
    ...overTimeCheckIn,
    status,
    approvedId: Number(myId),
    approvedIn: sentText(start),
    approvedOut: sentText(end),
    approvedHours: minutesOf(proposal) / 60,
  }
}

/** The check-in as it is by now. The service reads it only in the list of its days. */
export async function overTimeNow({ id, employeeId, from, to, overTimeCheckIn }: OverTimeMember) {
  const days = { fromDate: dayText(from, 'YYYY-MM-DD'), toDate: dayText(to, 'YYYY-MM-DD') }
  const found = dataOf(await VelmoraHr.getListFramesWorks({ employeeIds: employeeId, ...days })).data
  const entries = found?.flatMap(({ employeeSignOverTimes }) => employeeSignOverTimes ?? [])
  return { data: entries?.find(entry => isSameId(entry.id, id))?.overTimeCheckIn ?? overTimeCheckIn }
}

/* What a manager sees of work before deciding on it. Its times are UTC, with a zone or without. */
export const seenOfWork = ({ status, checkin, checkout }: Pick<Timekeeping, 'status' | 'checkin' | 'checkout'>) => [
  status,
  ...[checkin, checkout].map(clockedAt),
]
/** Not the approved times: after a decision they stand as they were sent, which the service may write otherwise. */
export const seenOfOverTime = ({ status, checkIn, checkOut }: OverTimeCheckIn) =>
  seenOfWork({ status, checkin: checkIn, checkout: checkOut })

/** Milliseconds for the reason of a refusal, by which something has to be corrected. */
export const timeToRead = 5000

/** Only an answer with `data` says that a decision was recorded. */
export async function recorded(asked: Promise<ApiResult<{ data: unknown }>>) {
  if (!dataOf(await asked)) throw new ServiceFailure(failureTexts.usual)
  return true
}

/** The entry as it is by now: a colleague may have decided on it, or an answer got lost. */
export async function changeNow(entry: WorkMember): Promise<WorkChange> {
  const { id } = entry
  if (!entry.overTimeCheckIn) {
    const { status, checkin, checkout } = dataOf(await VelmoraHr.getApprovedDetail(id))
    return { id, status, checkin, checkout }
  }
  const { data: overTimeCheckIn } = await overTimeNow(entry)
  return { id, status: overTimeCheckIn.status, newDataItem: overTimeAfter(entry, overTimeCheckIn) }
}

/** Tells the shift's list and the list of days. */
export function tellLists(change: WorkChange) {
  boundActions.approvedWork.getUploadWorkListStatus(true)
  boundActions.approvedWork.changeDataWorkList(change)
}

/** Tells the manager too. */
export function reloadDataWorkList(change: WorkChange, fullName = '') {
  const isRejected = change.status === EApproveStatus.reject
  ToastShow('success', isRejected ? `Đã từ chối công của ${fullName}.` : `Đã duyệt công cho ${fullName}.`)
  tellLists(change)
}
