/*
 * Builds small flows and forms for tests and drives sessions over them. Controls made by `field`
 * and `table` go into `flowOf`, which derives the `usedBy` entries from their settings, so a test
 * need not list them by hand. `start` opens the flow as its writer, `fill` sets values by cell
 * name and `read` returns what is stored. `handle` submits the session's snapshot and opens it
 * again as the confirmer.
 */
import type { Colleague } from '@/services/hr/employee'
import type {
  ComplexAutoInputItem,
  ConditionGroup,
  ConditionItem,
  ControlConfig,
  FormControl,
  FormSection,
  UsedByEntry,
} from '@/services/tavro/control'
import * as E from '@/services/tavro/enums'
import type { BpmFlow } from '@/services/tavro/flow'
import type { BpmForm } from '@/services/tavro/form'
import { getAllAction } from '../actions'
import { storedData } from '../controls'
import { type FormSession, openForm, startForm } from '../session'

type TypeName = keyof typeof E.EControlType

export const me = {
  zeniId: 1,
  userId: 'NV1',
  fullName: 'An',
  mainPosition: { departmentId: 10, departmentName: 'Kho', jobtitleId: 5 },
} as Colleague
/**
 * Differs from `me` in id and department but shares `userId` and job title, so only `zeniId` tells
 * the two apart when rights are checked.
 */
export const confirmer = {
  ...me,
  zeniId: 2,
  fullName: 'Hà',
  mainPosition: { ...me.mainPosition, departmentId: 20 },
} as Colleague

/**
 * `more` is spread last and can replace the name, the type or the config.
 */
export const field = (
  id: string,
  type: TypeName = 'number',
  controlConfig: ControlConfig = {},
  more: Partial<FormControl> = {},
): FormControl => ({
  id,
  name: id,
  type: E.EControlType[type],
  controlConfig,
  ...more,
})
/**
 * `totalRow` decides how many empty lines a new form gets; 0 still gives one.
 */
export const table = (id: string, totalRow: number, controls: FormControl[], config?: ControlConfig) =>
  field(id, 'table', config, { totalRow, controls })

/** "a * ( b + 2 )", with blanks between its parts. */
export function computed(text: string): ControlConfig {
  // A stack of open brackets, the innermost last. "a * ( b + 2 )" becomes a, then a group with
  // `multi` that holds b and 2 with `plus`.
  const lists: ComplexAutoInputItem[][] = [[]]
  let operator: E.EOperator = E.EOperator.none
  for (const word of text.split(' ')) {
    const sign = ({ '+': 'plus', '-': 'minus', '*': 'multi', '/': 'div' } as const)[word as '+']
    // Taken before a bracket opens, so the group item lands in the outer list.
    const list = lists.at(-1)!
    // Words are told apart by their first character: an id must begin with a small letter, or it
    // is taken as a fixed value.
    if (word === ')') lists.pop()
    else if (word === '(') {
      // Pushed first, so that the group below refers to this very array, which the following words
      // fill.
      lists.push([])
      list.push({ operator, items: lists.at(-1) })
    } else if (/^[a-z]/.test(word))
      list.push({ operator, sourceType: E.ESourceType.controlData, control: { id: word } })
    else if (!sign) list.push({ operator, sourceType: E.ESourceType.inputValue, value: word })
    // A sign applies to the next operand only. Any other word resets it, so the first operand in a
    // bracket has none.
    operator = sign ? E.EOperator[sign] : E.EOperator.none
  }
  return { complexAutoInput: { isActive: true, items: lists[0]! } }
}

export const condition = (
  id: string,
  operator: keyof typeof E.EConditionOperatorType,
  compareValue?: string,
  type: TypeName = 'number',
): ConditionItem => ({
  operator: E.EConditionOperatorType[operator],
  conditionalControl: { id, type: E.EControlType[type] },
  compareValue,
})
export const shownIf = (...given: Parameters<typeof condition>) => ({
  visibilitySetting: { conditionValue: { items: [condition(...given)] } },
})

/**
 * The reader comes first, then the control that it reads.
 */
export const uses = (usedById: string, refId: string, type: keyof typeof E.EUsedByType): UsedByEntry => ({
  refId,
  usedById,
  usedType: E.EUsedByType[type],
  usedByItemType: E.EUsedItemType.control,
})

/**
 * Looks at one level only: an item without a `conditionalControl` adds nothing.
 */
const tested = (group?: ConditionGroup | null) =>
  (group?.items ?? []).flatMap(item => (item as ConditionItem).conditionalControl?.id ?? [])
/**
 * Goes down into brackets and drops fixed values: "a * ( b + 2 )" gives a and b.
 */
const operands = (items?: ComplexAutoInputItem[] | null): string[] =>
  (items ?? []).flatMap(item => item.control?.id ?? operands(item.items))

/**
 * Columns are included by recursion, each as a reader of its own. An operand that occurs twice
 * gives two entries.
 */
function dependenciesOf({ id, controlConfig: config, controls }: FormControl): UsedByEntry[] {
  return [
    ...tested(config?.visibilitySetting?.conditionValue).map(ref => uses(id, ref, 'visibilityCondition')),
    ...[...operands(config?.complexAutoInput?.items), config?.autoInput?.leftField?.fieldId ?? []]
      .flat()
      .map(ref => uses(id, ref, 'autoInputControl')),
    ...(config?.dataSourceConfig?.params ?? []).flatMap(param =>
      param.fieldId ? uses(id, param.fieldId, 'controlAPIParam') : [],
    ),
    ...(controls ?? []).flatMap(dependenciesOf),
  ]
}

export const round = (id: string, inputSectionIds: string[]) => ({
  id,
  name: id,
  type: E.EProcessActionType.confirmation,
  status: E.EActionStatus.valid,
  isInput: true,
  inputSectionIds,
  confirmationInfo: { selectedConfirmers: confirmer.zeniId },
})

type Extras = { usedBy?: UsedByEntry[]; second?: FormControl[]; secondConfig?: FormSection['sectionConfig'] }

/** Sections "s1" and "s2", which the parallel rounds "r1" and "r2" fill, with the dependencies that the settings imply. */
export function flowOf(first: FormControl[], { usedBy = [], second = [], secondConfig }: Extras = {}): BpmFlow {
  // Serves for both viewing and input: r1 opens s1, r2 opens s2.
  const items = [1, 2].map(n => ({ actionId: `r${n}`, sectionIds: [`s${n}`] }))
  return {
    id: 'flow',
    title: 'Mua hàng',
    status: E.EFlowStatus.active,
    allControls: [],
    sections: [
      { id: 's1', name: 'Một', lines: first.map(control => [control, null]) },
      {
        id: 's2',
        name: 'Hai',
        lines: second.map(control => [control, { isEmptySlot: true }]),
        sectionConfig: secondConfig,
      },
    ],
    process: [{ id: 'step', actions: [round('r1', ['s1']), round('r2', ['s2'])] }],
    permission: {
      permissionCreator: { viewSectionIds: ['s1'] },
      permissionConfirmer: { viewSectionItems: items, inputSectionItems: items },
      permissionFollower: { sectionIds: ['s2'] },
    },
    usedBy: [
      ...[...first, ...second].flatMap(dependenciesOf),
      ...tested(secondConfig?.visibilitySetting?.conditionValue).map(ref =>
        uses('s2', ref, 'visibilityConditionSection'),
      ),
      ...usedBy,
    ],
  }
}

export const start = (...given: Parameters<typeof flowOf>) => startForm({ flow: flowOf(...given), colleague: me })

/**
 * All rounds of the process become current at once, which is what makes them parallel.
 */
export function submitted(session: FormSession): BpmForm {
  const form = session.snapshot()
  const departmentInCharge = { departmentId: 10, departmentName: 'Kho' }
  return {
    ...form,
    id: 'form',
    status: E.EFormStatus.inProgress,
    currentActions: getAllAction(form.process),
    departmentInCharge,
  }
}
/**
 * No rounds are passed, so `openForm` selects both r1 and r2, as each names the confirmer.
 */
export const handle = (session: FormSession) =>
  openForm({ form: submitted(session), colleague: confirmer, apis: session.apis })

/** "qty.1" is the second line of a column. */
export function cellOf(session: FormSession, name: string) {
  const [id = '', index] = name.split('.')
  // A name without a dot has no index and so no line. "qty.0" does work, because the index is
  // still a string here and "0" is truthy.
  return [id, index && session.control(id)?.itemInfo?.[Number(index)]?.lineId] as const
}
export function fill(session: FormSession, values: Record<string, Parameters<FormSession['setValue']>[1]>) {
  for (const [name, value] of Object.entries(values)) {
    // Resolved just before each value is set, so a name finds the lines as the earlier values left
    // them.
    const [id, lineId] = cellOf(session, name)
    session.setValue(id, value, lineId)
  }
  return session
}
/**
 * Gives an array with one entry per line for a column, and a single value for a control without
 * `itemInfo`.
 */
export function read(session: FormSession, id: string) {
  const control = session.control(id)!
  return control.itemInfo?.map(entry => entry.data) ?? storedData(control)
}
