import type { FormControl, FormSection, UsedByEntry } from './control.ts'
import type { EFlowStatus } from './enums.ts'
import type { CostControlSetup, FormPermission, ProcessAction, ProcessStep } from './process.ts'

/** What a form takes over from its flow. */
export type FormDesign = {
  /** Text with tags. */
  guideline?: string
  totalColumn?: number
  sections: FormSection[]
  process: ProcessStep[]
  permission?: FormPermission
  /** Shallow copies of every control, columns included. The live ones are those in `sections`. */
  allControls: FormControl[]
  controlsDictionary?: Record<string, FormControl>
  costControl?: CostControlSetup
  usedBy?: UsedByEntry[]
  /** The ids of the source controls of each level of propagation, from 1. */
  usedByGroupByLevel?: Record<string, string[]> | Map<number | string, string[]>
  isTest?: boolean
}

/** The template of one kind of request. */
export type BpmFlow = FormDesign & {
  id: string
  title: string
  description?: string
  status: EFlowStatus
  flowVersion?: string | number
  flowGroupId?: string
  allActions?: ProcessAction[]
  /** They see every section of the flow's forms. */
  personInChargeIds?: number[]
  listPersonInCharge?: PersonInCharge[]
  listDeptInCharge?: DepartmentInCharge[]
}

export type PersonInCharge = { fullName: string; zeniId: number; userId?: number }
export type DepartmentInCharge = { departmentId: number; departmentName: string; departmentCode?: string }
