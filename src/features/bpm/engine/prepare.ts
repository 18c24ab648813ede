import { nullToEmptyString } from '../../../services/tavro/constants.ts'
import type { ApiConfig, FormControl } from '../../../services/tavro/control.ts'
import {
  EAPIJsonDataFormat,
  EControlType,
  EDataListType,
  EFlowStatus,
  EFormDataBaseOn,
  EFormStatus,
  EFormValidationErrorType,
} from '../../../services/tavro/enums.ts'
import type { BpmFlow } from '../../../services/tavro/flow.ts'
import type { BpmForm, FormValidationError } from '../../../services/tavro/form.ts'
import type { StoredOption } from '../values/controlData.ts'
import {
  columnsOf,
  controlsOf,
  copyOf,
  entryOf,
  getControlFromSection,
  isTable,
  linesOf,
  type Person,
  placesOf,
} from './controls.ts'
import { defaultTableLineInfo, generateId, setLines } from './lines.ts'

export const checkCanCreateFormByFlow = (
  form: Pick<BpmForm, 'dataBaseOn'> | null | undefined,
  flow?: Pick<BpmFlow, 'status'> | null,
) =>
  flow?.status === EFlowStatus.active ||
  (flow?.status === EFlowStatus.notAllowCreateForm && form?.dataBaseOn?.type === EFormDataBaseOn.byProcess)

/** Shares nothing with the flow, which may start any number of forms. */
export function createNewForm(flow: BpmFlow, { fullName, zeniId, userId }: Person): BpmForm {
  const { totalColumn, guideline, sections, process, permission, costControl, usedBy, isTest, usedByGroupByLevel } =
    flow
  const createdAt = new Date().toISOString()
  return copyOf({
    ...{ totalColumn, guideline, sections, process, permission, costControl, usedBy, isTest },
    usedByGroupByLevel: usedByGroupByLevel instanceof Map ? Object.fromEntries(usedByGroupByLevel) : usedByGroupByLevel,
    allControls: [],
    id: '',
    description: '',
    status: EFormStatus.none,
    currentActions: [],
    followerSearchEntities: [],
    updateViewByZeniIds: [],
    flowId: flow.id ?? '',
    flowTitle: flow.title,
    baseOnFlowVersion: flow.flowVersion ?? nullToEmptyString,
    createdAt,
    dataBaseOn: { type: EFormDataBaseOn.byUser, sourceId: nullToEmptyString, createdAt },
    createdBy: zeniId,
    personInCharge: { fullName, zeniId, userId },
  })
}

/** What the controls of a form may ask: the company's sources, and those that its flow was designed with. */
export const knownSources = (apis: ApiConfig[] = [], flow?: Pick<BpmFlow, 'sections'> | null) => [
  ...apis,
  ...(flow ? controlsOf(flow) : []).flatMap(({ apiConfig }) => apiConfig ?? []),
]

/** A control that came with its `apiConfig` keeps it when no source is known: it says how a value is shown. */
export function setConfigForControl(control: FormControl, apis?: ApiConfig[]) {
  const config = control.controlConfig
  if (config?.dataSourceConfig?.dataListType !== EDataListType.api) return
  control.apiConfig = apis?.find(api => api.id === config.dataSourceConfig?.id) ?? control.apiConfig
  if (!config.apiJsonDataFormat && (!control.isReadOnly || control.type === EControlType.remoteData)) {
    config.apiJsonDataFormat = control.apiConfig?.jsonDataPath?.format ?? EAPIJsonDataFormat.nonePreviousSet
  }
}

/** Every control knows where it stands, and is closed until the rights open it. */
export function closeControls(form: BpmForm) {
  for (const { control, section, table } of placesOf(form).values()) {
    control.sectionId = section.id
    if (table) {
      control.tableId = table.id
      // Lines without the list of their ids would not be seen, and would be lost with the first new one.
      table.lineIds ??= [...new Set(columnsOf(table).flatMap(column => (column.itemInfo ?? []).map(one => one.lineId)))]
    }
    control.isReadOnly = true
    // A cell that came without its entry could not take a value.
    const lineIds = table?.lineIds ?? []
    if (lineIds.some(lineId => !entryOf(control, lineId))) {
      const others = (control.itemInfo ?? []).filter(entry => !lineIds.includes(entry.lineId))
      control.itemInfo = [...lineIds.map(lineId => entryOf(control, lineId) ?? defaultTableLineInfo(lineId)), ...others]
    }
  }
}

/** Manual option lists are the flow's of today, also in a draft that was saved before they changed. */
export function takeManualLists(form: BpmForm, flow: BpmFlow) {
  for (const control of controlsOf(form)) {
    const source = control.controlConfig?.dataSourceConfig
    const data = flow.controlsDictionary?.[control.id]?.controlConfig?.dataSourceConfig?.data
    if (data && source?.dataListType === EDataListType.manual) source.data = copyOf(data)
  }
}

/** Gives the tables of a new form their empty lines, at least one each. */
export function initControlData(form: BpmForm) {
  for (const table of controlsOf(form).filter(isTable)) {
    setLines(
      table,
      Array.from({ length: table.totalRow || 1 }, () => generateId('rowId')),
    )
  }
}

/** The service gets `allControls` and `controlsDictionary` too: they must not tell of other values than `sections`. */
export function updateControlCopies(form: BpmForm) {
  const copies = new Map((form.allControls ?? []).map(copy => [copy.id, copy]))
  for (const control of controlsOf(form)) copies.set(control.id, { ...copies.get(control.id), ...control })
  form.allControls = [...copies.values()]
  form.controlsDictionary = Object.fromEntries(copies)
}

function renamed(data: string, { optionValue, optionNameChanged }: FormValidationError) {
  const rename = (option: StoredOption) =>
    String(option?.value ?? option?.id) === String(optionValue) ? { ...option, text: optionNameChanged } : option
  try {
    const chosen = JSON.parse(data)
    return JSON.stringify(Array.isArray(chosen) ? chosen.map(rename) : rename(chosen))
  } catch {
    return data
  }
}

/** Gives chosen options the names that they now have at their source. What an option counts as in a sum is kept. */
export function updateDataSourceNameChanged(form: BpmForm, errors: FormValidationError[]) {
  for (const error of errors) {
    const control = getControlFromSection(error.controlId, form)
    if (!control || error.type !== EFormValidationErrorType.dataSourceChangedName || !error.optionNameChanged) continue
    for (const lineId of linesOf(control)) {
      const holder = entryOf(control, lineId) ?? control
      if (holder.data) holder.data = renamed(holder.data, error)
    }
  }
}
