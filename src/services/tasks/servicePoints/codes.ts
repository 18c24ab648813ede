import { twoWay } from '../ticketDepartment.ts'

/** What a check-list grades. */
export const ETypeApplyTo = { Department: 1, Employee: 2 } as const

/** How a check-list came about. An issue created by hand carries `createdByHand`, which no check-list has. */
export const EAssignerType = { ServicePointQC: 1, ServicePointStore: 2, ServicePointOnDemand: 3 } as const
export const createdByHand = 4

export const EIssueStatus = { New: 1, WaitingForApproval: 2, Reject: 3, Complete: 4 } as const
export const EIssueLogAction = { None: 0, ChangeDuration: 1, ChangeAssignTo: 2, ChangeApprovedBy: 3 } as const

/** Where the violator of an issue is. */
export const EViolatorType = { None: 0, InStore: 1, InCompany: 2, OutCompany: 3 } as const

/** 1 section, 2 criterion. Elements of other types are neither shown nor scored. */
export const EItemType = { section: 1, criterion: 2 } as const
/** 1 is drawn like a pass or fail, and never counts. */
export const EPointType = { passOrFail: 0, uncounted: 1, scale: 2 } as const

/** What the settings of a criterion may hold. */
export const ECriterionSetting = {
  /** Failed, it takes all points from its section … */
  isCritical: 'is_critical',
  /** … or from the whole check-list. */
  isCriticalAll: 'is_All_critical',
  isPersonal: 'is_personal',
  isNotCreatedIssue: 'is_not_created_issue',
  isNotNeedApproveIssue: 'is_not_need_approve_issue',
  isShowCommonIssues: 'is_show_common_issues',
} as const

/** What the settings of a template or of a criterion may hold. */
export const EEvidenceSetting = {
  isCheckPicture: 'is_check_picture',
  isRequiredPicture: 'is_required_picture',
  isRequiredDescription: 'is_required_desscription',
} as const
/** Of templates alone: everything starts as passed. */
export const isAutoCheck = 'is_auto_check'

/** The state of a check-list as lists and filters say it, and whether its time is over. */
export const EStatusPoint = { notScored: 1, scored: 2 } as const
export const EStatusExpired = { expired: 3, notExpired: 4 } as const

/** Tabs of check-lists that grade employees. */
export const ETabTypeEmployee = { ICheckPoint: 1, CheckPointForMe: 2 } as const
/** Tabs of issues that concern employees. */
export const EIssueTabTypeEmployee = { NeedApproval: 1, AssignTo: 2, All: 3 } as const

/** What each line of the issue filter chooses. */
export const EContentFilterIssue = {
  PROCESSING_STATUS: 1,
  DATE_TIME: 2,
  DEPARTMENT_ZONE: 3,
  DEPARTMENT_STORE: 4,
  USERS: 5,
  CREATOR: 6,
  PERSON_EMP: 7,
  TEMPLATE: 8,
  TEMPLATE_GROUP: 9,
  RESULT_APPROVED: 10,
  ISSUE_STATUS: 11,
} as const

/** What each line of the check-list filter chooses. */
export const ECheckListFilter = {
  templates: 1,
  period: 2,
  zone: 3,
  stores: 4,
  expired: 5,
  scored: 6,
  scorer: 7,
  employees: 8,
} as const

/** Permissions for grading, as `getPermissionCDDV` lists them. */
export const ECommands = {
  /** May choose between stores and employees. */
  configEnableTypeApplyByOrg: 'servicepoint.config.enable_type_apply_by_org',
  checklistViewAll: 'servicepoint.checklist.view_all',
} as const

export const ECheckListLogAction = twoWay({
  Create: 1,
  CompletedCheckPoint: 2,
  EditCheckPoint: 3,
  ChangeAssignTo: 4,
  ChangeEndDate: 5,
  DeleteIssue: 6,
  UpdateIssue: 7,
  CreateIssue: 8,
})
