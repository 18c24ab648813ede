import { campaignTicketOperations } from './campaignTicket.ts'
import { exportLogOperations } from './exportLog.ts'
import { homepageOperations } from './homepage.ts'
import { internalRequestOperations } from './internalRequest.ts'
import { projectOperations } from './project.ts'
import { requestCategoryOperations } from './requestCategory.ts'
import { ticketDepartmentOperations } from './ticketDepartment.ts'
import { ticketSettingOperations } from './ticketSetting.ts'

/** The tasks service: one line for each kind of record. */
export const VelmoraTask = {
  ...campaignTicketOperations,
  ...exportLogOperations,
  ...homepageOperations,
  ...internalRequestOperations,
  ...projectOperations,
  ...requestCategoryOperations,
  ...ticketDepartmentOperations,
  ...ticketSettingOperations,
}
