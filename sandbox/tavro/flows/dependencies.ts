/*
 * Turns the sections of a design into what a flow stores beside them: flat copies of the controls,
 * a list of who reads whom, and an order in which sources can be worked out. In design,
 * dependenciesOf runs on the original sections before copiesOf, and its entries, joined by those
 * given by hand, go to levelsOf. The references found by the two recursive helpers are the live
 * objects inside the settings, which is how types and section ids get written back.
 */
import type {
  ComplexAutoInputItem,
  ConditionGroup,
  FormControl,
  FormSection,
  UsedByEntry,
} from '../../../src/services/tavro/control.ts'
import { EControlType, EUsedByType, EUsedItemType } from '../../../src/services/tavro/enums.ts'
import { controlsOf } from '../values.ts'

/**
 * Walks nested groups depth first; an item with the key condition is a group, any other a test on
 * one control. No group gives an empty list.
 */
const testedIn = (group?: ConditionGroup): { id: string; type?: EControlType }[] =>
  (group?.items ?? []).flatMap(item => ('condition' in item ? testedIn(item.condition!) : [item.conditionalControl!]))

const operandsIn = (items?: ComplexAutoInputItem[] | null): { id: string; sectionId?: string }[] =>
  (items ?? []).flatMap(({ control, items: inner }) => [...(control ? [control] : []), ...operandsIn(inner)])

/** The copies of its controls that a flow or a form carries beside its sections. */
export function copiesOf(sections: FormSection[]) {
  // The copy is shallow: a new top-level field stays off the section's control, but nested
  // settings are shared with it.
  const allControls = controlsOf(sections).map(control => ({ ...control }))
  return { allControls, controlsDictionary: Object.fromEntries(allControls.map(control => [control.id, control])) }
}

/** Who reads whom. On the way, each reference learns the type or the section of the control that it names. */
export function dependenciesOf(sections: FormSection[]) {
  const controls = new Map(controlsOf(sections).map(control => [control.id, control]))
  const usedBy: UsedByEntry[] = []
  // An id that names no control gets type undefined, yet is still returned and so still recorded
  // as a dependency.
  const idsIn = (group?: ConditionGroup) =>
    testedIn(group).map(tested => Object.assign(tested, { type: controls.get(tested.id)?.type }).id)

  const readBy = ({ controlConfig: config = {} }: FormControl): [EUsedByType, (string | undefined)[]][] => {
    const operands = operandsIn(config!.complexAutoInput?.items)
    for (const operand of operands) operand.sectionId = controls.get(operand.id)?.sectionId
    return [
      [EUsedByType.visibilityCondition, idsIn(config!.visibilitySetting?.conditionValue ?? undefined)],
      [EUsedByType.autoInputControl, [...operands.map(({ id }) => id), config!.autoInput?.leftField?.fieldId]],
      [EUsedByType.controlAPIParam, (config!.dataSourceConfig?.params ?? []).map(({ fieldId }) => fieldId)],
      [
        EUsedByType.controlBudgetParameter,
        [config!.budgetConfig?.usedDepartmentValue, config!.budgetConfig?.dateValue],
      ],
    ]
  }

  for (const control of controls.values()) {
    const usedByItemType = control.type === EControlType.table ? EUsedItemType.table : EUsedItemType.control
    for (const [usedType, ids] of readBy(control)) {
      // Unset settings arrive as undefined and are dropped here. A source read twice gives two
      // entries.
      for (const refId of ids) if (refId) usedBy.push({ refId, usedById: control.id, usedType, usedByItemType })
    }
  }
  for (const { id, sectionConfig } of sections) {
    for (const refId of idsIn(sectionConfig?.visibilitySetting?.conditionValue ?? undefined)) {
      const usedType = EUsedByType.visibilityConditionSection
      usedBy.push({ refId, usedById: id, usedType, usedByItemType: EUsedItemType.section })
    }
  }
  return usedBy
}

/** Level 1 holds the sources that depend on nothing, level 2 those that depend only on them, and so on. */
export function levelsOf(usedBy: UsedByEntry[]) {
  const levels: Record<string, string[]> = {}
  const left = new Set(usedBy.map(({ refId }) => refId))
  for (let level = 1; left.size; level++) {
    const free = [...left].filter(id => !usedBy.some(({ usedById, refId }) => usedById === id && left.has(refId)))
    // In a circle nothing is ever free, so all that is left shares one level and the loop ends: if
    // a reads b and b reads a, both land together.
    const ids = free.length ? free : [...left]
    levels[level] = ids
    for (const id of ids) left.delete(id)
  }
  return levels
}
