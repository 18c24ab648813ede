import type { Colleague } from '@/services/hr/employee'
import { nullToEmptyString } from '@/services/tavro/constants'
import type { ApiConfig, Currency, FormControl } from '@/services/tavro/control'
import { EControlType, EFormStatus, EFormValidationErrorType } from '@/services/tavro/enums'
import type { BpmFlow } from '@/services/tavro/flow'
import type { BpmForm, FormValidationError } from '@/services/tavro/form'
import { type ControlValueOf, encodeControl, isControlNullData } from '../values/controlData'
import { getUnique } from '../values/lists'
import { removeSpecialKey } from '../values/texts'
import { creatorSectionIds } from './actions'
import { budgetMarks, type RefusedCell, refusedCells } from './budgetMarks'
import { type Cell, type ErrorBudget, noBudgetError } from './cell'
import {
  cellKey,
  columnsOf,
  controlsOf,
  copyOf,
  type Emptied,
  entryOf,
  getControlFromSection,
  getTableId,
  isComputed,
  isHidden,
  linesOf,
  placesOf,
  sectionsOf,
  storedData,
} from './controls'
import { dependenciesOf } from './dependencies'
import { editControlCurrencyConfig, followCurrency } from './equation'
import { indexErrors } from './errors'
import { isFreshLine } from './filled'
import { createFiller } from './filler'
import { createJobs } from './jobs'
import { knownSources, setConfigForControl, updateControlCopies, updateDataSourceNameChanged } from './prepare'
import { propagation, triggerRelativeControlNew } from './propagation'
import { hasEditRight, isTypable, setIsEditSections } from './rights'
import { dropFreshLines, insertLine, keepLines } from './tableEdits'
import { isVerdict, stillHolds, validateForm } from './validate'

type Setup = {
  variant: 'detail' | 'creating'
  /** The session's own copy. */
  form: BpmForm
  stored?: BpmForm
  flow?: BpmFlow | null
  colleague: Colleague
  apis?: ApiConfig[]
  selectedActionIds?: string[]
  defaultCurrency?: Currency
  isNew?: boolean
}

/**
 * One form while it is on screen; made by `openForm` or `startForm`. The form is changed in place and every listener
 * is told: each then compares the few values that it shows (`useForm.ts`), which costs far less than copying the form.
 */
export class FormSession {
  readonly variant: Setup['variant']
  readonly colleague: Colleague
  readonly apis: ApiConfig[]
  /** As the service gave it, before anybody filled in anything here. */
  readonly stored?: BpmForm
  form: BpmForm
  selectedActionIds: string[] = []
  errorBudget = noBudgetError
  /** The controls, columns and tables in which the user has changed something. */
  editedIds = new Set<string>()
  emptied: Emptied = new Map()
  version = 0

  private readonly setup: Setup
  private readonly listeners = new Set<() => void>()
  private readonly jobs = createJobs(() => this.publish())
  private readonly filler: ReturnType<typeof createFiller>
  private indexedErrors: ReturnType<typeof indexErrors>
  private refused: RefusedCell[] = []
  private marks = { version: 0, keys: new Set<string>() }
  private isTyping = false
  private isEdited = false
  private openSectionIds = new Set<string>()
  /** While a table is edited on trial: what was written elsewhere meanwhile, such as an upload that ended. */
  private trial?: { tableId: string; redo: Map<string, () => void> }

  constructor(setup: Setup) {
    this.setup = setup
    this.variant = setup.variant
    this.colleague = setup.colleague
    this.apis = knownSources(setup.apis, setup.flow)
    this.form = setup.form
    this.stored = setup.stored
    this.indexedErrors = indexErrors([], this.form)
    this.filler = createFiller(this, this.jobs, this.variant === 'creating')
    this.selectRounds(setup.selectedActionIds ?? [])
    triggerRelativeControlNew(this, { keepsValues: !setup.isNew })
    if (this.variant === 'detail') return
    for (const control of controlsOf(this.form))
      for (const lineId of linesOf(control)) {
        // A draft has its defaults, but may lack what a source didn't deliver then.
        const isMissing = control.type === EControlType.remoteData && isControlNullData(storedData(control, lineId))
        if (setup.isNew || isMissing) this.filler.fillNew(control, lineId)
      }
  }

  get errors() {
    return this.indexedErrors.list
  }

  /** What would be lost with this session. A file on its way counts too. */
  get hasInputData() {
    return this.isEdited || this.jobs.isUploading()
  }
  set hasInputData(isEdited) {
    this.isEdited = isEdited
  }

  /** A look-up or an upload is under way. */
  get isBusy() {
    return this.jobs.isBusy()
  }

  /** The cells in sight whose last look-up failed. What they hold, if anything, belongs to a former choice. */
  private get failedCells() {
    return controlsOf(this.form).flatMap(control =>
      linesOf(control)
        .filter(lineId => this.jobs.stateOf(cellKey(control.id, lineId)) === 'failed')
        .filter(lineId => !isHidden(control, this.form, lineId))
        .map(lineId => ({ control, lineId })),
    )
  }

  /** One of them that must not be sent so. Whoever can fill it in can also leave it empty. */
  get outdated(): FormValidationError | undefined {
    const found = this.failedCells.find(
      ({ control, lineId }) => isTypable(control, this.form) || !isControlNullData(storedData(control, lineId)),
    )
    if (!found) return undefined
    const { control, lineId } = found
    const { id: controlId, tableId } = control
    return { id: cellKey(controlId, lineId), controlId, tableId, lineId, type: EFormValidationErrorType.none }
  }

  subscribe = (listener: () => void) => {
    this.listeners.add(listener)
    return () => void this.listeners.delete(listener)
  }

  control = (id: string | undefined) => getControlFromSection(id, this.form)

  /** Of a section, table or control, or of anything in it. */
  hasError = (id: string) => this.indexedErrors.isIn(id)

  isSectionOpen = (id: string) => this.openSectionIds.has(id)

  cell = (id: string, lineId?: string): Cell => {
    const control = this.control(id) ?? ({ id, isReadOnly: true } as FormControl)
    const hidden = isHidden(control, this.form, lineId)
    const lookUp = this.jobs.stateOf(cellKey(id, lineId))
    // A unit that was picked stands there once its code is known.
    const isAwaited = control.type === EControlType.department && lookUp === 'loading'
    return {
      control,
      data: storedData(control, lineId),
      url: (entryOf(control, lineId) ?? control).url ?? nullToEmptyString,
      currency: control.controlConfig?.currencyConfig ?? undefined,
      isHidden: hidden,
      isEditable: !hidden && isTypable(control, this.form),
      isComputed: isComputed(control),
      error: this.indexedErrors.of(id, lineId),
      hasCurrencyError: this.indexedErrors.flagsCurrency(id),
      isBudgetError: this.isRefused(id, lineId),
      lookUp: control.type === EControlType.remoteData || isAwaited ? lookUp : undefined,
    }
  }

  /** Takes the value as the control has it. A cell that is hidden or gone takes nothing: an upload may end late. */
  setValue = (id: string, value: ControlValueOf<EControlType> | undefined, lineId?: string) => {
    const control = this.control(id)
    if (!control || isHidden(control, this.form, lineId)) return
    if (this.trial && getTableId(id, this.form) !== this.trial.tableId) {
      this.trial.redo.set(cellKey(id, lineId), () => this.setValue(id, value, lineId))
    }
    const line = control.tableId ? lineId : undefined
    const key = cellKey(id, line)
    this.jobs.cancel(key)
    const change = propagation(this, { spared: control })
    change.setControlData(control, line, this.encode(control, value))
    const needs = change.settle().filter(need => need.control !== control)
    this.filler.afterTyping(needs)
    this.edited(control, line)
  }

  /** Takes a value once it is known, unless the cell has been given another by then. */
  setLater = (id: string, value: Promise<ControlValueOf<EControlType>>, lineId?: string) => {
    this.jobs.start(cellKey(id, this.control(id)?.tableId ? lineId : undefined), async () => {
      const known = await value
      return () => this.setValue(id, known, lineId)
    })
    this.isEdited = true
    this.publish()
  }

  /** The form takes the text at once, and its field draws it. Everybody else is told when the letter has shown. */
  type = (id: string, text: string, lineId?: string) => {
    this.isTyping = true
    try {
      this.setValue(id, text, lineId)
    } finally {
      this.isTyping = false
    }
    requestAnimationFrame(() => requestAnimationFrame(this.tell))
  }

  setCurrency = (id: string, currency?: Currency | null) => {
    const control = this.control(id)
    if (!control) return
    editControlCurrencyConfig(control, currency ?? this.setup.defaultCurrency)
    for (const other of dependenciesOf(this.form).order.map(this.control)) {
      if (other && isComputed(other)) followCurrency(other, this.form)
    }
    this.edited(control)
  }

  insertLine = (tableId: string, afterIndex?: number) => {
    const table = this.control(tableId)
    if (!table) return ''
    const { lineId, needs } = insertLine(this, table, afterIndex, this.variant === 'detail')
    this.filler.serve(needs.filter(need => need.lineId !== lineId))
    for (const column of columnsOf(table)) this.filler.fillNew(column, lineId)
    this.edited(table)
    return lineId
  }

  deleteLine = (tableId: string, index: number) => this.keepLines(tableId, (_, at) => at !== index)
  deleteAllLines = (tableId: string) => this.keepLines(tableId, () => false)

  isFreshLine = (tableId: string, lineId: string) => {
    const table = this.control(tableId)
    return !!table && isFreshLine(table, lineId, this)
  }

  /** What keeps the form from being sent. If nothing does, the lines go that nobody has filled in: they are none. */
  finish = () => {
    const errors = this.validate()
    if (errors.length) return errors
    this.filler.serve(dropFreshLines(this))
    return this.validate()
  }

  /** Gives the way back, for an editor that is left without saving. */
  checkpoint = (tableId: string) => {
    const { errors, isEdited } = this
    const editedIds = [...this.editedIds]
    const sections = copyOf(this.form.sections)
    const emptied = new Map(this.emptied)
    const restoreJobs = this.jobs.checkpoint()
    const redo = new Map<string, () => void>()
    this.trial = { tableId, redo }
    return () => {
      this.trial = undefined
      this.emptied = emptied
      this.form = { ...this.form, sections: copyOf(sections) }
      this.isEdited = isEdited
      this.editedIds = new Set(editedIds)
      this.indexedErrors = indexErrors(errors, this.form)
      restoreJobs()
      for (const write of redo.values()) write()
      this.publish()
    }
  }

  setProps = (props: Partial<Omit<BpmForm, 'sections' | 'usedBy'>>) => {
    this.form = { ...this.form, ...props }
    this.publish()
  }

  selectRounds = (selectedActionIds: string[]) => {
    const { form, colleague } = this
    const create = this.variant === 'creating'
    const mayFill = (id: string) =>
      create
        ? creatorSectionIds(form).includes(id)
        : form.status === EFormStatus.inProgress && hasEditRight(form, colleague.zeniId, selectedActionIds, id)
    this.selectedActionIds = selectedActionIds
    setIsEditSections({ form, flow: this.setup.flow, selectedActionIds, colleague, create })
    this.openSectionIds = new Set(
      sectionsOf(form)
        .map(({ id }) => id)
        .filter(mayFill),
    )
    for (const { control, section } of placesOf(form).values()) {
      if (create) section.isView = false
      if (!this.isSectionOpen(section.id)) control.isReadOnly = true
      setConfigForControl(control, this.apis)
    }
    this.indexedErrors = indexErrors([], form)
    this.publish()
  }

  track = this.jobs.track
  flush = this.jobs.flush

  lookUp = (id: string, lineId?: string) => {
    const control = this.control(id)
    if (control) this.filler.serve([{ reason: 'url', control, lineId }])
    this.publish()
  }

  /** What the service refused last time stays marked beside new errors, but doesn't keep the form from being sent. */
  validate = () => {
    const { errors } = validateForm(this)
    this.indexedErrors = indexErrors(errors.length ? getUnique([...errors, ...this.errors], 'id') : [], this.form)
    this.publish()
    return errors
  }

  setErrors = (errors: FormValidationError[]) => {
    updateDataSourceNameChanged(this.form, errors)
    this.indexedErrors = indexErrors(errors, this.form)
    this.publish({ prunesErrors: false })
  }

  /** Marks what a budget check has refused, until it is changed, and gives the cells. */
  setErrorBudget = (errorBudget: ErrorBudget = noBudgetError) => {
    this.errorBudget = errorBudget
    this.refused = refusedCells(this.form, errorBudget)
    this.publish({ prunesErrors: false })
    return this.refused
  }

  /** The form as it is sent. */
  snapshot = () => {
    const form = copyOf(this.form)
    // A draft that is opened again asks for these once more.
    for (const { control, lineId } of this.variant === 'creating' ? this.failedCells : []) {
      const copy = control.type === EControlType.remoteData && getControlFromSection(control.id, form)
      if (copy) (entryOf(copy, lineId) ?? copy).data = nullToEmptyString
    }
    updateControlCopies(form)
    return form
  }

  private encode({ type, tableId }: FormControl, value: ControlValueOf<EControlType> | undefined) {
    const data = encodeControl(type, value)
    if (this.variant === 'creating') return data === null || (data === '{}' && !value) ? nullToEmptyString : data
    return tableId && (type === EControlType.textBox || type === EControlType.textArea) ? removeSpecialKey(data) : data
  }

  private keepLines(tableId: string, isKept: (lineId: string, index: number) => boolean) {
    const table = this.control(tableId)
    if (!table?.lineIds) return
    this.filler.serve(keepLines(this, table, table.lineIds.filter(isKept)))
    this.edited(table)
  }

  private edited({ id, tableId }: FormControl, lineId?: string) {
    this.isEdited = true
    this.editedIds.add(id)
    // Whether the new value will do is for the next attempt to say.
    const errors = this.errors.filter(
      error =>
        !isVerdict(error) ||
        ![id, tableId].includes(error.controlId) ||
        (!!lineId && !!error.lineId && error.lineId !== lineId),
    )
    if (errors.length < this.errors.length) this.indexedErrors = indexErrors(errors, this.form)
    this.publish()
  }

  /** By a budget check. Of a cell, of any in a column, or of any in a table. */
  private isRefused(id: string, lineId?: string) {
    if (this.refused.length && this.marks.version !== this.version) {
      this.marks = { version: this.version, keys: budgetMarks(this.refused, this.form) }
    }
    return this.refused.length > 0 && this.marks.keys.has(cellKey(id, lineId))
  }

  private publish({ prunesErrors = true } = {}) {
    this.version++
    const errors = this.errors.filter(
      error =>
        !prunesErrors ||
        stillHolds(error, this.form) ||
        (error.isBudgetError && this.isRefused(error.controlId, error.lineId)),
    )
    if (errors.length < this.errors.length) this.indexedErrors = indexErrors(errors, this.form)
    if (!this.isTyping) this.tell()
  }

  private tell = () => {
    for (const listener of [...this.listeners]) listener()
  }
}
