/*
 * Answers lookups about the units behind ticket types 6, 7 and 8 with data taken from the settings
 * of each type. Importing the module is enough to register the answers, and the settings are read
 * at each request.
 */
import { ticketUnitOperations as operations } from '../../../src/services/tasks/campaign/ticketUnit.ts'
import { managedBy } from '../../hr/departmentStaff.ts'
import { answer } from '../../service.ts'
import { settingOf, unitOf } from '../ticketSetting.ts'

answer(operations.getTicketStatus)(({ type }) => ({ data: settingOf(Number(type)).statuses }))

// A request names only its unitId, so the type is bound to the operation here. The SCM operation,
// for instance, compares unitId with the id of unitOf(7), and a different id gives an empty list,
// not a refusal.
for (const [operation, type] of [
  [operations.getManagersOfMTUnit, 6],
  [operations.getManagersOfSCMUnit, 7],
  [operations.getManagersOfIOTUnit, 8],
] as const) {
  answer(operation)(({ unitId }) => {
    const { id, user_Id, user_Name, department_Name } = unitOf(type)
    return { data: id === unitId ? [{ zeniId: user_Id, name: user_Name, userDepartmentName: department_Name }] : [] }
  })
}

const represented = (type: number) => () => {
  const { department_Id, user_Id } = unitOf(type)
  return { data: [{ departmentId: department_Id, personRepresentId: user_Id }] }
}
answer(operations.getUnitSettingListsAll)(represented(6))
answer(operations.getUnitSettingListsAllSCM)(represented(7))

answer(operations.getJobPositionsUnitSetting)(() => ({
  data: { jobtitleIds: settingOf(6).jobtitleIds, evaluateInStore: { type: 1 } },
}))
answer(operations.getJobPositionsUnitSettingSCM)(() => ({ data: { jobtitleIds: settingOf(7).jobtitleIds } }))

answer(operations.iotGetDepartmentByRoleView)((_, me) => ({ data: managedBy(me).map(({ id }) => id) }))
