/*
 * Gathers the texts, routes, unit queries and rule functions that make the shared ticket screens
 * work for `TYPE_IOT`. The rules come from neighbouring modules and are only wired together here.
 * There is no `assign` and no `ratingSources`: rating depends on `isRequester` alone, so no
 * positions or unit settings are needed for it.
 */
import { TYPE_IOT } from '@/navigation/menuRights'
import { EnumEntityType } from '@/services/tasks/ticketDepartment'
import { iotFormRights, iotListRights } from '../createRights'
import { iotDetailFields, iotFormFields } from '../dependentFields'
import { isMainUnit } from '../listRules'
import { statusTable } from '../statuses'
import type { TicketTypeProfile } from './profile'

export const iotProfile: TicketTypeProfile = {
  type: TYPE_IOT,
  adminRoles: ['admin', 'ta_iot_admin'],
  unitType: EnumEntityType.DepartmentIOT,
  statuses: statusTable,
  module: 17,
  path: 'iot',
  routes: {
    handlerList: 'MaintenManagerIOT',
    requesterList: 'MaintenCreateIOT',
    form: 'CreateMaintenScreenIOT',
    choice: 'ListChoiceIOT',
    followers: 'AddUserFollowIOT',
    handlerDetail: 'ProcessTicketIOT',
    requesterDetail: 'DetailTicketIOT',
  },
  handlerListTitle: 'Danh sách xử lý phiếu hỗ trợ kỹ thuật',
  requesterListTitle: 'Danh sách phiếu',
  mentionNotice: code => `đã nhắc đến bạn trong một bình luận tại phiếu yêu cầu hỗ trợ kỹ thuật ${code}`,
  commentNotice: code => `đã bình luận trong phiếu yêu cầu hỗ trợ kỹ thuật ${code}`,

  listRights: iotListRights,
  formRights: iotFormRights,
  formFields: iotFormFields,
  detailFields: iotDetailFields,
  units: {
    listRights: [1, TYPE_IOT, true],
    ownStore: [1, TYPE_IOT],
    formRights: [1, TYPE_IOT, false, true],
    formList: [1, TYPE_IOT, true],
  },
  // Takes the first matching unit when several match, so the order of `units` decides.
  ownStore: (units, me) => units.find(isMainUnit(me)),
  conditions: {
    handlerMine: () => ({}),
    handlerAll: () => ({}),
    requesterAll: () => ({ sort_Type: 4, inProgress: false }),
  },
  // An unset `isRequester` becomes false, so somebody not known to be the requester cannot rate.
  isRater: (_, { isRequester }) => !!isRequester,
}
