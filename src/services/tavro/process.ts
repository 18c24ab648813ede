import type * as E from './enums.ts'

/** Steps run in order, the actions of one step side by side. The first holds the start action. */
export type ProcessStep = { id: string; actions: ProcessAction[] }

/** A round. */
export type ProcessAction = {
  id: string
  name: string
  type: E.EProcessActionType
  status?: E.EActionStatus
  isInput?: boolean
  inputSectionIds?: string[]
  confirmationInfo?: ConfirmationInfo
  actionStart?: object
  actionConfirmation?: object
  actionFlow?: {
    toFlowId: string
    createFor?: {
      actionIds?: string[]
      controlEmployeeIds?: string[]
      customEmployeeZeniIds?: number[]
      isCreateForCreator?: boolean
    }
  }
  actionAPI?: { errorResponse?: string }
  activationSetting?: { conditionOption?: E.EConditionOption }
}

/** People are named by `zeniId`. */
export type ConfirmationInfo = {
  validConfirmers?: number[]
  /** Read it with `confirmersOf`. */
  selectedConfirmers?: number[] | number
  confirmedBy?: number
  confirmedAt?: string
  rejectedBy?: number
  rejectedAt?: string
  deadline?: string
}

/** Whom a round waits for: the service gives a list or a single id. */
export const confirmersOf = (action?: Pick<ProcessAction, 'confirmationInfo'>): number[] =>
  [action?.confirmationInfo?.selectedConfirmers ?? []].flat()

export type SectionPermissionItem = { actionId: string; sectionIds: string[] }
export type FormPermission = {
  permissionCreator?: {
    viewSectionType?: E.EFlowPermissionCommonType
    viewSectionIds?: string[]
    inputSectionType?: E.EFlowPermissionCommonType
    inputSectionIds?: string[]
  }
  permissionConfirmer?: {
    viewSectionType?: E.EFlowPermissionCommonType
    viewSectionItems?: SectionPermissionItem[]
    inputSectionItems?: SectionPermissionItem[]
  }
  permissionFollower?: { type?: E.EFlowPermissionCommonType; sectionIds?: string[] }
}

/** Which rounds check the budget and which deduct from it, and the ids of the four controls that they read. */
export type CostControlSetup = {
  checkBudgetActionIds?: string[]
  keepMoneyActionIds?: string[]
} & { [Field in E.EBMSCostControlField]?: { value: string } }
