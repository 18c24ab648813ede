/*
 * Lets React components draw from a `FormSession` that changes outside React. Each hook hands a
 * selector to `useFormValue`, which subscribes to the session, runs the selector again once the
 * session's version has moved, and keeps the previous result while the new one is alike. A
 * component thus redraws for its own cell, table or section, not for every change in the form.
 * Whether a section is shown is decided by one rule, shared by the section hook and the check for
 * messages in sight.
 */
import { useRef, useSyncExternalStore } from 'react'
import type { FormSection } from '@/services/tavro/control'
import type { FormValidationError } from '@/services/tavro/form'
import { columnsOf, hasHiddenStatus, isSectionHidden, placesOf, sectionsOf } from './controls'
import type { FormSession } from './FormSession'

const isRecord = (value: unknown): value is Record<string, unknown> =>
  !!value && typeof value === 'object' && !Array.isArray(value)

const sameItems = (first: unknown, second: unknown) =>
  Object.is(first, second) ||
  (Array.isArray(first) &&
    Array.isArray(second) &&
    first.length === second.length &&
    first.every((item, at) => Object.is(item, second[at])))

/**
 * Looks one level into records: `{ lineIds: ['a', 'b'] }` built anew is alike, but a fresh record
 * or list nested any deeper counts as a change.
 */
function alike(first: unknown, second: unknown) {
  if (!isRecord(first) || !isRecord(second)) return sameItems(first, second)
  const keys = Object.keys(first)
  return keys.length === Object.keys(second).length && keys.every(key => sameItems(first[key], second[key]))
}

/**
 * Redraws only when the answer differs: a value, a list, or a record of values and lists. Controls are changed in
 * place, so select what they hold (`control.data`), not the control.
 */
export function useFormValue<Value>(session: FormSession, select: (session: FormSession) => Value) {
  // The ref outlives a render, while `version` starts undefined in each one, so a new `select`
  // (say, for another id) is run at least once.
  const last = useRef<{ value: Value }>(undefined)
  let version: number | undefined
  const read = () => {
    if (!last.current || version !== session.version) {
      const value = select(session)
      // Keeping the old reference matters, as React compares snapshots by identity and would
      // redraw for an equal copy.
      if (!last.current || !alike(last.current.value, value)) last.current = { value }
      version = session.version
    }
    return last.current.value
  }
  return useSyncExternalStore(session.subscribe, read, read)
}

export const useCell = (session: FormSession, id: string, lineId?: string) =>
  useFormValue(session, () => session.cell(id, lineId))

export const useTable = (session: FormSession, tableId: string) =>
  useFormValue(session, () => {
    const { control: table, isHidden, isEditable } = session.cell(tableId)
    const columns = columnsOf(table).filter(column => column.name && !hasHiddenStatus(column))
    const allowed = table.controlConfig?.tableConfig?.editTableDataSetting
    const lineIds = table.lineIds ?? []
    // One such column, even one not shown, fixes the number of lines for the whole table.
    const isLocked =
      session.variant === 'detail' && columnsOf(table).some(column => column.preventEditAfterKeptMoneyType)
    // A missing setting allows adding; only an explicit `false` forbids it.
    const canAddLine = isEditable && !isLocked && allowed?.isAllowAddRow !== false
    return {
      table,
      lineIds,
      columns,
      currencies: columns.map(column => column.controlConfig?.currencyConfig),
      isHidden,
      isEditable,
      canAddLine,
      // A last line that couldn't come back can only be emptied.
      canDeleteLine:
        isEditable && !isLocked && allowed?.isAllowDeleteRow !== false && (canAddLine || lineIds.length > 1),
      hasError: session.hasError(tableId) || session.cell(tableId).isBudgetError,
    }
  })

/** Whoever fills a section also sees it. */
export const isSectionShown = ({ variant, isSectionOpen }: FormSession, section: FormSection) =>
  !isSectionHidden(section) && (variant === 'creating' || section.isView !== false || isSectionOpen(section.id))

/** Whether a message beneath the control would be read. */
export function isInSight(
  session: FormSession,
  { controlId, lineId }: Pick<FormValidationError, 'controlId' | 'lineId'>,
) {
  const place = placesOf(session.form).get(controlId)
  return !!place && !session.cell(controlId, lineId).isHidden && isSectionShown(session, place.section)
}

export const useSection = (session: FormSession, sectionId: string) =>
  useFormValue(session, ({ form }) => {
    // An unknown id gets an empty section, so callers needn't handle undefined.
    const section = sectionsOf(form).find(({ id }) => id === sectionId) ?? { id: sectionId, name: '', lines: [] }
    return {
      section,
      isShown: isSectionShown(session, section),
      isEditable: session.isSectionOpen(sectionId),
      hasError: session.hasError(sectionId),
    }
  })
