import {
  type ComplexAutoInputItem,
  type ControlOption,
  type FormControl,
  type FormSection,
  isControl,
} from '../../src/services/tavro/control.ts'
import { EControlType, EDataListType, EOperator } from '../../src/services/tavro/enums.ts'
import type { FormDesign } from '../../src/services/tavro/flow.ts'

type Form = Pick<FormDesign, 'sections'>
type Data = string | null | undefined

export const cellsOf = (sections: FormSection[]) => sections.flatMap(({ lines }) => lines!.flat().filter(isControl))
/** Each table is followed by its columns. */
export const controlsOf = (sections: FormSection[]) =>
  cellsOf(sections).flatMap(cell => [cell, ...(cell.controls ?? [])])

export const controlIn = (form: Form, id?: string) => controlsOf(form.sections!).find(control => control.id === id)
export const isEmpty = (data: Data) => !data || ['{}', '[]', 'null'].includes(data)
/** A column's values from top to bottom; the one value of any other control. */
export const valuesOf = (control?: FormControl) => control?.itemInfo?.map(({ data }) => data) ?? [control?.data]

export function optionIn(data: Data): Partial<ControlOption> {
  try {
    return JSON.parse(data ?? '') ?? {}
  } catch {
    return {}
  }
}

/** By control id; a table's value is the list of its lines. An option of a manual list is named by its text. */
export type Values = Record<string, unknown>

function stored({ type, controlConfig }: FormControl, value: unknown) {
  if (value === undefined) return ''
  const list = controlConfig?.dataSourceConfig
  const named = (text: unknown) => list?.data?.find(option => option.text === text)
  if (list?.dataListType === EDataListType.manual) {
    const isSeveral = type === EControlType.multiSelect || type === EControlType.multiCheck
    return JSON.stringify(isSeveral ? (value as string[]).map(named) : named(value)) ?? String(value)
  }
  return typeof value === 'object' ? JSON.stringify(value) : String(value)
}

const numberIn = (data: Data) => optionIn(data).computationValue ?? (Number(data) || 0)

/** Works out the equations from top to bottom, as the web form would have. */
function compute(form: Form) {
  const controls = new Map(controlsOf(form.sections!).map(control => [control.id, control]))
  for (const control of controls.values()) {
    const resultOf = (items: ComplexAutoInputItem[], line?: number): number =>
      items.reduce((left, { operator, value, control: named, items: inner }) => {
        const operand = controls.get(named?.id ?? '')
        const isInLine = line !== undefined && operand?.tableId === control.tableId
        const all = isInLine ? [operand?.itemInfo?.[line]?.data] : value ? [value] : valuesOf(operand)
        const right = inner ? resultOf(inner, line) : all.reduce((total: number, data) => total + numberIn(data), 0)
        if (operator === EOperator.multi) return left * right
        if (operator === EOperator.div) return left / right
        return operator === EOperator.minus ? left - right : left + right
      }, 0)
    const items = control.controlConfig?.complexAutoInput?.items
    if (!items) continue
    const dataIn = (line?: number) => {
      const result = resultOf(items, line)
      return result && Number.isFinite(result) ? String(result) : ''
    }
    if (!control.itemInfo) control.data = dataIn()
    for (const [index, line] of control.itemInfo?.entries() ?? []) line.data = dataIn(index)
  }
}

/** Writes sample values into a form. A table that has no lines yet and gets none is given one empty line. */
export function fill(form: Form, values: Values) {
  for (const control of controlsOf(form.sections!)) {
    const value = values[control.id]
    if (control.controls && (value || !control.lineIds)) {
      const lines = (value as Values[] | undefined) ?? [{}]
      const lineIds = lines.map((_, index) => `rowId-${control.id}-${index + 1}`)
      Object.assign(control, { lineIds, totalRow: lines.length })
      for (const column of control.controls) {
        column.itemInfo = lineIds.map((lineId, index) => ({ lineId, data: stored(column, lines[index]![column.id]) }))
      }
    } else if (value !== undefined) control.data = stored(control, value)
  }
  compute(form)
}
