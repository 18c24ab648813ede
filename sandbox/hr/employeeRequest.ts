/*
 * Carries an employee's request from being raised to being decided. raise checks it, files it and
 * notifies those who may decide, getListRequest shows it to them, and putEmployeeRequest or
 * postApproveRequestTypeTime settles it. A request to create work also adds a work that waits in
 * the shared works, so rejecting the request has to settle that work too. isMineToDecide is the
 * rule behind the lists, the count, the notices and the decision.
 */
import { searchASCII } from '../../src/core/text/foldText.ts'
import { EEmployeeTimekeeping, type RequestedWork } from '../../src/services/hr/attendance/timekeeping.ts'
import {
  type EmployeeRequest,
  ERequestStatus,
  ERequestType,
  employeeRequestOperations,
  type SentEmployeeRequest,
} from '../../src/services/hr/employeeRequest.ts'
import { isAmong, newId, pageOf } from '../collection.ts'
import { departments, isWithin, type Person, people } from '../company.ts'
import { notify } from '../ic/notification.ts'
import { answer, Refusal } from '../service.ts'
import { dateAgo, now } from '../time.ts'
import { checkDecision, decideWork, spanAsked, workFor } from './attendance/approval.ts'
import { refuseSecond } from './attendance/checkIn.ts'
import { employeeRequests, workOfRequest, works } from './attendance/records.ts'
import { departmentOf, shiftBy } from './attendance/shifts.ts'
import { approvedBy, approves, employeeBy, isWaiting } from './attendance/work.ts'
import './employeeRequestSeeds.ts'
import { checkLeaveRequest } from './leave/leave.ts'
import { decides, leaves } from './leave/records.ts'
import { refuseLocked } from './salaryPeriod.ts'

/**
 * Filter values are compared as text, so type "0" still filters, being a text that isn't empty. A
 * key left out or empty narrows nothing.
 */
const keys = ['type', 'status', 'requestApproveDate', 'requesterId', 'requestDepartmentId', 'requestShiftId'] as const
answer(employeeRequestOperations.getListEmployeeRequest)(filter => ({
  data: employeeRequests
    .all()
    .filter(request => keys.every(key => !filter[key] || filter[key] === String(request[key]))),
}))

const isOpen = ({ status }: EmployeeRequest) => status === ERequestStatus.CREATE
/**
 * Nobody decides their own request, even one who approves the department it was sent to.
 */
const isMineToDecide = (me: Person, request: EmployeeRequest) =>
  request.requesterId !== me.id && approves(me, request.requestDepartmentId)

answer(employeeRequestOperations.getCountRequest)((_, me) => {
  if (!approvedBy(me).length) throw new Refusal('Bạn không duyệt phiếu của nhân viên nào')
  return {
    data: {
      requestCount: employeeRequests.all().filter(one => isOpen(one) && isMineToDecide(me, one)).length,
      leaveCount: leaves.all().filter(one => one.status === 1 && decides(me, one)).length,
    },
  }
})

/**
 * Read by request type, so the order must follow the values of ERequestType: type 0 reads 'hủy
 * phép'. In raise, a type past the end gets a general wording instead.
 */
const deeds = ['hủy phép', 'tạo công', 'duyệt phép', 'duyệt công']

function raise(sent: SentEmployeeRequest, me: Person) {
  if (sent.requesterId !== me.id) throw new Refusal('Bạn chỉ có thể gửi yêu cầu cho chính mình')
  const { type, dataId, requestNote, requestApproveDate } = sent
  // Senders spell these fields with a capital or a small first letter, and the capital one wins
  // when both are there. With neither, the shift is 0 and the department is the sender's own.
  const requestShiftId = sent.RequestShiftId ?? sent.requestShiftId ?? 0
  const request: EmployeeRequest = {
    id: newId(),
    type,
    status: ERequestStatus.CREATE,
    requesterId: me.id,
    dataId,
    requestNote,
    requestApproveDate,
    requestData: sent.RequestData ?? sent.requestData ?? '',
    requestDepartmentId: sent.RequestDepartmentId ?? sent.requestDepartmentId ?? departmentOf(me).id,
    requestShiftId,
    requestShiftName: shiftBy(requestShiftId)?.name,
    createdAt: now(),
  }
  // The checks throw, and they all run before anything is stored, so a refused request leaves
  // neither a request nor a work behind.
  if (type === ERequestType.REJECT_LEAVE || type === ERequestType.APPROVE_LEAVE) checkLeaveRequest(me, type, dataId)
  if (type === ERequestType.CREATE_TIMEKEEPING) {
    const asked: RequestedWork = JSON.parse(request.requestData)
    const span = spanAsked(asked.checkin, asked.checkout)
    // Compared as text with today's date. Today itself is allowed.
    if (requestApproveDate > dateAgo(0)) throw new Refusal('Không thể tạo công cho ngày chưa đến')
    refuseLocked(me, requestApproveDate)
    // The work is built first because the check for a second one needs its shift, but it joins the
    // works only after that check has passed.
    const work = workOfRequest(request)
    const message = 'Bạn đã có công hoặc yêu cầu tạo công trong thời gian này'
    refuseSecond(me, work.shift.id, requestApproveDate, span, message)
    works.add(work)
  }
  // Since isMineToDecide leaves out the requester, a manager who raises a request isn't notified
  // of it.
  const managers = people.all().filter(person => isMineToDecide(person, request))
  notify(
    me,
    managers.map(({ zeniId }) => zeniId),
    `${me.fullName} ${deeds[type] ? `xin ${deeds[type]}` : 'gửi một yêu cầu'}`,
    `hr/supervisor/employeerequest?employeeRequestId=${request.id}&dataId=${dataId ?? ''}&type=${type}`,
    3,
  )
  employeeRequests.add(request)
  return { data: true }
}
// Both operations share raise, so the type that was sent, not the operation called, picks the
// checks.
answer(employeeRequestOperations.suggestRemoveLeave)(raise)
answer(employeeRequestOperations.postLeaveRequest)(raise)

function shown(request: EmployeeRequest): EmployeeRequest {
  const { zeniId, fullName, userId, mainPosition } = employeeBy(request.requesterId)!
  const departmentName = departments.find(mainPosition?.departmentId)?.name
  const requester = { zeniId, fullName, userId, jobtitleName: mainPosition?.jobtitleName, departmentName }
  return { ...request, requester, commentToken: `employeeRequest-${request.id}` }
}

/** Those that wait come first, and the latest first among their like. */
answer(employeeRequestOperations.getListRequest)(({ page, page_size, query, type, departmentId, jobtitleId }, me) => {
  // Deleted requests stay hidden. In the sort, an open request against a settled one gives 1 or -1
  // and decides at once; two alike give 0, and the later createdAt goes first. filter has already
  // made a new array, so sorting doesn't disturb the collection.
  const found = employeeRequests
    .all()
    .filter(one => one.status !== ERequestStatus.DELETE && isMineToDecide(me, one) && isAmong(type, one.type))
    .filter(one => !departmentId || isWithin(one.requestDepartmentId, departmentId))
    .filter(one => {
      const { fullName, userId, mainPosition } = employeeBy(one.requesterId)!
      return isAmong(jobtitleId, mainPosition?.jobtitleId) && searchASCII(`${fullName} ${userId}`, query)
    })
    .sort((a, b) => Number(isOpen(b)) - Number(isOpen(a)) || (b.createdAt ?? '').localeCompare(a.createdAt ?? ''))
  return pageOf(found.map(shown), { page, page_size })
})

/**
 * Finds a request and applies the caller's rule to it, with separate refusals for one that doesn't
 * exist and one that isn't theirs.
 */
function requestFor(id: unknown, may: (request: EmployeeRequest) => boolean) {
  const request = employeeRequests.find(id)
  if (!request) throw new Refusal('Không tìm thấy phiếu yêu cầu')
  if (!may(request)) throw new Refusal('Bạn không có quyền với phiếu yêu cầu này')
  return request
}

answer(employeeRequestOperations.getRequestById)(({ id }, me) => ({
  data: shown(requestFor(id, request => request.requesterId === me.id || isMineToDecide(me, request))),
}))

answer(employeeRequestOperations.putEmployeeRequest)(({ Id, Status, ApproverNote }, me) => {
  const request = requestFor(Id, one => isMineToDecide(me, one))
  const isRejected = Status === ERequestStatus.REJECT
  if (!isRejected && Status !== ERequestStatus.APPROVED) throw new Refusal('Trạng thái duyệt không hợp lệ')
  // Sending the same decision again succeeds without doing anything, so a repeated tap neither
  // notifies twice nor overwrites the note. A different decision on a settled request is refused
  // next.
  if (request.status === Status) return { data: true }
  if (!isOpen(request)) throw new Refusal('Phiếu yêu cầu đã được xử lý')
  const work = works.all().find(({ requestId }) => requestId === request.id)
  // A work still waiting on this request is settled by decideWork, with no span because no hours
  // are granted. Any other rejection just notifies the requester, with a link to the leave or to
  // the timesheet.
  if (isRejected && work && isWaiting(work)) decideWork(me, work, undefined, true)
  else if (isRejected) {
    const link =
      request.type === ERequestType.REJECT_LEAVE || request.type === ERequestType.APPROVE_LEAVE
        ? `hr/me/leaves/DetailOfMyLeave/${request.dataId}`
        : 'hr/me/timesheet'
    const content = `${me.fullName} đã từ chối yêu cầu ${deeds[request.type]} của bạn`
    notify(me, [employeeBy(request.requesterId)!.zeniId], content, link, 3)
  }
  // On approval, this handler changes nothing but the request itself.
  Object.assign(request, { status: Status, approverNote: ApproverNote })
  return { data: true }
})

answer(employeeRequestOperations.postApproveRequestTypeTime)((sent, me) => {
  const work = workFor(me, sent.timekeepingId)
  checkDecision(me, work.employeeId, work.departmentId, sent.Status)
  const span = spanAsked(sent.ApproveStart, sent.ApproveEnd)
  // The permission and the span are settled before the work is written to. An empty note is stored
  // as null, and a checkinNote that wasn't sent keeps the old one, while a sent null or ''
  // replaces it.
  Object.assign(work, {
    approverNote: sent.Note || null,
    checkinNote: sent.checkinNote === undefined ? work.checkinNote : sent.checkinNote,
    isLate: !!sent.ApproveIsLate,
    isEarly: !!sent.ApproveIsEarly,
  })
  // The span goes along only with an approval; any other decision passes undefined, as the
  // rejection above does.
  decideWork(me, work, sent.Status === EEmployeeTimekeeping.APPROVED ? span : undefined)
  return { data: true }
})
