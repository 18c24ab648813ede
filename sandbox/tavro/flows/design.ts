import type { FormControl, FormSection, UsedByEntry } from '../../../src/services/tavro/control.ts'
import {
  EActionStatus,
  type EBMSCostControlField,
  EConditionOption,
  EFlowPermissionCommonType as ECovers,
  EFlowStatus,
  EProcessActionType,
} from '../../../src/services/tavro/enums.ts'
import type { BpmFlow } from '../../../src/services/tavro/flow.ts'
import type { BpmForm } from '../../../src/services/tavro/form.ts'
import type { FormPermission, ProcessAction } from '../../../src/services/tavro/process.ts'
import { inCharge, unitInCharge } from '../staff.ts'
import { controlsOf } from '../values.ts'
import { copiesOf, dependenciesOf, levelsOf } from './dependencies.ts'

/** A round with the rules that stay with the service. */
export type Round = {
  id: string
  name: string
  /** Of several confirmers, whoever comes first handles the round, unless the person before has to pick one. */
  by?: number[]
  isPicked?: boolean
  /** The sections that its confirmer fills. */
  fills?: string[]
  onlyIf?: (form: BpmForm) => boolean
  /** The system that it calls, instead of waiting for somebody; `failure` is what that system objects. */
  system?: { failure?: (form: BpmForm) => string | undefined }
  /** The flow of which it creates a form for the creator. */
  startsFlow?: string
}

type Design = Pick<BpmFlow, 'id' | 'title' | 'description' | 'flowGroupId' | 'guideline'> & {
  prefix: string
  status?: EFlowStatus
  owner: [zeniId: number, unit: number]
  sections: FormSection[]
  /** The rounds of one step run side by side. */
  steps: Round[][]
  /** Unless given, the sections that no round fills. Followers see only these. */
  creatorFills?: string[]
  cost?: Record<EBMSCostControlField, string> & { checks: string[]; keeps: string[] }
  /** Two forms under way with the same value in this control are worth a warning. */
  oneAtATime?: string
  /** Dependencies that no control's own settings show. */
  alsoUsedBy?: UsedByEntry[]
}

export type StoredFlow = Pick<Design, 'id' | 'prefix' | 'oneAtATime'> & { flow: BpmFlow; rounds: Round[] }

/** An inner list is a line of two cells. */
export function section(
  id: string,
  name: string,
  rows: (FormControl | FormControl[])[],
  sectionConfig?: FormSection['sectionConfig'],
): FormSection {
  const lines = rows.map((row, lineIndex) => {
    const cells = [row].flat().map((cell, cellIndex) => {
      const place = { sectionId: id, layout: { lineIndex, cellIndex } }
      return { ...cell, ...place, controls: cell.controls?.map(column => ({ ...column, ...place, tableId: cell.id })) }
    })
    return cells.length > 1 ? cells : [...cells, { isEmptySlot: true as const }]
  })
  return { id, name, lines, sectionConfig }
}

export const startId = (flowId: string) => `${flowId}-start`

function actionOf({ id, name, by, fills = [], onlyIf, system, startsFlow }: Round): ProcessAction {
  const activationSetting = { conditionOption: onlyIf ? EConditionOption.byCondition : EConditionOption.always }
  const action = { id, name, status: EActionStatus.none, activationSetting }
  if (system) return { ...action, type: EProcessActionType.api, actionAPI: {} }
  if (startsFlow) {
    const actionFlow = { toFlowId: startsFlow, createFor: { isCreateForCreator: true } }
    return { ...action, type: EProcessActionType.flow, actionFlow }
  }
  const input = { isInput: fills.length > 0, inputSectionIds: fills }
  return { ...action, ...input, type: EProcessActionType.confirmation, confirmationInfo: { validConfirmers: by } }
}

function permissionOf(sections: FormSection[], rounds: Round[], creatorFills?: string[]): FormPermission {
  const inputSectionItems = rounds.flatMap(({ id, fills }) => (fills ? [{ actionId: id, sectionIds: fills }] : []))
  const own =
    creatorFills ?? sections.map(({ id }) => id).filter(id => !rounds.some(({ fills }) => fills?.includes(id)))
  return {
    permissionCreator: { viewSectionType: ECovers.all, inputSectionType: ECovers.custom, inputSectionIds: own },
    permissionConfirmer: { viewSectionType: ECovers.all, viewSectionItems: [], inputSectionItems },
    permissionFollower: { type: ECovers.custom, sectionIds: own },
  }
}

function costControlOf({ checks, keeps, ...fields }: NonNullable<Design['cost']>, sections: FormSection[]) {
  const feeds = ({ id }: FormControl) => Object.values<string>(fields).includes(id)
  for (const control of controlsOf(sections)) {
    if (feeds(control) || control.controls?.some(feeds)) control.isCostControlField = true
  }
  const named = Object.fromEntries(Object.entries(fields).map(([field, value]) => [field, { value }]))
  return { ...named, checkBudgetActionIds: checks, keepMoneyActionIds: keeps }
}

/** A flow as the service keeps it, with everything that follows from its design. */
export function design({
  prefix,
  owner,
  steps,
  cost,
  oneAtATime,
  creatorFills,
  alsoUsedBy = [],
  ...given
}: Design): StoredFlow {
  const { id, sections } = given
  const rounds = steps.flat()
  const start: ProcessAction = { id: startId(id), name: 'Bắt đầu', type: EProcessActionType.start, actionStart: {} }
  const process = [[start], ...steps.map(step => step.map(actionOf))].map((actions, index) => ({
    id: `${id}-step-${index}`,
    actions,
  }))
  const costControl = cost && costControlOf(cost, sections)
  const usedBy = [...dependenciesOf(sections), ...alsoUsedBy]
  const flow: BpmFlow = {
    status: EFlowStatus.active,
    ...given,
    ...copiesOf(sections),
    flowVersion: 1,
    totalColumn: 2,
    process,
    allActions: process.flatMap(({ actions }) => actions),
    permission: permissionOf(sections, rounds, creatorFills),
    costControl,
    usedBy,
    usedByGroupByLevel: levelsOf(usedBy),
    personInChargeIds: [owner[0]],
    listPersonInCharge: [inCharge(owner[0])],
    listDeptInCharge: [unitInCharge(owner[1])],
  }
  return { id, prefix, oneAtATime, flow, rounds }
}
