import { type EmployeeRequest, employeeRequestOperations } from '../../src/services/hr/employeeRequest.ts'
import { collection } from '../collection.ts'
import { people } from '../company.ts'
import { answer, Refusal } from '../service.ts'
import { dateAgo } from '../time.ts'
import { rolesOf } from './permission.ts'

const notes = ['Quên chấm công lúc vào ca', 'Máy chấm công hết pin', 'Đi họp ở văn phòng cả buổi sáng']

const employeeRequests = collection<EmployeeRequest>(() =>
  notes.map((requestNote, i) => {
    const { id, mainPosition } = people.all()[i * 8]!
    const day = dateAgo(i + 1)
    const work = { checkin: `${day} 08:00`, checkout: `${day} 17:00`, employeeId: id, shiftId: 0 }
    return {
      id: 700 + i,
      type: 1,
      status: 1,
      requesterId: id,
      dataId: null,
      requestNote,
      requestApproveDate: day,
      requestData: JSON.stringify({ ...work, departmentId: mainPosition?.departmentId }),
      requestDepartmentId: mainPosition?.departmentId,
      requestShiftId: 0,
    }
  }),
)

const keys = ['type', 'status', 'requestApproveDate', 'requesterId', 'requestDepartmentId', 'requestShiftId'] as const
answer(employeeRequestOperations.getListEmployeeRequest)(filter => ({
  data: employeeRequests
    .all()
    .filter(request => keys.every(key => !filter[key] || filter[key] === String(request[key]))),
}))

answer(employeeRequestOperations.getCountRequest)((_, me) => {
  if (!rolesOf(me).some(role => ['manager', 'admin', 'hr_api.admin'].includes(role))) {
    throw new Refusal('Bạn không duyệt phiếu của nhân viên nào')
  }
  return { data: { requestCount: employeeRequests.all().filter(({ status }) => status === 1).length, leaveCount: 4 } }
})
