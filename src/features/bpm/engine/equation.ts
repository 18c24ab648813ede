import { nullToEmptyString } from '../../../services/tavro/constants.ts'
import type { ComplexAutoInputItem, Currency, FormControl } from '../../../services/tavro/control.ts'
import { EControlType, EOperator, ESourceType } from '../../../services/tavro/enums.ts'
import { type BpmForm, defaultCurrencyOf } from '../../../services/tavro/form.ts'
import { getControlFromSection, isHidden, linesOf, storedData, withoutNoise } from './controls.ts'
import { evaluate, getOperator } from './evaluate.ts'

/** Stands for an operand that can't be read, so that the evaluator refuses the text. */
const unreadable = '?'

export const equationOf = (control: FormControl) => control.controlConfig?.complexAutoInput?.items ?? []

/** Never with an exponent: 1e-7 would read as 1 minus 7. */
function plainText(value: number) {
  const [digits = '', exponent] = String(Math.abs(value)).split('e')
  if (exponent === undefined) return String(value)
  const bare = digits.replace('.', '')
  const shift = Number(exponent)
  return (value < 0 ? '-' : '') + (shift < 0 ? `0.${'0'.repeat(-shift - 1)}${bare}` : bare.padEnd(shift + 1, '0'))
}

/** What is stored of a result. A division by zero has none. */
export const numberText = (value: number | null | undefined) =>
  typeof value === 'number' && Number.isFinite(value) ? plainText(withoutNoise(value)) : nullToEmptyString

function operandText(value: number) {
  if (!Number.isFinite(value)) return unreadable
  return value < 0 ? `(${plainText(value)})` : plainText(value)
}

function numberOf(control: FormControl, data: string | null | undefined) {
  if (!data || control.type !== EControlType.singleSelect) return Number(data ?? 0)
  try {
    return Number(JSON.parse(data)?.computationValue ?? 0)
  } catch {
    return Number.NaN
  }
}

/**
 * Gives the text of a control's equation for one line after another. A column outside the control's own table counts
 * as its sum, 0 without lines, which is added up once: make a new one when values have changed.
 */
export function getComplexAutoInputEquation(target: FormControl, form: BpmForm) {
  const sums = new Map<FormControl, number>()

  function operandOf({ sourceType, value, control: named }: ComplexAutoInputItem, lineId?: string) {
    if (sourceType === ESourceType.inputValue) return value?.trim() ? Number(value) : undefined
    const control = sourceType === ESourceType.controlData ? getControlFromSection(named?.id, form) : undefined
    if (!control?.tableId) return control?.data ? numberOf(control, control.data) : undefined
    if (control.tableId === target.tableId) return numberOf(control, storedData(control, lineId))
    if (!sums.has(control)) {
      sums.set(
        control,
        withoutNoise((control.itemInfo ?? []).reduce((sum, entry) => sum + numberOf(control, entry.data), 0)),
      )
    }
    return sums.get(control)
  }

  function recursiveComplexAutoInputEquation(items: ComplexAutoInputItem[], lineId?: string): string {
    const pieces = items.map(item => {
      const sign = item.operator ? getOperator(item.operator) : ''
      const operand = operandOf(item, lineId)
      const nested = item.items?.length ? `(${recursiveComplexAutoInputEquation(item.items, lineId)})` : ''
      if (operand !== undefined) return sign + operandText(operand) + nested
      if (nested) return sign + nested
      if (item.operator === EOperator.plus || item.operator === EOperator.minus) return `${sign}0`
      // Left open, "5 * nothing + 3" would read as 5 * +3.
      return sign && sign + unreadable
    })
    return pieces.join('')
  }

  return (lineId?: string) => recursiveComplexAutoInputEquation(equationOf(target), lineId)
}

/** Gives the text to store for one line after another: empty where the equation has no result. */
export function calculatorOf(target: FormControl, form: BpmForm) {
  const equation = getComplexAutoInputEquation(target, form)
  return (lineId?: string) => numberText(evaluate(equation(lineId)))
}

/** A computed value as people see it: whole, or with two decimals. */
export function roundForDisplay(data: string | null | undefined) {
  const value = Number(data)
  if (!data || !Number.isFinite(value)) return nullToEmptyString
  const rounded = Number(value.toFixed(2))
  return Number.isInteger(rounded) ? plainText(rounded) : value.toFixed(2)
}

/** The currency controls and columns that an equation reads; one may be there twice. */
export function getCurrencyControlsInAutoInput(items: ComplexAutoInputItem[], form: BpmForm): FormControl[] {
  return items.flatMap(item => {
    const control = item.sourceType === ESourceType.controlData && getControlFromSection(item.control?.id, form)
    const nested = getCurrencyControlsInAutoInput(item.items ?? [], form)
    return control && control.type === EControlType.currency ? [control, ...nested] : nested
  })
}

const holdsAmount = (control: FormControl, form: BpmForm) =>
  linesOf(control).some(lineId => !isHidden(control, form, lineId) && !!Number(storedData(control, lineId)))

/** The amounts that an equation adds up. One that is hidden, empty or zero may be in any currency. */
export const amountsOf = (target: FormControl, form: BpmForm) =>
  getCurrencyControlsInAutoInput(equationOf(target), form).filter(control => holdsAmount(control, form))

/** A control without a currency of its own has the form's usual one. */
const currencyOf = (control: FormControl, form: BpmForm) =>
  control.controlConfig?.currencyConfig ?? defaultCurrencyOf(form.systemSetting)

/** "Tạm ứng (USD), Chi phí (VND)" */
export const namesWithCurrency = (ids: { id: string }[] | null | undefined, form: BpmForm) =>
  (ids ?? [])
    .flatMap(({ id }) => getControlFromSection(id, form) ?? [])
    .map(control => `${control.name} (${currencyOf(control, form)?.code ?? 'chưa có đơn vị'})`)
    .join(', ')

export const haveMixedCurrencies = (controls: FormControl[], form: BpmForm) =>
  new Set(controls.map(control => currencyOf(control, form)?.code)).size > 1

export function editControlCurrencyConfig(control: FormControl, currency: Partial<Currency> | null | undefined) {
  control.controlConfig = { ...control.controlConfig, currencyConfig: (currency ?? {}) as Currency }
}

/** A computed amount has the currency of what it is computed from, and none when those differ. */
export function followCurrency(target: FormControl, form: BpmForm) {
  const amounts = amountsOf(target, form)
  const sources = amounts.length ? amounts : getCurrencyControlsInAutoInput(equationOf(target), form)
  const isMixed = haveMixedCurrencies(sources, form)
  if (!isMixed && (!sources.length || target.type !== EControlType.currency)) return
  const currency = isMixed ? undefined : sources.flatMap(source => source.controlConfig?.currencyConfig ?? [])[0]
  if (currency?.code !== target.controlConfig?.currencyConfig?.code) editControlCurrencyConfig(target, currency)
}
