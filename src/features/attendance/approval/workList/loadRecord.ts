import { type ApiResult, dataOf, failureText } from '@/core/load/result'
import { ToastShow } from '@/core/messages/toast'
import { VelmoraHr } from '@/services/hr'
import type { TimekeepingMember } from '@/services/hr/attendance/approval'
import type { TimekeepingDetail } from '@/services/hr/attendance/timekeeping'
import type { Colleague } from '@/services/hr/employee'
import { ETypeRequest, subjectOf } from '../../requests/request'
import { type Clocked, clockedOfRecord, withFrame } from '../../shared/approvalTimes'
import { isDecided } from '../workStatus'
import { employeeOf } from './DetailFrame'

export type LoadedRecord = {
  /** As it is shown: with its frame, or as it was asked for. */
  record: TimekeepingDetail
  /** As the service gave it. */
  found: TimekeepingDetail
  clocked: Clocked
  employee?: Colleague
  isRequest: boolean
}

async function recordIn<Data>(asked: Promise<ApiResult<{ data: Data }>>) {
  const result = await asked
  try {
    return dataOf(result)
  } catch (caught) {
    ToastShow('error', failureText(caught, 'Lỗi hệ thống, vui lòng thử lại sau'))
    throw caught
  }
}

export async function loadData({ id, employeeId }: TimekeepingMember): Promise<{ data: LoadedRecord }> {
  const [found, employee] = await Promise.all([recordIn(VelmoraHr.getApprovedDetail(id)), employeeOf(employeeId)])
  const record = withFrame(found)
  return { data: { record, found, clocked: clockedOfRecord(record), employee, isRequest: false } }
}

/** What was asked for stands in the request, and what has been decided on it in the record. */
export async function loadDataRequest(entry: TimekeepingMember): Promise<{ data: LoadedRecord }> {
  const [found, request] = await Promise.all([
    recordIn(VelmoraHr.getApprovedDetail(entry.id)),
    recordIn(VelmoraHr.getApprovedDetailRequest(entry.id)),
  ])
  const asked = subjectOf({ ...request, type: ETypeRequest.createWork })
  // Its times are local and the record's are not: without them the record speaks for itself.
  if (!asked) return loadData(entry)
  const { status, checkinNote } = found
  const record = { ...found, ...asked, status, ...(isDecided(status) && { checkinNote }) }
  const employee = await employeeOf(request.requesterId)
  return { data: { record, found, clocked: clockedOfRecord(record, true), employee, isRequest: true } }
}
