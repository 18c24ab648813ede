/*
 * Gathers the texts, routes, unit queries and rule functions that make the shared ticket screens
 * work for `TYPE_MAINTENANCE`. The conditions are functions because some hold the current time,
 * which must be read when a list is built and not when the module loads. Rating needs positions
 * and unit settings, so `ratingSources` names the two calls that fetch them.
 */
import { dayjs } from '@/core/time/day'
import { TYPE_MAINTENANCE } from '@/navigation/menuRights'
import { ticketUnitOperations } from '@/services/tasks/campaign/ticketUnit'
import { EnumEntityType } from '@/services/tasks/ticketDepartment'
import { maintenanceFormRights, maintenanceListRights } from '../createRights'
import { maintenanceDetailFields, maintenanceFormFields } from '../dependentFields'
import { isActingUnit } from '../listRules'
import { statusTable } from '../statuses'
import { isMaintenanceRater } from '../ticketRights'
import type { TicketTypeProfile } from './profile'

export const maintenanceProfile: TicketTypeProfile = {
  type: TYPE_MAINTENANCE,
  adminRoles: ['admin', 'ta_ticket_admin'],
  unitType: EnumEntityType.DepartmentMT,
  statuses: statusTable,
  module: 15,
  path: 'maintenance',
  routes: {
    handlerList: 'MaintenManager',
    requesterList: 'MaintenCreate',
    form: 'CreateMaintenScreen',
    choice: 'ListChoice',
    followers: 'AddUserFollow',
    handlerDetail: 'ProcessTicketMainten',
    requesterDetail: 'DetailTicketMainten',
  },
  handlerListTitle: 'Danh sách xử lý phiếu bảo trì',
  requesterListTitle: 'Danh sách phiếu yêu cầu bảo trì',
  mentionNotice: () => 'đã nhắc đến bạn trong 1 bình luận',
  commentNotice: code => `đã bình luận trong phiếu bảo trì ${code}`,

  listRights: maintenanceListRights,
  formRights: maintenanceFormRights,
  formFields: maintenanceFormFields,
  detailFields: maintenanceDetailFields,
  units: { listRights: [1], ownStore: [1], formRights: [1], formList: [1] },
  // Takes the last matching unit, so with matches at places 0 and 2 the one at 2 is used.
  ownStore: (units, me) => units.findLast(isActingUnit(me)),
  conditions: {
    handlerMine: () => ({ inProgress: true }),
    // The window ends at the moment of the call: asked on 15 June, it runs from 15 March to 15
    // June, at the same time of day.
    handlerAll: () => ({
      from_Date_From: dayjs().subtract(3, 'month').toISOString(),
      to_Date_To: dayjs().toISOString(),
      inProgress: false,
      sort_Type: 4,
    }),
    // Sets only an upper bound, so old tickets are not cut off as they are for `handlerAll`.
    requesterAll: () => ({ inProgress: false, to_Date_To: dayjs().toISOString() }),
  },
  isRater: isMaintenanceRater,
  ratingSources: {
    positions: ticketUnitOperations.getJobPositionsUnitSetting,
    unitSettings: ticketUnitOperations.getUnitSettingListsAll,
  },
}
