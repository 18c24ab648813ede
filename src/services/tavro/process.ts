import type * as E from './enums.ts'

/** Steps run in order, the actions of one step side by side. The first holds the start action. */
export type ProcessStep = { id: string; actions: ProcessAction[] | null }

/** A round. */
export type ProcessAction = {
  id: string
  name: string
  type: E.EProcessActionType
  status?: E.EActionStatus
  isInput?: boolean
  inputSectionIds?: string[] | null
  confirmationInfo?: ConfirmationInfo | null
  actionStart?: object
  actionConfirmation?: object
  actionFlow?: {
    toFlowId: string
    createFor?: {
      actionIds?: string[] | null
      controlEmployeeIds?: string[] | null
      customEmployeeZeniIds?: number[] | null
      isCreateForCreator?: boolean
    } | null
  } | null
  actionAPI?: { errorResponse?: string } | null
  activationSetting?: { conditionOption?: E.EConditionOption } | null
}

/** People are named by `zeniId`. */
export type ConfirmationInfo = {
  validConfirmers?: number[] | null
  /** Read it with `confirmersOf`. */
  selectedConfirmers?: number[] | number | null
  confirmedBy?: number
  confirmedAt?: string
  rejectedBy?: number
  rejectedAt?: string
  deadline?: string
}

/** Whom a round waits for: the service gives a list or a single id. */
export const confirmersOf = (action?: Pick<ProcessAction, 'confirmationInfo'>): number[] =>
  [action?.confirmationInfo?.selectedConfirmers ?? []].flat()

export type SectionPermissionItem = { actionId: string; sectionIds: string[] | null }
export type FormPermission = {
  permissionCreator?: {
    viewSectionType?: E.EFlowPermissionCommonType
    viewSectionIds?: string[] | null
    inputSectionType?: E.EFlowPermissionCommonType
    inputSectionIds?: string[] | null
  } | null
  permissionConfirmer?: {
    viewSectionType?: E.EFlowPermissionCommonType
    viewSectionItems?: SectionPermissionItem[] | null
    inputSectionItems?: SectionPermissionItem[] | null
  } | null
  permissionFollower?: { type?: E.EFlowPermissionCommonType; sectionIds?: string[] | null } | null
}

/** Which rounds check the budget and which deduct from it, and the ids of the four controls that they read. */
export type CostControlSetup = {
  checkBudgetActionIds?: string[] | null
  keepMoneyActionIds?: string[] | null
} & { [Field in E.EBMSCostControlField]?: { value: string } }
