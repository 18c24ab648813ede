import { type Done, get, gives, post } from '../transport/operation.ts'
import type { FormControl, FormSection, UsedByEntry } from './control.ts'
import type { EFieldRequested, EFlowStatus } from './enums.ts'
import type { CostControlSetup, FormPermission, ProcessAction, ProcessStep } from './process.ts'

/** What a form takes over from its flow. */
export type FormDesign = {
  /** Text with tags. */
  guideline?: string
  totalColumn?: number
  sections: FormSection[] | null
  process: ProcessStep[] | null
  permission?: FormPermission | null
  /** Shallow copies of every control, columns included. The live ones are those in `sections`. */
  allControls: FormControl[] | null
  controlsDictionary?: Record<string, FormControl> | null
  costControl?: CostControlSetup | null
  usedBy?: UsedByEntry[] | null
  /** The ids of the source controls of each level of propagation, from 1. */
  usedByGroupByLevel?: Record<string, string[]> | Map<number | string, string[]> | null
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
  allActions?: ProcessAction[] | null
  /** They see every section of the flow's forms. */
  personInChargeIds?: number[] | null
  listPersonInCharge?: PersonInCharge[] | null
  listDeptInCharge?: DepartmentInCharge[] | null
}

export type PersonInCharge = { fullName: string; zeniId: number; userId?: string }
export type DepartmentInCharge = { departmentId: number; departmentName: string; departmentCode?: string }

/** A flow as lists give it, without its design. */
export type ListedFlow = Omit<BpmFlow, keyof FormDesign | 'allActions'>
export type FlowProcessInfo = Pick<BpmFlow, 'id' | 'title' | 'flowGroupId' | 'process'> & { groupIds?: string[] | null }
/** `dependentFlows`: how many flows it holds. */
export type FlowGroup = { id: string; name: string; parentId?: string; dependentFlows?: number }
export type FlowSequence = { usedFlows: { id: string }[] | null }

export const flowOperations = {
  getFlowDetail: get(
    'bpm',
    '/flow/getFlowDetail',
    (id: string, query?: { is_create: boolean }) => ({ id, is_create: query?.is_create }),
    gives<{ data: BpmFlow }>,
  ),
  getFlowSettingDetailById: get(
    'bpm',
    '/flow/getFlowSettingDetailById',
    (id: string) => ({ id }),
    gives<{ data: Pick<BpmFlow, 'id' | 'title' | 'allActions' | 'allControls'> }>,
  ),
  /** The flows that the user may start. */
  getAvailableFlows: get(
    'bpm',
    '/flow/getAvailableFlows',
    (query: { searchTerm?: string; flowGroupId?: string; departmentId?: number } = {}) => query,
    gives<{ data: { data: ListedFlow[] } }>,
  ),
  /** The rounds of those flows; for an empty list, of every flow that has forms. */
  getBasicInfoProcess: post(
    'bpm',
    '/flow/getBasicInfoProcess',
    (flowIds: string[]) => ({ flowIds }),
    gives<{ data: FlowProcessInfo[] }>,
  ),
  getAllFlowGroup: get(
    'bpm',
    '/flowGroup/getAllFlowGroup',
    () => ({ isGetFlowGroupOther: true, willCountFlowItem: false }),
    gives<{ data: FlowGroup[] }>,
  ),
  /** The units in charge of flows. */
  getAllowDepartments: get(
    'bpm',
    '/department/getAllowDepartments',
    () => ({}),
    gives<{ data: { id: number; name: string }[] }>,
  ),
  getFlowSequence: get('bpm', '/flowSequence/getFlowSequence', () => ({}), gives<{ data: FlowSequence }>),
  getFlowSequenceSearched: get(
    'bpm',
    '/flowSequence/getFlowSequenceSearched',
    () => ({}),
    gives<{ data: ListedFlow[] }>,
  ),
  putFlowSequence: post(
    'bpm',
    '/flowSequence/putFlowSequence',
    (use: { flowId: string; type: EFieldRequested }) => use,
    gives<Done>,
  ),
}
