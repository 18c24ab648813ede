import { campaignTicketOperations } from './campaignTicket.ts'
import { deploymentOperations } from './deployments/operations.ts'
import { exportLogOperations } from './exportLog.ts'
import { externalTicketOperations } from './externalTicket.ts'
import { homepageOperations } from './homepage.ts'
import { internalRequestOperations } from './internalRequest.ts'
import { projectOperations } from './project.ts'
import { requestCategoryOperations } from './requestCategory.ts'
import { riskOperations } from './risk/operations.ts'
import { checkListOperations } from './servicePoints/checkList.ts'
import { servicePointIssueOperations } from './servicePoints/issue.ts'
import { servicePointReportOperations } from './servicePoints/report.ts'
import { servicePointSettingOperations } from './servicePoints/setting.ts'
import { checkListTemplateOperations } from './servicePoints/template.ts'
import { taskOperations } from './task.ts'
import { ticketDepartmentOperations } from './ticketDepartment.ts'
import { ticketSettingOperations } from './ticketSetting.ts'

/** The tasks service: one line for each kind of record. */
export const VelmoraTask = {
  ...campaignTicketOperations,
  ...deploymentOperations,
  ...checkListOperations,
  ...checkListTemplateOperations,
  ...exportLogOperations,
  ...externalTicketOperations,
  ...homepageOperations,
  ...internalRequestOperations,
  ...projectOperations,
  ...requestCategoryOperations,
  ...riskOperations,
  ...servicePointIssueOperations,
  ...servicePointReportOperations,
  ...servicePointSettingOperations,
  ...taskOperations,
  ...ticketDepartmentOperations,
  ...ticketSettingOperations,
}
