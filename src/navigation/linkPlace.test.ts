import '@/features/all'
import { actions, store } from '@/store'
import { placeOfLink } from './linkPlace'

/** An address without a service before its first "/" is one of the main host. */
const place = (address: string, module?: number) => {
  const [service, ...path] = address.split('/')
  const host = `${service && `${service}.`}localhost:4000`
  const { route, params } = placeOfLink(`http://${host}/${path.join('/')}`, module) ?? {}
  return params ? [route, params] : [route]
}

test.each([
  // The host decides before the path, and both before the module of the notice.
  ['hr/supervisor/overtime/detail/7', 15, 'ApprovedSignOT', { data: { id: '7' } }],
  ['bpm/forms/detail/SA-12', 4, 'FormDetailScreen', { id: 'SA-12' }],
  ['bpm/forms/detail/50%', 30, 'FormListScreen', { keyApp: 'kwf_handled_list' }],
  ['eform/forms/approval/detail/12', 30, 'EformDetail', { row: { id: '12' } }],
  ['tasks/deploy/doing/detail/5', 19, 'Detail_Deploy_New', { dataId: '5' }],
  ['ic/', 13, 'Booking', {}],
  ['ic/bookings?resourceId=102&date=2031-03-05', 13, 'Booking', { resourceId: '102', date: '2031-03-05' }],
  ['ic/', undefined, undefined],
  ['bms/budgets/1', 7, undefined],

  ['/hr/supervisor/approveleave/7', undefined, 'ApprovedLeaveDetail', { item: { id: '7' } }],
  ['/bpm/forms/detail/SA-12', undefined, 'FormDetailScreen', { id: 'SA-12' }],
  ['hr/supervisor/approveleave/7', 3, 'ApprovedLeaveDetail', { item: { id: '7' } }],
  ['hr/me/leaves/DetailOfMyLeave/7', 3, 'ApprovedLeaveDetail', { item: { id: '7' }, disableHandle: true }],
  ['hr/me/leaves/update/7', 3, 'ApprovedLeaveDetail', { item: { id: '7' }, disableHandle: true }],
  [
    'hr/supervisor/employeerequest?employeeRequestId=4&type=0',
    3,
    'EmployeeRequest',
    { data: { id: 4, dataId: null, type: 0, requestNote: '' } },
  ],
  ['hr/supervisor/employeerequest?page=1&query=', 3, 'EmployeeRequest'],
  ['hr/me/signovertime/detail/7', 3, 'EmployeeSignOT', { data: { id: '7' } }],
  ['hr/me/checkin', 3, 'CheckInV2'],
  ['hr/me/somethingelse', 3, undefined],
  ['hr/shift/register/9', undefined, 'rpzkShiftRegister', { shiftTicketId: '9' }],
  ['hr/rpzk/change/9', undefined, 'rpzkShiftRequest', { from_notification: true, shiftTicketId: '9' }],
  ['hr/rpzk', undefined, 'personalWorkSchedule'],
  ['hr/signature/doc/9', undefined, 'DetailSignatureStack', { id: '9' }],

  ['ic/forum/3/detail', undefined, 'DetailDiscuss', { dataItem: { id: '3' } }],
  ['ic/groups/3', undefined, 'DetailGroups', { data: { id: '3' } }],
  ['ic/group', undefined, 'Discuss', { type: 'GroupTab' }],
  ['ic/announcements/all/detail/3', undefined, 'DetailNotification', { data: { id: '3' } }],
  ['ic/internal_mail/sent/detail/3', undefined, 'DetailMail', { row: { id: '3' }, isNameActive: 'sent?' }],

  ['tasks/maintenance/doing/list', undefined, 'MaintenManager'],
  ['tasks/maintenance/create/detail/3', undefined, 'DetailTicketMainten', { dataTicket: { id: '3' } }],
  ['tasks/scm/doing/detail/3', undefined, 'ProcessTicketSCM', { dataTicket: { id: '3' } }],
  ['tasks/task/me?tab=4', undefined, 'TaskFollowed'],
  ['tasks/tasks_v2/task/3', undefined, 'TaskDetailScreen', { task_id: '3' }],
  ['tasks/servicepoint/violate/detail/3', undefined, 'DetailIssue', { id: '3' }],
  ['tasks/rmticket/detail/3?tab=1', undefined, 'RMTicketDetail', { ticketId: '3', tabIndex: 'two' }],
  [
    'tasks/deploy/doing/detail/5/8/9?departmentId=211',
    undefined,
    'DetailWork_Deploy',
    { isFormNotify: true, dataId: '5', taskId: '8', taskIdSub: '9', departmentId: '211' },
  ],
])('%s of module %s opens %s', (address, module, ...expected) => {
  expect(place(address, module)).toEqual(expected)
})

test.each([
  [1000376681, '', 'DetailTicketExternal_PXD'],
  [200000008951, '', 'DetailTicketExternalKorvo'],
  [1, '', 'DetailTicketExternal'],
  [1000376681, '?handleableDepartments=4', 'DetailTicketDepart_PXD'],
  [200000008951, '?handleableDepartments=4', 'DetailTicketDepart'],
])("a customer's ticket in organisation %s%s opens %s", (orgId, query, route) => {
  store.dispatch(actions.getColleague({ id: 1, zeniId: 1, userId: '1', fullName: 'An', orgId }))
  expect(place(`tasks/tfexticket/ticket/3${query}`)[0]).toBe(route)
})
