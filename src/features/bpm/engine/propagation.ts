import { nullToEmptyString } from '../../../services/tavro/constants.ts'
import type { FormControl } from '../../../services/tavro/control.ts'
import { EControlType, EUsedByType } from '../../../services/tavro/enums.ts'
import { getAutoData, isDate } from './autoInput.ts'
import { getValueFromControl } from './conditions.ts'
import {
  cellKey,
  columnsOf,
  entryOf,
  getControlFromSection,
  isComputed,
  isHidden,
  isTable,
  linesOf,
  type Scope,
  sectionsOf,
  storedData,
} from './controls.ts'
import { dependenciesOf } from './dependencies.ts'
import { calculatorOf, equationOf, followCurrency } from './equation.ts'
import { setLines } from './lines.ts'
import { generateURL } from './urls.ts'
import { usedByVisibilitySetting, usedByVisibilitySettingForSection } from './visibility.ts'

type Step = 'visibility' | 'value' | 'url' | 'choice'
/** The lines in which a step is due; `undefined` among them means all. */
type Lines = Set<string | undefined>

const stepOf: Partial<Record<EUsedByType, Step>> = {
  [EUsedByType.visibilityCondition]: 'visibility',
  [EUsedByType.visibilityConditionSection]: 'visibility',
  [EUsedByType.autoInputControl]: 'value',
  [EUsedByType.controlAPIParam]: 'url',
  [EUsedByType.controlBudgetParameter]: 'url',
  [EUsedByType.controlDeptConfig]: 'choice',
  [EUsedByType.controlEmpConfig]: 'choice',
}

/** One pass settles a form without circles. Conditions that exclude each other need a second; then they are left. */
const maxPasses = 4

/** What only a service can fill: a cell with a new address, one that has appeared, one whose list's source changed. */
export type Need = { reason: 'url' | 'shown' | 'source'; control: FormControl; lineId?: string }

/**
 * One change and all that follows from it, in place. Say what has changed, then `settle`. Each item is worked out after
 * everything that it reads, so no half-way sum can hide a field and empty it. `spared` is what the user has just
 * filled: no circle computes or chooses over it. With `keepsValues` only visibility and addresses are written.
 */
export function propagation(
  scope: Scope,
  { spared, keepsValues }: { spared?: FormControl; keepsValues?: boolean } = {},
) {
  const { form, emptied } = scope
  const { order, usersOf, sourcesOf, isInCircle } = dependenciesOf(form)
  const due = new Map<string, Partial<Record<Step, Lines>>>()
  const changedIds = new Set<string>()
  /** Those that were empty before. */
  const filledIds = new Set<string>()
  /** Those that have their old value back: what was chosen by it came back too. */
  const restoredIds = new Set<string>()
  const needs: Need[] = []

  function addTriggeredControl(id: string, step: Step, lineId?: string) {
    const steps = due.get(id) ?? {}
    steps[step] = (steps[step] ?? new Set()).add(lineId)
    due.set(id, steps)
  }

  function changeRelative(source: FormControl, lineId?: string) {
    changedIds.add(source.id)
    for (const { usedById, usedType } of usersOf(source.id)) {
      const step = stepOf[usedType]
      const tableId = getControlFromSection(usedById, form)?.tableId
      // A column of another table reads the source's sum, in every line.
      if (step) addTriggeredControl(usedById, step, !tableId || tableId === source.tableId ? lineId : undefined)
    }
  }

  function setControlData(control: FormControl, lineId: string | undefined, data: string | null) {
    const holder = control.tableId ? entryOf(control, lineId) : control
    if (!holder || keepsValues) return
    const before = holder.data || nullToEmptyString
    holder.data = data
    if (!before && data) filledIds.add(control.id)
    if (before !== (data || nullToEmptyString)) changeRelative(control, lineId)
  }

  /** Lines have come or gone: sums and conditions outside the table follow. */
  function linesChanged(table: FormControl) {
    for (const { usedById, usedType } of columnsOf(table).flatMap(column => usersOf(column.id))) {
      const step = stepOf[usedType]
      const isOutside = getControlFromSection(usedById, form)?.tableId !== table.id
      if (isOutside && (step === 'value' || step === 'visibility')) addTriggeredControl(usedById, step)
    }
  }

  function hide(control: FormControl, lineId?: string) {
    if (keepsValues) return
    if (!isTable(control)) {
      const { url } = entryOf(control, lineId) ?? control
      const data = storedData(control, lineId)
      if (data) emptied?.set(cellKey(control.id, lineId), { data, url })
      return setControlData(control, lineId, nullToEmptyString)
    }
    if (control.lineIds && control.lineIds.length > 1) {
      const entries = columnsOf(control).map(column => column.itemInfo)
      emptied?.set(cellKey(control.id), { lineIds: control.lineIds, entries })
      setLines(control, control.lineIds.slice(0, 1))
      linesChanged(control)
    }
    for (const column of columnsOf(control)) hide(column, control.lineIds?.[0])
  }

  function restore(control: FormControl, lineId?: string) {
    const key = cellKey(control.id, lineId)
    const old = emptied?.get(key)
    if (!old || isHidden(control, form, lineId)) return
    emptied?.delete(key)
    if ('data' in old) {
      restoredIds.add(control.id)
      setControlData(control, lineId, old.data)
      // Its list may be another one by now.
      const holder = entryOf(control, lineId) ?? control
      if (holder.url === old.url) return
      holder.url = old.url
      return addTriggeredControl(control.id, 'url', lineId)
    }
    columnsOf(control).forEach((column, at) => {
      column.itemInfo = old.entries[at]
      addTriggeredControl(column.id, 'url')
      addTriggeredControl(column.id, 'visibility')
    })
    setLines(control, old.lineIds)
    linesChanged(control)
  }

  /** A computed value would otherwise stay empty until one of its operands changes. */
  function show(control: FormControl, lineId?: string) {
    restore(control, lineId)
    for (const column of columnsOf(control)) for (const line of linesOf(column)) show(column, line)
    addTriggeredControl(control.id, 'value', lineId)
    needs.push({ reason: 'shown', control, lineId })
  }

  function changeAutoInputValue(target: FormControl, lines: (string | undefined)[]) {
    const sources = sourcesOf(target.id, EUsedByType.autoInputControl)
    if (keepsValues || target === spared) return
    let compute: (lineId?: string) => string
    if (isDate(target)) {
      const tableIds = sources.map(id => getControlFromSection(id, form)?.tableId)
      if (!tableIds.some(tableId => !tableId || tableId === target.tableId)) return
      compute = lineId => getAutoData(target, lineId, form)
    } else {
      if (!equationOf(target).length || !(sources.length || isComputed(target)) || isInCircle(target.id)) return
      followCurrency(target, form)
      compute = calculatorOf(target, form)
    }
    for (const lineId of lines) if (!isHidden(target, form, lineId)) setControlData(target, lineId, compute(lineId))
  }

  /** The new list may not have it, but a slip that is put right leads back to the old one. */
  function keepChoice(target: FormControl, lineId: string | undefined, from: string, to: string) {
    if (keepsValues || target.type === EControlType.remoteData || isHidden(target, form, lineId)) return
    const data = storedData(target, lineId)
    const earlier = emptied?.get(`${cellKey(target.id, lineId)} ${to}`)
    emptied?.set(`${cellKey(target.id, lineId)} ${from}`, { data })
    if (!data && earlier && 'data' in earlier) setControlData(target, lineId, earlier.data)
  }

  function usedByAPI(target: FormControl, lines: (string | undefined)[], sourceLine?: string) {
    for (const lineId of lines) {
      const holder = entryOf(target, lineId) ?? target
      const url = generateURL(target, lineId ?? sourceLine, form, scope.colleague, scope.apis)
      if (url !== undefined && url === holder.url) continue
      if (url !== undefined) keepChoice(target, lineId, holder.url ?? nullToEmptyString, url)
      holder.url = url ?? holder.url
      if (target.type !== EControlType.budget) needs.push({ reason: 'url', control: target, lineId })
    }
    if (target.itemInfo?.some(entry => entry.url))
      target.urls = target.itemInfo.map(entry => entry.url ?? nullToEmptyString)
  }

  /** Somebody with several units gets none by default: the one that is then chosen for them must not cost the person. */
  const isUnitOf = (unitId: string, person: FormControl) =>
    filledIds.has(unitId) &&
    person.type === EControlType.employee &&
    sourcesOf(unitId, EUsedByType.controlDeptConfig).includes(person.id)

  /** A person or unit whose list comes from another control is chosen anew once that control has a new value. */
  function usedByEmpDeptConfig(target: FormControl, lines: (string | undefined)[], sourceLine?: string) {
    if (target === spared) return
    const sources = [EUsedByType.controlDeptConfig, EUsedByType.controlEmpConfig]
      .flatMap(type => sourcesOf(target.id, type))
      .filter(id => changedIds.has(id) && !restoredIds.has(id) && !isUnitOf(id, target))
      .flatMap(id => getControlFromSection(id, form) ?? [])
    if (!sources.length) return
    for (const lineId of lines) {
      const { url } = entryOf(target, lineId) ?? target
      const isStale = sources.some(source => {
        const differs = String(getValueFromControl(source, lineId ?? sourceLine) ?? '') !== (url ?? '')
        return differs && (!source.tableId || !target.tableId || !!url)
      })
      if (isStale) {
        emptied?.delete(cellKey(target.id, lineId))
        setControlData(target, lineId, nullToEmptyString)
      }
      needs.push({ reason: 'source', control: target, lineId })
    }
  }

  function work(id: string, control: FormControl | undefined) {
    const take = (step: Step) => {
      const steps = due.get(id)
      const marked = steps?.[step]
      if (!steps || !marked) return undefined
      delete steps[step]
      if (!Object.keys(steps).length) due.delete(id)
      const named = [...marked].filter(Boolean)
      const isWhole = !control?.tableId || marked.has(undefined)
      return { lines: control && isWhole ? linesOf(control) : named, sourceLine: named.at(-1) }
    }
    const visibility = take('visibility')
    if (!control) {
      const section = sectionsOf(form).find(section => section.id === id)
      if (section && visibility) usedByVisibilitySettingForSection(section, scope, { show, hide })
      return due.delete(id)
    }
    if (visibility) usedByVisibilitySetting(control, visibility.lines, scope, { show, hide })
    const value = take('value')
    if (value) changeAutoInputValue(control, value.lines)
    const url = take('url')
    if (url) usedByAPI(control, url.lines, url.sourceLine)
    const choice = take('choice')
    if (choice) usedByEmpDeptConfig(control, choice.lines, choice.sourceLine)
  }

  return {
    setControlData,
    linesChanged,
    /** Has the visibility, computed value and address of a section or control worked out, as if all that it reads had changed. */
    refresh(id: string, lineId?: string) {
      for (const step of ['visibility', 'value', 'url'] as const) addTriggeredControl(id, step, lineId)
    },
    settle() {
      for (let pass = 0; pass < maxPasses + order.length && due.size; pass++) {
        for (const id of order) {
          const steps = due.get(id)
          if (!steps) continue
          // What is shown stays as it is from here on, but no sum may be left behind its operands.
          if (pass >= maxPasses) delete steps.visibility
          if (pass >= maxPasses && (isInCircle(id) || !Object.keys(steps).length)) due.delete(id)
          else work(id, getControlFromSection(id, form))
        }
      }
      return needs
    },
  }
}
export type Propagation = ReturnType<typeof propagation>

/** Works out every section and control: once, when a form is prepared. */
export function triggerRelativeControlNew(scope: Scope, options?: { keepsValues: boolean }) {
  const change = propagation(scope, options)
  for (const id of dependenciesOf(scope.form).order) change.refresh(id)
  return change.settle()
}
