import { isSameId } from '@/core/isSameId'
import { type ApiResult, dataIfAny, dataOf, failureText, failureTexts, ServiceFailure } from '@/core/load/result'
import { stillAs } from '@/core/load/stillAs'
import { keyStore } from '@/core/storage'
import { dayjs } from '@/core/time/day'
import { clockedAt } from '@/core/time/formatTime'
import { ownRecord } from '@/services/cache'
import { VelmoraHr } from '@/services/hr'
import { EApproveStatus, type NewWork, newWorkOf } from '@/services/hr/attendance/approval'
import type { TimekeepingDetail } from '@/services/hr/attendance/timekeeping'
import type { Id } from '@/services/hr/employee'
import { type EmployeeRequest, ERequestStatus, type TimeApproval } from '@/services/hr/employeeRequest'
import type { Leave } from '@/services/hr/leave/leave'
import { ELeaveStatus } from '@/services/hr/leave/leaveStatus'
import { shownTime } from '@/services/hr/leave/shownTimes'
import { checkLockSalary } from '@/services/hr/salaryLock'
import { isDecided } from '../approval/workStatus'
import { ETypeRequest, isAboutLeave, requestTimes, type Subject, statusOf, subjectOf, unreadable } from './request'

export const systemFailure = 'Lỗi hệ thống. Vui lòng thử lại sau.'

type SaidOfLeave = Pick<Subject, 'from' | 'to' | 'leaveTypeName'>

/** What the manager has set in the detail. From the list, a request is approved as it was made. */
export type Changes = {
  newWork?: Partial<NewWork>
  times?: Partial<TimeApproval>
  /** As the page of the request shows them, both. */
  record?: TimekeepingDetail
  leave?: SaidOfLeave
  approverNote?: string
  /** Said in place of the service's words when it doesn't change the leave. */
  leaveFailure?: string
}

export type FailedRequest = EmployeeRequest & { message: string }

function check(result: ApiResult<object>, instead?: string) {
  const { error, message } = result || { error: true, message: '' }
  if (error) throw new ServiceFailure(instead || message || 'Lỗi hệ thống.')
}

/** A company without these settings locks nothing; settings that don't come allow nothing. */
async function refuseLocked({ from, to }: Pick<Subject, 'from' | 'to'>) {
  const { beginSalaryPeriod, lockSalaryDay, lockSalaryDataTime } = dataOf(await VelmoraHr.getSalarySettings())
  if (!beginSalaryPeriod || !lockSalaryDay || !lockSalaryDataTime) return
  const [fromDate, toDate] = [shownTime(from), shownTime(to)]
  if (!checkLockSalary({ beginSalaryPeriod, lockSalaryDay, lockSalaryDataTime, fromDate, toDate })) {
    throw new ServiceFailure('Dữ liệu lương đã bị khóa. Bạn không thể xử lý phiếu này.')
  }
}

/** An answer that got lost has created it, or a colleague by hand: that leaves only the request to close. */
async function isCreated({ EmployeeId, ApproveIn, ApproveOut }: NewWork) {
  // Work after midnight may stand under the day on which its shift began.
  const fromDate = dayjs(ApproveIn).subtract(1, 'day').format('YYYY-MM-DD')
  const toDate = ApproveOut.slice(0, 10)
  const found = await dataIfAny(VelmoraHr.getListFramesWorks({ employeeIds: EmployeeId, fromDate, toDate }))
  return found?.data
    ?.flatMap(({ timekeepingApproves }) => timekeepingApproves ?? [])
    .some(
      ({ status, approveIn, approveOut }) =>
        status === EApproveStatus.approve &&
        dayjs(approveIn).isSame(ApproveIn, 'minute') &&
        dayjs(approveOut).isSame(ApproveOut, 'minute'),
    )
}

const differs = (known: Id | null | undefined, said: Id | null | undefined) => !!known && !isSameId(known, said)
const otherwise = 'Yêu cầu này ghi khác với phiếu gốc. Vui lòng mở yêu cầu để xem lại.'

/*
 * The requester's device wrote what the list shows of a request. The service knows what it is about: nobody approves
 * something else than they have read.
 */
function refuseOtherLeave(said: SaidOfLeave, leave: Leave, type: number, message: string) {
  const isOtherType = said.leaveTypeName && said.leaveTypeName !== leave.leaveTypeName
  if (isOtherType || requestTimes(said, type) !== requestTimes(leave, type)) throw new ServiceFailure(message)
}

function refuseOtherWork({ requestDepartmentId, requestShiftId }: EmployeeRequest, said: Subject) {
  if (differs(requestDepartmentId, said.departmentId) || differs(requestShiftId, said.shiftId)) {
    throw new ServiceFailure('Yêu cầu này ghi ca làm việc hoặc đơn vị khác với công sẽ được tạo.')
  }
}

const decidedIn = ({ status, approveIn, approveOut }: TimekeepingDetail) => [status, approveIn, approveOut].join()

/** The list says nothing of the record itself: what a colleague has decided on it since is looked at first. */
function refuseOtherRecord(
  { requesterId, createdAt }: EmployeeRequest,
  { shiftName }: Subject,
  record: TimekeepingDetail,
  read?: TimekeepingDetail,
) {
  if (read && decidedIn(read) !== decidedIn(record)) throw new ServiceFailure(failureTexts.quicker)
  const isDecidedSince = isDecided(record.status) && dayjs(clockedAt(createdAt)).isBefore(record.approvedDate ?? 0)
  const isMisnamed = shiftName && differs(record.shiftName, shiftName)
  if (differs(record.employeeId, requesterId) || (!read && (isMisnamed || isDecidedSince))) {
    throw new ServiceFailure(otherwise)
  }
}

/** Does what the request asks for. */
async function bringAbout(request: EmployeeRequest, changes: Changes) {
  const { type, dataId, requesterId } = request
  const subject = subjectOf(request)
  if (!subject) throw new ServiceFailure(unreadable)
  if (type === ETypeRequest.createWork) {
    if (requesterId && !isSameId(requesterId, subject.employeeId)) {
      throw new ServiceFailure('Yêu cầu này tạo công cho một nhân viên khác với người gửi.')
    }
    refuseOtherWork(request, subject)
    const work = { ...newWorkOf(subject), ...changes.newWork }
    const result = await VelmoraHr.postCreateWorks(work)
    try {
      return check(result)
    } catch (refusal) {
      if (await isCreated(work)) return
      throw refusal
    }
  }
  if (!dataId) throw new ServiceFailure(systemFailure)
  if (isAboutLeave(type)) {
    const { leave = subject, approverNote = '', leaveFailure } = changes
    const isToApprove = type === ETypeRequest.approveLeave
    // Decided on the leave's own page, it leaves only the request to close.
    const now = dataOf(await VelmoraHr.getDetailLeaveRequest(dataId))
    if (now.status === (isToApprove ? ELeaveStatus.APPROVED : ELeaveStatus.DENIED)) return
    refuseOtherLeave(leave, now, type, changes.leave ? failureTexts.quicker : otherwise)
    await refuseLocked(now)
    const asked = isToApprove
      ? VelmoraHr.putLeavesApprove(dataId, { Follower: [], LeaveTypeId: 2, approverNote })
      : VelmoraHr.getLeavesReject(dataId, approverNote)
    return check(await asked, leaveFailure)
  }
  refuseOtherRecord(request, subject, dataOf(await VelmoraHr.getApprovedDetail(dataId)), changes.record)
  const { checkin: ApproveStart, checkout: ApproveEnd } = subject
  const asAsked = { ApproveEnd, ApproveOTs: [], ApproveStart, Note: '', Status: EApproveStatus.approve }
  check(await VelmoraHr.postApproveRequestTypeTime({ ...asAsked, ...changes.times }, dataId))
}

const handlePutRequest = async (Id: number, Status: number, ApproverNote: string) =>
  check(await VelmoraHr.putEmployeeRequest({ ApproverNote, Id, RequestData: null, Status }))

/** Nobody brings about what a colleague has refused meanwhile, or what they haven't read. */
const unchanged = (request: EmployeeRequest) =>
  stillAs(request, VelmoraHr.getRequestById(request.id), one => [
    ...[statusOf(one), one.type, one.requesterId, one.requestData, one.requestNote || ''],
  ])

/** Requests whose work is created, or whose leave is changed, while their status is still to be set. */
async function halfApproved() {
  const { kept, keep } = await ownRecord<{ ids: number[] }>(keyStore.halfApprovedRequests)
  const ids = new Set(kept?.ids)
  return { ids, save: () => keep({ ids: [...ids] }) }
}

/** First what each asks for, all at once, then their statuses. Gives those that failed. Nothing is done twice. */
export async function approveAll(requests: EmployeeRequest[], changes: Changes = {}) {
  const { ids, save } = await halfApproved()
  const failed: FailedRequest[] = []
  async function forEach(some: EmployeeRequest[], step: (request: EmployeeRequest) => Promise<void>) {
    await Promise.all(some.map(one => step(one).catch(caught => failed.push({ ...one, message: failureText(caught) }))))
    await save()
  }
  await forEach(
    requests.filter(({ id }) => !ids.has(id)),
    async request => {
      await unchanged(request)
      await bringAbout(request, changes)
      ids.add(request.id)
    },
  )
  await forEach(
    requests.filter(({ id }) => ids.has(id)),
    ({ id }) =>
      handlePutRequest(id, ERequestStatus.APPROVED, 'APPROVED EMPLOYEEREQUEST').then(() => void ids.delete(id)),
  )
  return failed
}

/** `wasDone`: an earlier attempt had brought it about already, and these `changes` come too late. */
export async function approveRequest(request: EmployeeRequest, changes?: Changes) {
  const wasDone = (await halfApproved()).ids.has(request.id)
  const [failed] = await approveAll([request], changes)
  if (failed) throw new ServiceFailure(failed.message)
  return { wasDone }
}

export async function rejectRequest(request: EmployeeRequest) {
  const { id } = request
  if ((await halfApproved()).ids.has(id)) {
    throw new ServiceFailure('Yêu cầu này đã được thực hiện. Vui lòng bấm Duyệt để hoàn tất.')
  }
  await unchanged(request)
  await handlePutRequest(id, ERequestStatus.REJECT, 'TỪ CHỐI PHIẾU YÊU CẦU')
  return true
}
