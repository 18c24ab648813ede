import { EBMSCostControlField } from '../../../services/tavro/enums.ts'
import type { BpmForm } from '../../../services/tavro/form.ts'
import type { CostControlSetup } from '../../../services/tavro/process.ts'
import { controlsOf, isTable } from './controls.ts'

const isCostField = (name: string): name is EBMSCostControlField => Object.hasOwn(EBMSCostControlField, name)

/** The ids of the controls behind the fields that a budget check names. */
export const getValuesFromCostControlFieldSetup = (fields: readonly string[], costControl?: CostControlSetup | null) =>
  costControl ? fields.filter(isCostField).map(field => costControl[field]?.value ?? '') : []

/** The budget is checked line by line across these tables, so those that have lines must have equally many. */
export function validateTablesContainCostControlField(form?: BpmForm | null) {
  const tables = form ? controlsOf(form).filter(control => isTable(control) && control.isCostControlField) : []
  const lengths = new Set(tables.map(table => table.lineIds?.length).filter(Boolean))
  return { isValid: !!form && lengths.size <= 1, tablesContainCostControlField: tables }
}
