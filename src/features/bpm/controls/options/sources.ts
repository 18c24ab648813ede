import { dataOf, failureTexts, ServiceFailure } from '@/core/load/result'
import { searchASCII } from '@/core/text/foldText'
import { SerializeParam } from '@/core/text/query'
import { VelmoraHr } from '@/services/hr'
import { findColleague } from '@/services/hr/useColleague'
import { VelmoraTavro } from '@/services/tavro'
import { TAVRO_ID_HEADER } from '@/services/tavro/constants'
import type { BudgetOption, ControlOption, FormControl } from '@/services/tavro/control'
import type { DataSourceRow } from '@/services/tavro/dataSource'
import { EControlType, EDataListType, EUsedByType } from '@/services/tavro/enums'
import { dependenciesOf } from '../../engine/dependencies'
import type { FormSession } from '../../engine/session'
import { pathOfPage, sourceOf } from '../../engine/urls'
import { chosenOf } from '../../values/controlData'
import { askSource, optionOfRow, rowsOf, totalOf } from '../../values/dataFromApi'
import { employeeOption } from '../../values/initDataInTable'
import type { Field } from '../field'
import { budgetOptions } from './choices'

/** An option as a sheet lists it. `parentId` and `caption` are never stored. */
export type Offer = BudgetOption & { parentId?: ControlOption['value']; caption?: string }
type Offers = { rows: Offer[]; totalCount?: number }

const { singleSelect, tree, employee, department, budget, remoteData } = EControlType

export const isApiList = ({ type, controlConfig }: FormControl) =>
  type === remoteData || controlConfig?.dataSourceConfig?.dataListType === EDataListType.api

/** The others come whole, and are searched on the device. */
export const isSearchedAtSource = (control: FormControl) =>
  control.type === employee || control.type === department || (control.type !== budget && isApiList(control))

/** A value that is a number counts as that in an equation. */
const counting = (option: ControlOption): ControlOption => {
  const computationValue = option.computationValue ?? Number(option.value)
  return Number.isFinite(computationValue) ? { ...option, computationValue } : option
}

/** The options that the form itself holds; nothing when they come from elsewhere. */
export function manualOptions({ session, control }: Field): Offer[] | undefined {
  const { type, controlConfig } = control
  const source = controlConfig?.dataSourceConfig
  const counts = session.variant === 'creating' || type === singleSelect
  if (source?.dataListType !== EDataListType.manual) return undefined
  const rows: (ControlOption & { label?: string })[] = (type !== tree && source.data) || []
  return rows.map(({ label, text, value, computationValue }) => {
    const option = { text: String(label ?? text ?? ''), value }
    return counts ? counting({ ...option, ...(computationValue != null && { computationValue }) }) : option
  })
}

const dataSources = new WeakMap<FormSession, Map<string, Promise<DataSourceRow[]>>>()

/** Asked once for a form, however many controls and lines use it. */
function dataSource(session: FormSession, id: string) {
  const known = dataSources.get(session) ?? new Map<string, Promise<DataSourceRow[]>>()
  dataSources.set(session, known)
  if (!known.has(id)) {
    const rows = VelmoraTavro.getDataSources(id).then(answer => dataOf(answer).data ?? [])
    known.set(id, rows)
    rows.catch(() => known.delete(id))
  }
  return known.get(id)!
}

async function fromDataSource({ session, control: { type, controlConfig } }: Field): Promise<Offers> {
  const id = controlConfig?.dataSourceConfig?.id
  const rows = id ? await dataSource(session, id) : []
  return {
    rows: rows.map(row => ({
      text: row.name ?? '',
      value: row.id,
      ...(type === singleSelect && { computationValue: row.value }),
      ...(type === tree && { parentId: row.group || row.parentId }),
    })),
  }
}

async function fromApi({ session, control, lineId, url }: Field, page: number, query: string): Promise<Offers> {
  const apiConfig = sourceOf(control, session.apis)
  if (!apiConfig) throw new ServiceFailure(failureTexts.usual)
  const path = pathOfPage(control, url || apiConfig.url, session.form, lineId, { page, query })
  const { id } = session.form
  const headers = [...(apiConfig.headers ?? []), ...(id ? [{ name: TAVRO_ID_HEADER, value: id }] : [])]
  const answer = await askSource(path, apiConfig, headers)
  return {
    rows: rowsOf(answer, apiConfig).map(row => {
      const { text, value = row.id as string } = optionOfRow(row, apiConfig)
      return control.type === singleSelect ? counting({ text, value }) : { text, value }
    }),
    totalCount: totalOf(answer) || 0,
  }
}

/** The choice in the control of that type which this one's list follows. */
function followed({ session, control, lineId }: Field, type: EControlType) {
  const { sourcesOf } = dependenciesOf(session.form)
  return [EUsedByType.controlDeptConfig, EUsedByType.controlEmpConfig]
    .flatMap(usedType => sourcesOf(control.id, usedType))
    .map(id => session.cell(id, session.control(id)?.tableId ? lineId : undefined))
    .flatMap(cell => (cell.control?.type === type ? chosenOf(cell.control, cell.data) : []))[0]?.value
}

async function people(field: Field, page: number, query: string): Promise<Offers> {
  const asked = SerializeParam({ page, query, departmentId: followed(field, department) })
  const { data, totalCount } = dataOf(await VelmoraHr.getListColleagueEmp(asked))
  const rows = data.map(person => ({
    ...employeeOption(person),
    caption: [person.userId, person.mainPosition?.jobtitleName ?? person.jobtitleName].filter(Boolean).join(' - '),
  }))
  return { rows, totalCount }
}

async function units(field: Field, query: string): Promise<Offers> {
  const zeniId = followed(field, employee)
  const person = zeniId ? await findColleague(zeniId) : undefined
  const positions = [person?.mainPosition ?? [], person?.actingPositions ?? []].flat()
  const found = positions.length
    ? positions
        .map(at => ({ id: at.departmentId, name: at.departmentName, code: at.departmentCode }))
        .filter(({ name }) => searchASCII(name, query))
    : dataOf(await VelmoraHr.searchDepartments(query)).data
  return { rows: found.map(({ id, name, code }) => ({ text: name ?? '', value: id, departmentCode: code ?? '' })) }
}

/** One page of what a control offers. It throws when the source fails. */
export async function askOptions(field: Field, page: number, query: string): Promise<Offers> {
  const { control, url } = field
  if (control.type === employee) return people(field, page, query)
  if (control.type === department) return units(field, query)
  if (control.type === budget)
    return { rows: budgetOptions(dataOf(await VelmoraTavro.getBudgets(url ?? '')).data ?? []) }
  if (isApiList(control)) return fromApi(field, page, query)
  return manualOptions(field) ? { rows: [] } : fromDataSource(field)
}
