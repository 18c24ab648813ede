import { ECommands } from '../../../src/services/tasks/servicePoints/codes.ts'
import {
  servicePointSettingOperations as operations,
  type ServicePointSetting,
} from '../../../src/services/tasks/servicePoints/setting.ts'
import { onFresh } from '../../collection.ts'
import { departments, type Person, people } from '../../company.ts'
import { rolesOf } from '../../hr/permission.ts'
import { answer } from '../../service.ts'

/** Those who go round the stores: the managers of the southern zone. */
export const graders = () =>
  people.all().filter(({ mainPosition: at }) => at?.departmentId === 210 && at.jobtitleName === 'Quản lý vùng')

/** The one of them whom the sign-in page offers. */
export const inspector = () => graders()[0]!

export const isGrader = (me: Person) => graders().some(({ zeniId }) => zeniId === me.zeniId)
export const isAdmin = (me: Person) => rolesOf(me).some(role => role === 'admin' || role === 'ta_servicepoint_admin')
/** May grade on the spot, and create issues by hand. */
export const mayStart = (me: Person) => isGrader(me) || isAdmin(me) || rolesOf(me).includes('manager')

export const departmentOf = (me: Person) => departments.find(me.mainPosition?.departmentId)
export const stores = () => departments.all().filter(({ isStore }) => isStore)
export const staffOf = (departmentId: unknown) =>
  people.all().filter(({ mainPosition, refused }) => mainPosition?.departmentId === departmentId && !refused)
/** Who answers for a store; its first employee where it has no manager. */
export const managerOf = (departmentId: unknown) => {
  const staff = staffOf(departmentId)
  return staff.find(({ mainPosition }) => mainPosition?.jobtitleName === 'Cửa hàng trưởng') ?? staff[0]!
}

const usual: ServicePointSetting = { limitAcceptDate: ['LimitData'], isManyViolator: true }
/** Tests and the control page change it. */
export const setting: ServicePointSetting = { ...usual }
onFresh(() => Object.assign(setting, usual))

answer(operations.getServicePointSetting)(() => ({ data: setting }))
answer(operations.getPermissionCDDV)((_, me) => ({
  data: [
    ...(mayStart(me) ? [ECommands.configEnableTypeApplyByOrg] : []),
    ...(isAdmin(me) ? [ECommands.checklistViewAll] : []),
  ],
}))
answer(operations.getMember)(({ kind }) => ({
  data: kind === '1' ? graders().map(({ zeniId }) => ({ zeniId })) : [],
}))
answer(operations.checkEmployeeStore)((_, me) => ({ data: { success: !!departmentOf(me)?.isStore } }))
