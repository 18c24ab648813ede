/** The workflow service's own codes. They travel in the JSON, so no value may change. */

type ValueOf<Table> = Table[keyof Table]

export const EControlType = {
  textBox: 1,
  textArea: 2,
  number: 3,
  currency: 4,
  date: 5,
  dateTime: 6,
  singleSelect: 7,
  multiSelect: 8,
  singleCheck: 9,
  multiCheck: 10,
  employee: 11,
  department: 12,
  tree: 14,
  table: 16,
  remoteData: 17,
  fileUpload: 18,
  budget: 20,
} as const
export type EControlType = ValueOf<typeof EControlType>

/** `none`: no condition has been evaluated. `hideColumn`: a column hidden on every line. */
export const EControlVisibilityStatus = { none: 0, visible: 1, hide: 2, hideColumn: 3 } as const
export type EControlVisibilityStatus = ValueOf<typeof EControlVisibilityStatus>

export const ESectionVisibilityStatus = { visible: 1, hide: 2 } as const
export type ESectionVisibilityStatus = ValueOf<typeof ESectionVisibilityStatus>

export const EDataListType = { manual: 1, dataSource: 2, api: 3 } as const
export type EDataListType = ValueOf<typeof EDataListType>

export const EDepartmentListType = { all: 1, byEmp: 2, byCreator: 3 } as const
export type EDepartmentListType = ValueOf<typeof EDepartmentListType>

export const EEmployeeListType = { all: 1, byCreator: 3 } as const
export type EEmployeeListType = ValueOf<typeof EEmployeeListType>

/** `notAllowCreateForm`: only a round of another form may start it. */
export const EFlowStatus = { none: 0, draft: 1, active: 2, inActive: 3, deleted: 4, notAllowCreateForm: 5 } as const
export type EFlowStatus = ValueOf<typeof EFlowStatus>

export const EFormStatus = { none: 0, draft: 1, inProgress: 2, completed: 3, rejected: 4, canceled: 5 } as const
export type EFormStatus = ValueOf<typeof EFormStatus>

export const EFormDataBaseOn = { byUser: 1, byProcess: 2, clone: 3 } as const
export type EFormDataBaseOn = ValueOf<typeof EFormDataBaseOn>

/** Each value is also the path of its list. */
export const EFormListType = {
  waiting: 'waiting',
  handled: 'handled',
  created: 'created',
  followed: 'followed',
  draft: 'draft',
} as const
export type EFormListType = ValueOf<typeof EFormListType>

/** Narrows the followed forms: followed in person, or through a unit, a title or the whole company. */
export const EFollowerFilter = { direct: 1, byGroup: 2 } as const
export type EFollowerFilter = ValueOf<typeof EFollowerFilter>

export const EFlowPermissionCommonType = { all: 1, custom: 2 } as const
export type EFlowPermissionCommonType = ValueOf<typeof EFlowPermissionCommonType>

/** `flow` creates a form of another flow, `api` calls another system. */
export const EProcessActionType = { start: 1, confirmation: 2, flow: 3, api: 4 } as const
export type EProcessActionType = ValueOf<typeof EProcessActionType>

/** `none`: not reached yet, or passed over. `valid`: waiting for its confirmers. */
export const EActionStatus = {
  none: 0,
  valid: 1,
  inValid: 2,
  confirmed: 3,
  rejected: 4,
  waitingResponse: 5,
  responseError: 6,
  actionFlowSuccess: 7,
  actionFlowFail: 8,
} as const
export type EActionStatus = ValueOf<typeof EActionStatus>

export const EActionCostControlMode = { checkBudget: 1, keepMoney: 2 } as const
export type EActionCostControlMode = ValueOf<typeof EActionCostControlMode>

export const ETriggerActionType = { confirmation: 1, reject: 2, createNew: 3 } as const
export type ETriggerActionType = ValueOf<typeof ETriggerActionType>

export const ERequestClientType = { mobile: 2 } as const
export type ERequestClientType = ValueOf<typeof ERequestClientType>

export const ECreateFormStep = { first: 1, second: 2 } as const
export type ECreateFormStep = ValueOf<typeof ECreateFormStep>

export const EFieldRequested = { searched: 2 } as const
export type EFieldRequested = ValueOf<typeof EFieldRequested>

/** `none` goes with `isBudgetError`; `invalid` is a value that the service refuses for a reason of its own. */
export const EFormValidationErrorType = {
  none: 0,
  empty: 1,
  dataSourceChangedName: 2,
  invalid: 3,
  mixedCurrency: 6,
} as const
export type EFormValidationErrorType = ValueOf<typeof EFormValidationErrorType>

export const EBMSCheckBudgetResponseCode = {
  success: 200,
  warning: 300,
  error600: 600,
  error601: 601,
  error602: 602,
  error666: 666,
  error802: 802,
  error803: 803,
  error902: 902,
  error1001: 1001,
  error1002: 1002,
  error1200: 1200,
} as const
export type EBMSCheckBudgetResponseCode = ValueOf<typeof EBMSCheckBudgetResponseCode>

/** The values are the keys of `CostControlSetup`. */
export const EBMSCostControlField = {
  budgetCheckDate: 'budgetCheckDate',
  usedMoney: 'usedMoney',
  cost: 'cost',
  usedDepartment: 'usedDepartment',
} as const
export type EBMSCostControlField = ValueOf<typeof EBMSCostControlField>

export const EBMSFormAction = { create: 1, confirm: 2 } as const
export type EBMSFormAction = ValueOf<typeof EBMSFormAction>

export const EPreventEditAfterKeptMoneyType = { costControlField: 1, controlUsedByCostControlField: 2 } as const
export type EPreventEditAfterKeptMoneyType = ValueOf<typeof EPreventEditAfterKeptMoneyType>

export const EUsedByType = {
  visibilityCondition: 1,
  visibilityConditionSection: 2,
  autoInputControl: 3,
  controlAPIParam: 4,
  controlBudgetParameter: 5,
  controlDeptConfig: 6,
  controlEmpConfig: 7,
} as const
export type EUsedByType = ValueOf<typeof EUsedByType>

export const EUsedItemType = { control: 1, section: 2, table: 5 } as const
export type EUsedItemType = ValueOf<typeof EUsedItemType>

/** `thisCurrentField` is the text being searched in the control itself. */
export const ESourceType = { inputValue: 1, controlData: 2, systemField: 3, thisCurrentField: 4 } as const
export type ESourceType = ValueOf<typeof ESourceType>

/** Stand where a control id would. */
export const ESystemFieldIds = { createdAt: 'createdAt', createdBy: 'createdBy', deptInCharge: 'deptInCharge' } as const
export type ESystemFieldIds = ValueOf<typeof ESystemFieldIds>

export const EOperator = { none: 0, plus: 1, minus: 2, multi: 3, div: 4 } as const
export type EOperator = ValueOf<typeof EOperator>

/** Every value other than `and` means or. */
export const EConditionCombineType = { and: 1, or: 2 } as const
export type EConditionCombineType = ValueOf<typeof EConditionCombineType>

export const EConditionOperatorType = {
  equal: 1,
  notEqual: 2,
  greater: 3,
  greaterOrEqual: 4,
  less: 5,
  lessOrEqual: 6,
  contain: 7,
  notContain: 8,
  is: 9,
  isNot: 10,
  hasValue: 11,
  hasNoValue: 12,
} as const
export type EConditionOperatorType = ValueOf<typeof EConditionOperatorType>

export const EConditionOption = { always: 1, byCondition: 2 } as const
export type EConditionOption = ValueOf<typeof EConditionOption>

export const EAPIJsonDataFormat = {
  nonePreviousSet: 0,
  noFormat: 1,
  text: 2,
  number: 3,
  dateDMY: 4,
  dateMDY: 5,
  dateYMD: 6,
  dateTimeDMYHms: 7,
  dateTimeMDYHms: 8,
} as const
export type EAPIJsonDataFormat = ValueOf<typeof EAPIJsonDataFormat>

export const EAPIMethodType = { GET: 'GET', POST: 'POST' } as const
export type EAPIMethodType = ValueOf<typeof EAPIMethodType>

/** The numbers are those of the company structure's entities. */
export const ESearchEntityType = { department: 1, jobtitle: 2, user: 4, company: 5 } as const
export type ESearchEntityType = ValueOf<typeof ESearchEntityType>

/** `byFlow`: set up with the flow. */
export const EFollowerSettingAddByType = { manual: 1, byFlow: 2 } as const
export type EFollowerSettingAddByType = ValueOf<typeof EFollowerSettingAddByType>

export const EFilterKey = {
  personInCharges: 'personInCharges',
  departmentInCharges: 'departmentInCharges',
  flowIds: 'flowIds',
} as const
export type EFilterKey = ValueOf<typeof EFilterKey>

export const ETextType = { normal: 1, url: 2 } as const
export type ETextType = ValueOf<typeof ETextType>
