import type { ApiResult } from '@/core/load/result'

/** Whether a result brings data, and the service's message unless it is blank. */
export function checkData(result: ApiResult<{ data?: unknown }>) {
  const { data, error, message }: { data?: unknown; error?: boolean | null; message?: string } = result || {}
  return { isExitData: !!data && !error, message: message?.trim() ? message : null }
}

/** The rows of a list, which the services give bare, as `data` or as `shift`. */
export function convertData<Row>(value: Row[] | { data?: Row[] | null; shift?: Row[] | null }): Row[] {
  if (Array.isArray(value)) return value
  const rows = value.data ?? value.shift
  return rows?.length ? rows : []
}
