import type { Load } from '@/core/load/useLoad'

/** The same load with the rows that a list shows of it: `withRows(load, all => all.filter(isFound))`. */
export const withRows = <Value, Row>(
  load: Load<Value>,
  rowsOf: (value: Value) => Row[] | null | undefined,
): Load<Row[]> => ({
  ...load,
  value: load.value && (rowsOf(load.value) ?? []),
})
