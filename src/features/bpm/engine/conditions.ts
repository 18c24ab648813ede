/*
 * Decides whether a condition holds for a form, or for one line of its tables.
 * `checkConditionGroup` walks the nested groups and hands each single entry to
 * `checkConditionItem`, which fetches a left and a right value and compares them by the operator.
 * The same `lineId`, form and colleague go down through every level, so all columns are read in
 * one line. The form is only read.
 */
import { MULTI_CONTROL_DATA_SPLIT_CHAR } from '../../../services/tavro/constants.ts'
import type { ConditionGroup, ConditionItem, FormControl } from '../../../services/tavro/control.ts'
import {
  EConditionCombineType,
  EConditionOperatorType,
  EControlType,
  ESystemFieldIds,
} from '../../../services/tavro/enums.ts'
import type { BpmForm } from '../../../services/tavro/form.ts'
import { getValueFromControlData } from '../values/controlData.ts'
import { getControlFromSection, proposingUnitId, type Scope, storedData } from './controls.ts'

type Colleague = Scope['colleague']

/** People compare by `zeniId` here. A cleared choice ("{}") has no value, like any other empty control. */
export function getValueFromControl(control: FormControl | undefined, lineId?: string): unknown {
  const value = control && getValueFromControlData(control.type, storedData(control, lineId), true)
  // With the empty text turned into null, `checkConditionItem` can tell a missing value by null
  // and undefined alone.
  return value === '' ? null : value
}

const getConditionValue = (control: { id?: string } | null | undefined, lineId: string | undefined, form: BpmForm) =>
  getValueFromControl(getControlFromSection(control?.id, form), lineId)

function getComparisonValue(item: ConditionItem, lineId: string | undefined, form: BpmForm, colleague: Colleague) {
  const { compareControl, compareValue } = item
  // The type of the other control wins; a fixed value is read by the type of the control under
  // test.
  const type = compareControl?.type || item.conditionalControl?.type
  if (!compareValue || !type) {
    // These two system ids are answered from the form and the colleague, not from a control of the
    // layout.
    if (type === EControlType.employee && compareControl?.id === ESystemFieldIds.createdBy) return form.createdBy
    if (type === EControlType.department && compareControl?.id === ESystemFieldIds.deptInCharge) {
      return proposingUnitId(form, colleague)
    }
    return getConditionValue(compareControl, lineId, form)
  }
  switch (type) {
    case EControlType.date:
    case EControlType.dateTime:
      // Milliseconds, or NaN for a text that can't be parsed; `order` then finds no order.
      return Date.parse(compareValue)
    case EControlType.budget:
      return getValueFromControlData(type, compareValue) ?? ''
    case EControlType.multiSelect:
    case EControlType.multiCheck:
      return compareValue.split(MULTI_CONTROL_DATA_SPLIT_CHAR)
    default:
      return compareValue
  }
}

// biome-ignore lint/suspicious/noDoubleEquals: a designer's 1000.0 must equal the number 1000, as it does on the web
const looselyEqual = (left: unknown, right: unknown) => left == right
const isPresent = (value: unknown) => !!value || looselyEqual(value, 0)

/** Below zero when the left is less; NaN when they can't be ordered. */
function order(left: unknown, right: unknown) {
  // `Number(null)` is 0, so without this an empty control would count as less than 5. NaN makes
  // all four comparisons of order false.
  if (!isPresent(left) || !isPresent(right)) return Number.NaN
  // Two texts go character by character, so "10" stands before "9". If either side is no text,
  // both are compared as numbers.
  if (typeof left === 'string' && typeof right === 'string') return left < right ? -1 : Number(left > right)
  return Number(left) - Number(right)
}

/** A text holds what stands in it, a list its elements. */
const holds = (left: unknown, wanted: unknown) =>
  typeof left === 'string' ? left.includes(String(wanted)) : [left].flat().some(own => looselyEqual(own, wanted))

export function checkConditionItem(
  item: ConditionItem,
  lineId: string | undefined,
  form: BpmForm,
  colleague: Colleague,
) {
  const left = getConditionValue(item.conditionalControl, lineId, form)
  const right = getComparisonValue(item, lineId, form, colleague)
  const Operator = EConditionOperatorType
  const hasValue = left !== null && left !== undefined
  // Both questions about presence come before the check for two empty sides, which would otherwise
  // answer false to `hasNoValue`.
  if (item.operator === Operator.hasValue) return hasValue
  if (item.operator === Operator.hasNoValue) return !hasValue
  // Null loosely equals undefined, so without this two empty sides would pass as equal.
  if (!left && !right) return false
  switch (item.operator) {
    case Operator.is:
    case Operator.equal:
      return looselyEqual(left, right)
    case Operator.isNot:
    case Operator.notEqual:
      // One empty side is enough to differ: nothing against "A" holds.
      return !looselyEqual(left, right)
    case Operator.less:
      return order(left, right) < 0
    case Operator.lessOrEqual:
      return order(left, right) <= 0
    case Operator.greater:
      return order(left, right) > 0
    case Operator.greaterOrEqual:
      return order(left, right) >= 0
    case Operator.contain:
      // Every wanted value must be there: a list of a, b and c contains a and b, a list of a and c
      // doesn't.
      return !!left && !!right && [right].flat().every(wanted => holds(left, wanted))
    case Operator.notContain:
      // No wanted value may be there, so a list of a and c fails this too when a and b are wanted.
      // An empty side fails both operators.
      return !!left && !!right && ![right].flat().some(wanted => holds(left, wanted))
    default:
      return true
  }
}

/** A group without entries holds. */
export function checkConditionGroup(
  group: ConditionGroup | null | undefined,
  lineId: string | undefined,
  form: BpmForm,
  colleague: Colleague,
): boolean {
  if (!group?.items?.length) return true
  const check = (entry: (typeof group.items)[number]) =>
    'condition' in entry && entry.condition
      ? checkConditionGroup(entry.condition, lineId, form, colleague)
      : checkConditionItem(entry as ConditionItem, lineId, form, colleague)
  // Any combine type other than `and` works as "or": one entry that holds is enough.
  return group.combineType === EConditionCombineType.and ? group.items.every(check) : group.items.some(check)
}
