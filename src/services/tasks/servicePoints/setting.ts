import type { Id } from '../../hr/employee.ts'
import { get, gives } from '../../transport/operation.ts'

/** How the organisation grades its service points. */
export type ServicePointSetting = {
  /** Narrow what people see to their stores: "LimitData", "LimitDataByZone". */
  limitAcceptDate?: string[] | string | null
  /** An issue may name several violators. */
  isManyViolator?: boolean
}

export const servicePointSettingOperations = {
  getServicePointSetting: get(
    'tasks',
    '/setting/getServicePointSetting',
    () => ({}),
    gives<{ data: ServicePointSetting }>,
  ),
  /** What the user may do here: `ECommands`. */
  getPermissionCDDV: get('tasks', '/permission/getPermissionCDDV', () => ({}), gives<{ data: string[] }>),
  /** Kind 1: those who grade the service points. */
  getMember: get('tasks', '/member/getMember', (kind: number) => ({ kind }), gives<{ data: { zeniId: Id }[] }>),
  /** Whether the user works in a store. */
  checkEmployeeStore: get('tasks', '/member/checkEmployeeStore', () => ({}), gives<{ data: { success: boolean } }>),
}
