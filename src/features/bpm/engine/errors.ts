import type { BpmForm, FormValidationError } from '@/services/tavro/form'
import { placesOf } from './controls'

/** A list of errors, with what each cell, table and section asks of it at every change answered at once. */
export function indexErrors(list: FormValidationError[], form: BpmForm) {
  const byControl = new Map<string, Map<string, FormValidationError>>()
  const holderIds = new Set<string | undefined>()
  for (const error of list) {
    const lines = byControl.get(error.controlId) ?? new Map()
    if (!lines.has(error.lineId || '')) lines.set(error.lineId || '', error)
    byControl.set(error.controlId, lines)
    const place = placesOf(form).get(error.controlId)
    holderIds.add(error.controlId).add(place?.table?.id).add(place?.section.id)
  }
  const currencyIds = new Set(list.flatMap(error => error.relativeControls ?? []).map(({ id }) => id))
  return {
    list,
    /** An error that names no line is one of every line. */
    of(id: string, lineId?: string) {
      const lines = byControl.get(id)
      return lineId ? (lines?.get(lineId) ?? lines?.get('')) : lines?.values().next().value
    },
    isIn: (id: string) => holderIds.has(id),
    flagsCurrency: (id: string) => currencyIds.has(id),
  }
}
