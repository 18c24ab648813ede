import { type EformProperty, type EformSection, lineNumberKey } from '@/services/eform/section'

export type Line = Record<string, unknown>
export type Column = EformProperty & { keyConfig: string }

/** A section that is no table has its values as one line. A table without `lines` has had nothing entered. */
export type Content = { isTable: boolean; columns: Column[]; lines?: Line[]; totals?: Line }

/** Nothing for what can't be read. */
export function readJson<Value = Line>(text: unknown): Value | undefined {
  try {
    return JSON.parse(text as string) ?? undefined
  } catch {
    return undefined
  }
}

type UiEntry = { 'ui:widget'?: string; 'ui:options'?: { columns?: Record<string, Partial<EformProperty>> } }

function in_table(fields: Column[], ui: UiEntry, data: Line | undefined): Content {
  const options = ui['ui:options']?.columns
  const columns = (options ? fields : [])
    .map((field): Column => ({ ...field, ...options?.[field.keyConfig] }))
    .filter(column => column.keyConfig === lineNumberKey || !column.isHideColum)
  if (!Array.isArray(data?.bodyDatas)) return { isTable: true, columns, totals: {} }
  const totals = (data.totalData ?? {}) as Line
  return { isTable: true, columns, lines: data.bodyDatas, totals: Object.keys(totals).length ? totals : undefined }
}

const out_table = (fields: Column[], data: Line | undefined): Content => ({
  isTable: false,
  columns: fields.filter(field => !field.isHideColum),
  lines: [data ?? {}],
})

/** What the two schemas of a section say. */
export function configSection({ id, uiJsonSchema, formDataJsonSchema, properties }: EformSection): Content {
  const ui = readJson<Record<string, UiEntry | undefined>>(uiJsonSchema)
  if (!ui) return { isTable: false, columns: [] }
  const fields = (properties ?? []).map(field => ({ ...field, keyConfig: field.key?.split('.').at(-1) ?? '' }))
  const data = readJson(readJson(formDataJsonSchema)?.[id])
  const entry = ui[id]
  return entry?.['ui:widget'] === 'ef_table' ? in_table(fields, entry, data) : out_table(fields, data)
}
