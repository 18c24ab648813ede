import { campaignTicketOperations } from './campaignTicket.ts'
import { checkListOperations } from './checkList.ts'
import { checkListTemplateOperations } from './checkListTemplate.ts'
import { exportLogOperations } from './exportLog.ts'
import { externalTicketOperations } from './externalTicket.ts'
import { homepageOperations } from './homepage.ts'
import { internalRequestOperations } from './internalRequest.ts'
import { projectOperations } from './project.ts'
import { requestCategoryOperations } from './requestCategory.ts'
import { taskOperations } from './task.ts'
import { ticketDepartmentOperations } from './ticketDepartment.ts'
import { ticketSettingOperations } from './ticketSetting.ts'

/** The tasks service: one line for each kind of record. */
export const VelmoraTask = {
  ...campaignTicketOperations,
  ...checkListOperations,
  ...checkListTemplateOperations,
  ...exportLogOperations,
  ...externalTicketOperations,
  ...homepageOperations,
  ...internalRequestOperations,
  ...projectOperations,
  ...requestCategoryOperations,
  ...taskOperations,
  ...ticketDepartmentOperations,
  ...ticketSettingOperations,
}
