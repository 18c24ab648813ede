/*
 * Gathers the texts, routes, unit queries and rule functions that make the shared ticket screens
 * work for `TYPE_SCM`. It supplies `assign`, through which the form finds the handler from the
 * setting and the answers. Its status table has one code more than the plain one, and its rating
 * sources are the SCM calls, which must stay paired with `isScmRater`.
 */
import { TYPE_SCM } from '@/navigation/menuRights'
import { ticketUnitOperations } from '@/services/tasks/campaign/ticketUnit'
import { EnumEntityType } from '@/services/tasks/ticketDepartment'
import { get_assigner } from '../assignment'
import { scmFormRights, scmListRights } from '../createRights'
import { scmDetailFields, scmFormFields } from '../dependentFields'
import { isMainUnit } from '../listRules'
import { scmStatusTable } from '../statuses'
import { isScmRater } from '../ticketRights'
import type { TicketTypeProfile } from './profile'

export const scmProfile: TicketTypeProfile = {
  type: TYPE_SCM,
  adminRoles: ['admin', 'ta_scm_admin'],
  unitType: EnumEntityType.DepartmentSCM,
  statuses: scmStatusTable,
  module: 16,
  path: 'scm',
  routes: {
    handlerList: 'MaintenManagerSCM',
    requesterList: 'MaintenCreateSCM',
    form: 'CreateMaintenScreenSCM',
    choice: 'ListChoiceSCM',
    followers: 'AddUserFollowSCM',
    handlerDetail: 'ProcessTicketSCM',
    requesterDetail: 'DetailTicketSCM',
  },
  handlerListTitle: 'Danh sách xử lý phiếu dịch vụ hàng hóa',
  requesterListTitle: 'Danh sách phiếu',
  // Ignores the ticket code that it is called with; the comment notice does include it.
  mentionNotice: () => 'đã nhắc đến bạn trong 1 bình luận',
  commentNotice: code => `đã bình luận trong phiếu yêu cầu dịch vụ hàng hóa ${code}`,

  listRights: scmListRights,
  formRights: scmFormRights,
  formFields: scmFormFields,
  detailFields: scmDetailFields,
  units: { listRights: [1, TYPE_SCM], ownStore: [1, TYPE_SCM], formRights: [1, TYPE_SCM], formList: [1, TYPE_SCM] },
  // Takes the last unit that `isMainUnit` accepts, so reordering `units` can change the store when
  // several match.
  ownStore: (units, me) => units.findLast(isMainUnit(me)),
  conditions: { handlerMine: () => ({}), handlerAll: () => ({}), requesterAll: () => ({}) },
  assign: get_assigner,
  isRater: isScmRater,
  ratingSources: {
    positions: ticketUnitOperations.getJobPositionsUnitSettingSCM,
    unitSettings: ticketUnitOperations.getUnitSettingListsAllSCM,
  },
}
