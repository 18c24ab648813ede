/*
 * Answers what the current person may see and do in HR, and which shift settings apply to them.
 * Nothing is stored here: each answer is worked out from the person's roles, selected company and
 * main position. Switching company can therefore change the answers without a change to the
 * person's general roles.
 */
import { permissionOperations } from '../../src/services/hr/permission.ts'
import { settingOperations } from '../../src/services/hr/setting.ts'
import { departments, type Person } from '../company.ts'
import { answer } from '../service.ts'

/** What somebody may do, in general and in the company for which they work just now. */
export const rolesOf = ({ roles, companies, selectedCompany }: Person) => [
  ...roles,
  ...(companies.find(({ id }) => id === selectedCompany)?.roles ?? []),
]

const isOneOf = (me: Person, ...roles: string[]) => rolesOf(me).some(role => roles.includes(role))

/** Only the retail company plans its shifts in the application. */
const plansShifts = (me: Person) => me.selectedCompany === 11
/**
 * Both must hold: the retail company is selected, and the main position is in a store. Acting
 * positions don't count, and without a main position the answer is false.
 */
const worksInStore = (me: Person) => plansShifts(me) && !!departments.find(me.mainPosition?.departmentId)?.isStore

answer(permissionOperations.checkPermissionUser)((_, me) => ({
  data: isOneOf(me, 'manager', 'admin', 'hr_api.admin') ? [{ departmentId: me.mainPosition?.departmentId }] : [],
}))

// Each line adds its rights independently. A manager in company 11 gets `contacR1` and the forum
// right, but neither the signature right nor the employee ones.
answer(permissionOperations.getPermissionHr)((_, me) => ({
  data: [
    // The food company's directory is for those who lead.
    ...(me.selectedCompany === 11 || isOneOf(me, 'manager', 'admin', 'hr_api.admin') ? ['contacR1'] : []),
    ...(isOneOf(me, 'manager', 'admin', 'hr_api.admin') ? ['ic_api.forum.admin'] : []),
    ...(isOneOf(me, 'admin', 'hr_api.admin', 'hr_api.signature.admin') ? ['hr_api.signature.admin'] : []),
    ...(isOneOf(me, 'admin', 'hr_api.admin') ? ['CanEmployeeRead', 'EmployeeAddAll', 'EmployeeModifyAll'] : []),
  ],
}))

answer(settingOperations.getIsRPZK)((_, me) => ({ data: { data: plansShifts(me) } }))
answer(settingOperations.get_store_setting)((_, me) => ({
  data: { isApprovedBySM: true, isRegisterShift: worksInStore(me), isFixedShift: true, isFlexibleShift: true },
}))
answer(settingOperations.get_store_general_settings)((_, me) => ({
  data: { isChangeShift: worksInStore(me), isActiveRequestNewShift: true, isActiveRequestArrangedShift: true },
}))
