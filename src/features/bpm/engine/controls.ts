import type { Colleague } from '../../../services/hr/employee.ts'
import { nullToEmptyString } from '../../../services/tavro/constants.ts'
import {
  type ApiConfig,
  type FormControl,
  type FormSection,
  isControl,
  type TableLineInfo,
} from '../../../services/tavro/control.ts'
import {
  EControlType,
  EControlVisibilityStatus,
  EFormStatus,
  ESectionVisibilityStatus,
} from '../../../services/tavro/enums.ts'
import type { BpmForm } from '../../../services/tavro/form.ts'

export type Layout = Pick<BpmForm, 'sections'>
/** A live control and what it stands in. */
type Place = { control: FormControl; section: FormSection; table?: FormControl }

/** What the service gets is JSON, so nothing is lost that it would see. */
export const copyOf = <Value>(value: Value): Value => JSON.parse(JSON.stringify(value))

const noSections: FormSection[] = []
export const sectionsOf = ({ sections }: Layout) => sections ?? noSections
export const cellsOf = (section: FormSection) => (section.lines ?? []).flat().filter(isControl)
export const columnsOf = (table: FormControl) => (table.controls ?? []).filter(isControl)
export const isTable = (control: FormControl) => control.type === EControlType.table
export const isComputed = (control: FormControl) => !!control.controlConfig?.complexAutoInput?.isActive
export const isSubmitted = ({ status }: Pick<BpmForm, 'status'>) => !!status && status !== EFormStatus.draft

// The layout of a form never changes, only what its controls hold.
const placesBySections = new WeakMap<object, Map<string, Place>>()

/** Every control by its id, in the order of the layout; a table's columns stand before the table. */
export function placesOf(form: Layout) {
  const sections = sectionsOf(form)
  let places = placesBySections.get(sections)
  if (!places) {
    places = new Map()
    for (const section of sections) {
      for (const control of cellsOf(section)) {
        for (const column of columnsOf(control)) places.set(column.id, { control: column, section, table: control })
        places.set(control.id, { control, section })
      }
    }
    placesBySections.set(sections, places)
  }
  return places
}

export const controlsOf = (form: Layout) => [...placesOf(form).values()].map(place => place.control)

/** All that people read before they decide on a form. */
export const contentOf = (form: BpmForm) => [
  form.flowTitle,
  form.description,
  form.personInCharge?.zeniId,
  form.departmentInCharge?.departmentId,
  ...controlsOf(form).map(({ data, itemInfo, controlConfig }) =>
    JSON.stringify([data || '', itemInfo?.map(entry => entry.data || ''), controlConfig?.currencyConfig?.code])
      // A file's address may end otherwise in every answer.
      .replace(/(url\\*":\\*"[^"\\?]*)\?[^"\\]*/g, '$1'),
  ),
]

/** The live control: the one inside `sections`, not its copy in `allControls`. */
export const getControlFromSection = (id: string | undefined, form: Layout | undefined) =>
  id && form ? placesOf(form).get(id)?.control : undefined

export const getTableId = (id: string, form: Layout) => placesOf(form).get(id)?.table?.id ?? ''

// A list of entries is replaced whenever a line comes or goes.
const entriesByList = new WeakMap<object, Map<string, TableLineInfo>>()

export function entryOf({ itemInfo }: FormControl, lineId?: string) {
  if (!itemInfo || !lineId) return undefined
  let entries = entriesByList.get(itemInfo)
  if (!entries) {
    entries = new Map(itemInfo.map(entry => [entry.lineId, entry]))
    entriesByList.set(itemInfo, entries)
  }
  return entries.get(lineId)
}

export const cellKey = (id: string, lineId?: string) => `${id} ${lineId ?? ''}`

/** The stored text of a control, or of one line of a column. */
export const storedData = (control: FormControl, lineId?: string) =>
  (entryOf(control, lineId) ?? control).data ?? nullToEmptyString

/** Nobody has changed it since the form was opened. A line that has come since has nothing to be changed. */
export function isAsStored(column: FormControl, lineId: string | undefined, { stored }: Pick<Scope, 'stored'>) {
  const old = getControlFromSection(column.id, stored)
  return !old || !entryOf(old, lineId) || storedData(old, lineId) === storedData(column, lineId)
}

/** The lines in which a control holds a value: those of a column, and for any other one line without an id. */
export const linesOf = (control: FormControl): (string | undefined)[] =>
  control.tableId ? (control.itemInfo ?? []).map(entry => entry.lineId) : [undefined]

export const hasHiddenStatus = (item?: Pick<FormControl, 'visibilityStatus'>) =>
  item?.visibilityStatus === EControlVisibilityStatus.hide ||
  item?.visibilityStatus === EControlVisibilityStatus.hideColumn

export const isSectionHidden = (section: FormSection) => section.visibilityStatus === ESectionVisibilityStatus.hide

/** By its own condition, or by that of its line, table or section. */
export function isHidden(control: FormControl, form: Layout, lineId?: string) {
  const place = placesOf(form).get(control.id)
  return (
    !place || isSectionHidden(place.section) || [control, place.table, entryOf(control, lineId)].some(hasHiddenStatus)
  )
}

/** Doubles make 0.30000000000000004 of 0.1 + 0.2: drops such a tail, and leaves every other number as it is. */
export function withoutNoise(value: number) {
  if (Number.isInteger(value)) return value
  const short = Number(value.toPrecision(15))
  return short === Number(value.toPrecision(14)) ? short : value
}

/** For the row of totals. What is no number adds nothing. */
export const columnTotal = (column?: FormControl) =>
  withoutNoise((column?.itemInfo ?? []).reduce((total, entry) => total + (Number(entry.data) || 0), 0))

/** What hiding has emptied, by cell and table: a slip that is mended must cost nobody's answers. */
export type Emptied = Map<
  string,
  { data: string; url?: string } | { lineIds: string[]; entries: FormControl['itemInfo'][] }
>

/** Whom and what the engine works for. What comes into sight again takes its value back from `emptied`. */
export type Scope = {
  form: BpmForm
  /** The form as it came. */
  stored?: BpmForm
  colleague?: Person | null
  apis?: ApiConfig[]
  emptied?: Emptied
}
export type Person = Pick<Colleague, 'zeniId' | 'fullName' | 'userId' | 'mainPosition' | 'actingPositions'>

/** Of a submitted form its own, whoever looks at it; until then the writer's. */
export const proposingUnitId = (form: BpmForm, colleague: Scope['colleague']) =>
  isSubmitted(form) ? form.departmentInCharge?.departmentId : colleague?.mainPosition?.departmentId
