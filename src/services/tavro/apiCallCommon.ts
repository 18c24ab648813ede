import { prefixProtocol } from '../prefixProtocol'
import { callJson } from '../transport/callApi'

/**
 * Calls a service by its prefix, or without one the whole address that stands in `path`: the data sources of
 * workflow forms are written by whoever designs the form, so the transport decides where token and key may go.
 */
export const api_call_common = (
  method: string = 'GET',
  body?: unknown,
  prefix?: string | null,
  path = '',
  extraHeaders: { name: string; value: string }[] = [],
) =>
  callJson(
    prefix === null || prefix === undefined ? path : prefixProtocol(prefix) + path,
    method,
    method === 'GET' ? undefined : body,
    { headers: Object.fromEntries(extraHeaders.map(({ name, value }) => [name, value])) },
  )
