import type { RequestedWork } from '../../src/services/hr/attendance/timekeeping.ts'
import { type EmployeeRequest, employeeRequestOperations } from '../../src/services/hr/employeeRequest.ts'
import { newId } from '../collection.ts'
import { people } from '../company.ts'
import { notify } from '../ic/notification.ts'
import { answer, Refusal } from '../service.ts'
import { dateAgo, now } from '../time.ts'
import { spanAsked } from './attendance/approval.ts'
import { refuseSecond } from './attendance/checkIn.ts'
import { employeeRequests, workOfRequest, works } from './attendance/records.ts'
import { departmentOf, shiftBy } from './attendance/shifts.ts'
import { approvedBy, approves, employeeBy } from './attendance/work.ts'
import { checkLeaveRequest } from './leave/leave.ts'
import { decides, leaves } from './leave/records.ts'

const keys = ['type', 'status', 'requestApproveDate', 'requesterId', 'requestDepartmentId', 'requestShiftId'] as const
answer(employeeRequestOperations.getListEmployeeRequest)(filter => ({
  data: employeeRequests
    .all()
    .filter(request => keys.every(key => !filter[key] || filter[key] === String(request[key]))),
}))

answer(employeeRequestOperations.getCountRequest)((_, me) => {
  if (!approvedBy(me).length) throw new Refusal('Bạn không duyệt phiếu của nhân viên nào')
  const waits = (status: number, employeeId: number, departmentId = departmentOf(employeeBy(employeeId)!).id) =>
    status === 1 && employeeId !== me.id && approves(me, departmentId)
  return {
    data: {
      requestCount: employeeRequests.all().filter(one => waits(one.status, one.requesterId, one.requestDepartmentId))
        .length,
      leaveCount: leaves.all().filter(one => one.status === 1 && decides(me, one)).length,
    },
  }
})

answer(employeeRequestOperations.suggestRemoveLeave)((sent, me) => {
  if (sent.requesterId !== me.id) throw new Refusal('Bạn chỉ có thể gửi yêu cầu cho chính mình')
  const { type, dataId, requestNote, requestApproveDate, requestData = '' } = sent
  const request: EmployeeRequest = {
    id: newId(),
    type,
    status: 1,
    requesterId: me.id,
    dataId,
    requestNote,
    requestApproveDate,
    requestData,
    requestDepartmentId: sent.RequestDepartmentId ?? departmentOf(me).id,
    requestShiftId: sent.RequestShiftId,
    requestShiftName: shiftBy(sent.RequestShiftId)?.name,
    createdAt: now(),
  }
  if (type === 0 || type === 2) checkLeaveRequest(me, type, dataId)
  if (type === 1) {
    const asked: RequestedWork = JSON.parse(requestData)
    spanAsked(asked.checkin, asked.checkout)
    if (requestApproveDate > dateAgo(0)) throw new Refusal('Không thể tạo công cho ngày chưa đến')
    refuseSecond(me, sent.RequestShiftId, requestApproveDate, 'Bạn đã có công hoặc yêu cầu tạo công cho ca này')
    works.add(workOfRequest(request))
  }
  const managers = people.all().filter(person => person.id !== me.id && approves(person, request.requestDepartmentId))
  notify(
    me,
    managers.map(({ zeniId }) => zeniId),
    `${me.fullName} ${type === 1 ? 'xin tạo công' : 'gửi một yêu cầu'}`,
    `hr/supervisor/employeerequest?employeeRequestId=${request.id}&type=${type}`,
    3,
  )
  employeeRequests.add(request)
  return { data: true }
})
