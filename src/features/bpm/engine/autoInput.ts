/*
 * Works out the text that a control gets from its `autoInput` setting: a fixed number, a date
 * moved by days and hours, or one sum on two operands. `getAutoData` chooses the way and reads the
 * operands from the form through `getSectionFieldInfoData`; `moveDate` and `calculateAutoValue`
 * then do the arithmetic. Nothing is written to the form here, so storing the text is up to the
 * caller.
 */
import { nullToEmptyString } from '../../../services/tavro/constants.ts'
import type { AutoInputSetting, FormControl } from '../../../services/tavro/control.ts'
import { EControlType, EOperator, ESourceType } from '../../../services/tavro/enums.ts'
import type { BpmForm } from '../../../services/tavro/form.ts'
import { entryOf, getControlFromSection } from './controls.ts'
import { numberText } from './equation.ts'

export const isDate = ({ type }: FormControl) => type === EControlType.date || type === EControlType.dateTime
const isNumber = ({ type }: FormControl) => type === EControlType.number || type === EControlType.currency

/** A column is read in the target's own line; from outside the tables it counts as its sum. */
function getSectionFieldInfoData(
  field: AutoInputSetting['leftField'],
  target: FormControl,
  form: BpmForm,
  lineId?: string,
) {
  const control = getControlFromSection(field?.fieldId, form)
  if (!control?.tableId || !control.itemInfo?.length) return control?.data
  if (target.tableId) return entryOf(control, lineId)?.data
  // An entry without data adds 0: "2", null and "3" make 5.
  return control.itemInfo.reduce((sum, entry) => sum + Number(entry.data ?? 0), 0)
}

function calculateAutoValue(left: number, right: number, operator?: EOperator) {
  if (operator === EOperator.plus) return left + right
  if (operator === EOperator.minus) return left - right
  if (operator === EOperator.multi) return left * right
  return operator === EOperator.div ? left / right : undefined
}

/** By calendar days, then by hours, on the device's clock. */
function moveDate(from: string, { operator, rightAddByValue: by }: AutoInputSetting) {
  if (!by || (operator !== EOperator.plus && operator !== EOperator.minus)) return nullToEmptyString
  const sign = operator === EOperator.plus ? 1 : -1
  const date = new Date(from)
  // A day past the end of the month rolls over: 30 January plus 3 days is 2 February.
  date.setDate(date.getDate() + sign * (by.days ?? 0))
  date.setHours(date.getHours() + sign * (by.hours ?? 0))
  // `toISOString` throws on an invalid date, hence the check before it.
  return Number.isNaN(date.getTime()) ? nullToEmptyString : date.toISOString()
}

/** The simple automatic value as it is stored; empty when there is none. */
export function getAutoData(control: FormControl, lineId: string | undefined, form: BpmForm) {
  const setting = control.controlConfig?.autoInput
  if (setting?.autoType === ESourceType.inputValue && isNumber(control) && setting.directValue) {
    return numberText(Number(setting.directValue))
  }
  if (setting?.autoType !== ESourceType.controlData) return nullToEmptyString
  const left = getSectionFieldInfoData(setting.leftField, control, form, lineId)
  // Dates leave here, before the right field is read. A column's sum is a number, so a date
  // control that gets one goes on and ends empty below.
  if (left && isDate(control) && typeof left === 'string') return moveDate(left, setting)
  // The fixed value steps in only when the right field yields nothing.
  const right = getSectionFieldInfoData(setting.rightField, control, form, lineId) || setting.directValue
  if (!left || !right || !isNumber(control)) return nullToEmptyString
  return numberText(calculateAutoValue(Number(left), Number(right), setting.operator))
}
