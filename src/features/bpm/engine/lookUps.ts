import type { Colleague } from '@/services/hr/employee'
import { loadColleague } from '@/services/hr/useColleague'
import { DEFAULT_PAGINATION_OPTIONS, nullToEmptyString, TAVRO_ID_HEADER } from '@/services/tavro/constants'
import type { ApiConfig, ControlOption, FormControl } from '@/services/tavro/control'
import { EControlType, EDepartmentListType, EEmployeeListType, EUsedByType } from '@/services/tavro/enums'
import type { BpmForm } from '@/services/tavro/form'
import { chosenOf, decodeControl } from '../values/controlData'
import { type ApiRow, askSource, optionOfRow, rowsOf, totalOf } from '../values/dataFromApi'
import { departmentOption, employeeOption } from '../values/initDataInTable'
import { entryOf, getControlFromSection, storedData } from './controls'
import { dependenciesOf } from './dependencies'
import { lacksParameters, pathOfPage, sourceOf } from './urls'

/** The text for a cell: known at once, or to be asked for. Nothing leaves the cell as it is. */
export type Filling = string | (() => Promise<string>) | undefined

type Source = [control: FormControl, form: BpmForm, apis: ApiConfig[] | undefined, lineId?: string]

/** Lines that have the same address share one request. */
export function createSourceReader() {
  const asked = new Map<string, Promise<{ rows: ApiRow[]; total: number }>>()

  function rowsAt(url: string, api: ApiConfig, formId: string) {
    const key = `${api.id} ${url}`
    const headers = [...(api.headers ?? []), { name: TAVRO_ID_HEADER, value: formId }]
    const read = async () => {
      const answer = await askSource(url, api, headers)
      const rows = rowsOf(answer, api)
      if (rows[0]?.error) throw new Error('The data source refused')
      return { rows, total: totalOf(answer) }
    }
    const answer = asked.get(key) ?? read().finally(() => asked.delete(key))
    asked.set(key, answer)
    return answer
  }

  return {
    remoteData(...[control, form, apis, lineId]: Source): Filling {
      const api = sourceOf(control, apis)
      const { url } = entryOf(control, lineId) ?? control
      if (!api) return () => Promise.reject(new Error('Nobody knows this data source'))
      if (!url) return undefined
      // The first row of the whole list would be the price of an item that nobody has chosen.
      if (lacksParameters(control, form, lineId)) return nullToEmptyString
      return async () => {
        const [row] = (await rowsAt(url, api, form.id)).rows
        return row ? JSON.stringify(optionOfRow(row, api)) : nullToEmptyString
      }
    },
    /** What the list at a choice's new address still has of it. */
    stillOffered(...[control, form, apis, lineId]: Source): Filling {
      const api = sourceOf(control, apis)
      const { url } = entryOf(control, lineId) ?? control
      const data = storedData(control, lineId)
      const chosen = chosenOf(control, data)
      if (!api || !url || !chosen.length) return undefined
      const isOffered = async ({ value, text }: ControlOption) => {
        // On the first page, or else by its name: the list may go on for long.
        for (const query of ['', text]) {
          const { rows, total } = await rowsAt(pathOfPage(control, url, form, lineId, { query }), api, form.id)
          if (rows.some(row => String(optionOfRow(row, api).value ?? row.id) === String(value))) return true
          if (total ? rows.length >= total : rows.length < DEFAULT_PAGINATION_OPTIONS.page_size) return false
        }
        return true
      }
      return async () => {
        const offered = await Promise.all(chosen.map(isOffered))
        const kept = chosen.filter((_, at) => offered[at])
        if (kept.length === chosen.length) return data
        return kept.length ? JSON.stringify(kept) : nullToEmptyString
      }
    },
  }
}

/** Somebody with acting positions has to choose their unit. */
const onlyUnit = (person: Colleague) => (person.actingPositions?.length ? undefined : departmentOption(person))

function ofPerson(
  zeniId: number | undefined,
  me: Colleague,
  optionOf: (person: Colleague) => object | undefined,
): Filling {
  const textOf = (person?: Colleague | null) => {
    const option = person && optionOf(person)
    return option ? JSON.stringify(option) : nullToEmptyString
  }
  if (!zeniId || zeniId < 0) return undefined
  return zeniId === me.zeniId ? textOf(me) : () => loadColleague(zeniId).then(textOf, () => nullToEmptyString)
}

/** The employee control from which a department control takes its unit. */
export const followedEmployee = (control: FormControl, form: BpmForm) =>
  dependenciesOf(form)
    .sourcesOf(control.id, EUsedByType.controlDeptConfig)
    .map(id => getControlFromSection(id, form))
    .find(source => control.type === EControlType.department && source?.type === EControlType.employee)

/** The default of an employee or department control while a form is written, and of a unit that follows a person. */
export function defaultOf(control: FormControl, form: BpmForm, me: Colleague, lineId?: string): Filling {
  const followed = followedEmployee(control, form)
  if (followed) return ofPerson(decodeControl(EControlType.employee, storedData(followed, lineId))?.value, me, onlyUnit)
  if (control.type === EControlType.employee) {
    const listType = control.controlConfig?.employeeConfig?.listType
    if (listType === EEmployeeListType.all) return ofPerson(me.zeniId, me, employeeOption)
    if (listType === EEmployeeListType.byCreator) return ofPerson(form.createdBy || me.zeniId, me, employeeOption)
  }
  if (control.type === EControlType.department) {
    const listType = control.controlConfig?.departmentConfig?.listType
    if (listType === EDepartmentListType.byCreator) return ofPerson(form.createdBy, me, onlyUnit)
    if (listType === EDepartmentListType.all || listType === EDepartmentListType.byEmp)
      return ofPerson(me.zeniId, me, onlyUnit)
  }
  return undefined
}
