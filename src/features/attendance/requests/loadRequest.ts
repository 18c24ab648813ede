/*
 * Gathers what is needed to show one request: the request, its parsed subject, the leave or record
 * it is about, and the times asked for. checkTypeData fetches the request and what the key points
 * at side by side, then lets the request itself decide whether that second part may be used.
 * employeeOf is a separate step that takes a loaded request.
 */
import { isSameId } from '@/core/isSameId'
import { dataIfAny, dataOf, ServiceFailure } from '@/core/load/result'
import { VelmoraHr } from '@/services/hr'
import { EEmployeeTimekeeping, type TimekeepingDetail } from '@/services/hr/attendance/timekeeping'
import { type EmployeeRequest, ERequestStatus } from '@/services/hr/employeeRequest'
import type { Leave } from '@/services/hr/leave/leave'
import { type Clocked, clockedOfRecord, withFrame } from '../shared/approvalTimes'
import type { RequestKey } from './feature'
import { ETypeRequest, isAboutLeave, isAboutWork, type Subject, subjectOf } from './request'

export type LoadedRequest = {
  request: EmployeeRequest
  subject?: Subject
  employee?: Partial<NonNullable<EmployeeRequest['requester']>> | null
  leave?: Leave
  record?: TimekeepingDetail
  /** The times that are asked for, within their shift. */
  clocked?: Clocked
}

async function requestOf({ id, dataId, type }: RequestKey) {
  if (id) return dataOf(await VelmoraHr.getRequestById(id))
  // Without an id only waiting requests are searched, so one that is already decided isn't found
  // by its dataId.
  const waiting = dataOf(
    await VelmoraHr.getListEmployeeRequest({ type: type ?? undefined, status: ERequestStatus.CREATE }),
  )
  // Only dataId is compared here; the type is left to the service's filter above.
  const request = waiting.find(one => isSameId(one.dataId, dataId))
  if (!request) throw new ServiceFailure('Không tìm thấy phiếu yêu cầu đang chờ duyệt')
  return request
}

async function recordOf({ type, dataId }: RequestKey): Promise<Pick<LoadedRequest, 'leave' | 'record'>> {
  if (!dataId) return {}
  if (isAboutLeave(type)) return { leave: dataOf(await VelmoraHr.getDetailLeaveRequest(dataId)) }
  // A request to create work ends here with nothing, as it has no record to approve; its subject
  // carries the times.
  if (type !== ETypeRequest.approveWork) return {}
  return { record: withFrame(dataOf(await VelmoraHr.getApprovedDetail(dataId))) }
}

/** The employee with their present position, which a request about work is shown without until it is there. */
export async function employeeOf({ requester, requesterId, type }: EmployeeRequest) {
  // A leave brings its department and job title along, so no colleague is looked up for it.
  const found = isAboutLeave(type) ? undefined : await dataIfAny(VelmoraHr.getColleagueByEmployeeId(requesterId))
  // The main position is spread last and so wins over the requester's stored one, which remains
  // when there is no main position.
  const { departmentName, jobtitleName } = { ...requester, ...found?.mainPosition }
  return found && { ...found, departmentName, jobtitleName }
}

/** The request, and the leave or the timekeeping record that it is about. */
export async function checkTypeData(key: RequestKey): Promise<{ data: LoadedRequest }> {
  const [request, guessed] = await Promise.all([requestOf(key), recordOf(key)])
  // A link is written by anybody: what is shown must be what the request is about.
  const isAsGuessed = key.dataId === request.dataId && key.type === request.type
  // A key without a type has guessed nothing, and its null differs from the request's type, so the
  // leave or record is loaded here by the request's own values.
  const { leave, record } = isAsGuessed ? guessed : await recordOf(request)
  const subject = subjectOf(request)
  const employee = leave
    ? { ...leave.employee, departmentName: leave.employeeDepartmentName, jobtitleName: leave.employeeJobTitleName }
    : request.requester
  const times = subject && {
    checkin: subject.checkin,
    checkout: subject.checkout,
    status: EEmployeeTimekeeping.CHECKOUT,
  }
  // Times are spread last, so the asked ones replace those of the record. Work still to be created
  // has no record, and its subject serves as the base.
  const clocked =
    times && isAboutWork(request.type) ? clockedOfRecord({ ...(record ?? subject), ...times }, true) : undefined
  return { data: { request, subject, employee, leave, record, clocked } }
}
