import { open } from '@/navigation/navigate'
import type { FormValidationError } from '@/services/tavro/form'
import type { FormSession } from '../engine/session'
import { faultyLines } from './faults'

const tableOf = (session: FormSession, tableId: string) => session.cell(tableId).control

export const openTableDetail = (session: FormSession, tableId: string) =>
  open('TableDetailScreen', { data: tableOf(session, tableId), getSession: () => session })

export const openLine = (session: FormSession, tableId: string, lineIndex?: number) =>
  open('FlowTableScreen', { control: tableOf(session, tableId), lineIndex, getSession: () => session })

/** The whole grid while a form is handled; while it is written, the line of the error. */
export function openTableEditor(session: FormSession, tableId: string, error?: FormValidationError) {
  const data = session.control(tableId)
  if (!data) return
  if (session.variant === 'detail') {
    return open('TableEditorScreen', { data, faultyColumnId: error?.controlId, getSession: () => session })
  }
  const lineId = error?.lineId || faultyLines(session, tableId)[0] || ''
  openLine(session, tableId, Math.max(0, data.lineIds?.indexOf(lineId) ?? 0))
}
