import type { Colleague } from '@/services/hr/employee'
import { loadColleague } from '@/services/hr/useColleague'
import { nullToEmptyString } from '@/services/tavro/constants'
import type { DepartmentOption, EmployeeOption, FormControl } from '@/services/tavro/control'
import { EControlType, EDepartmentListType, EEmployeeListType } from '@/services/tavro/enums'
import type { BpmForm } from '@/services/tavro/form'

type Somebody = Colleague | null | undefined

export const employeeOption = ({ fullName, zeniId, userId }: Colleague): EmployeeOption => ({
  text: fullName,
  value: zeniId,
  userId,
})

/** Somebody's main unit. */
export const departmentOption = ({ mainPosition: at }: Colleague): DepartmentOption | undefined =>
  at ? { text: at.departmentName, value: at.departmentId, departmentCode: at.departmentCode } : undefined

type OptionOf = (person: Colleague) => object | undefined
const dataOf = (person: Somebody, optionOf: OptionOf) => JSON.stringify((person && optionOf(person)) ?? {})

async function fetched(zeniId: number | undefined, optionOf: OptionOf) {
  if (!zeniId || zeniId < 0) return nullToEmptyString
  return dataOf(await loadColleague(zeniId).catch(() => undefined), optionOf)
}

/** What a column of people or units holds in a new line. It never fails: a cell without a default is empty. */
export async function initDataInTable(
  control: FormControl | null | undefined,
  colleague: Somebody,
  form: BpmForm,
): Promise<string> {
  if (control?.type === EControlType.department) {
    const listType = control.controlConfig?.departmentConfig?.listType
    if (listType === EDepartmentListType.byCreator) return fetched(form.createdBy, departmentOption)
    if (listType === EDepartmentListType.byEmp && !colleague?.mainPosition) {
      return fetched(colleague?.zeniId, departmentOption)
    }
    if (listType === EDepartmentListType.all || listType === EDepartmentListType.byEmp) {
      return dataOf(colleague, departmentOption)
    }
  }
  if (control?.type === EControlType.employee) {
    const listType = control.controlConfig?.employeeConfig?.listType
    if (listType === EEmployeeListType.all) return dataOf(colleague, employeeOption)
    if (listType === EEmployeeListType.byCreator) return fetched(form.createdBy, employeeOption)
  }
  return nullToEmptyString
}
