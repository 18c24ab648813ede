import { get, gives } from '../../transport/operation.ts'
import type { TicketStatusSetting } from '../ticketSetting.ts'

export type UnitManager = { zeniId: number; name: string; userDepartmentName?: string }
/** `personRepresentId` speaks for the unit, and rates its tickets. */
export type UnitSetting = { departmentId: number; personRepresentId?: number }
export type JobPositionsSetting = {
  /** Who opens tickets in a store. */
  jobtitleIds?: number[] | null
  /** With `type` 2 other job titles rate than those that open. */
  evaluateInStore?: { type: number; jobtitleIds?: number[] | null } | null
}

const managers = (name: string) =>
  get('tasks', `/ticketUnit/${name}`, (unitId: string) => ({ unitId }), gives<{ data: UnitManager[] }>)
const units = (name: string) => get('tasks', `/ticketUnit/${name}`, () => ({}), gives<{ data: UnitSetting[] }>)
const positions = (name: string) => get('tasks', `/setting/${name}`, () => ({}), gives<{ data: JobPositionsSetting }>)

/** Only the stores' tickets ask these, so they stay out of `VelmoraTask`, which loads before the home. */
export const ticketUnitOperations = {
  getTicketStatus: get(
    'tasks',
    '/ticketSetting/getTicketStatus',
    (type: number, isAll = false) => ({ type, isAll }),
    gives<{ data: TicketStatusSetting[] }>,
  ),
  getManagersOfMTUnit: managers('getManagersOfMTUnit'),
  getManagersOfSCMUnit: managers('getManagersOfSCMUnit'),
  getManagersOfIOTUnit: managers('getManagersOfIOTUnit'),
  getUnitSettingListsAll: units('getUnitSettingListsAll'),
  getUnitSettingListsAllSCM: units('getUnitSettingListsAllSCM'),
  getJobPositionsUnitSetting: positions('getJobPositionsUnitSetting'),
  getJobPositionsUnitSettingSCM: positions('getJobPositionsUnitSettingSCM'),
  /** The departments whose tickets of technical support the user may see. */
  iotGetDepartmentByRoleView: get(
    'tasks',
    '/ticketDepartment/iotGetDepartmentByRoleView',
    () => ({}),
    gives<{ data: number[] }>,
  ),
}
