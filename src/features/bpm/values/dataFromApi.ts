import { answerOf, failureTexts, ServiceFailure } from '@/core/load/result'
import { selectJsonPath } from '@/core/text/jsonPath'
import { api_call_common } from '@/services/tavro/apiCallCommon'
import type { ApiConfig, ControlOption } from '@/services/tavro/control'
import { EAPIMethodType } from '@/services/tavro/enums'

export type ApiRow = Record<string, unknown>

/** The rows in a source's answer: where its JSONPath says, else where our own lists have them. */
export const rowsOf = (answer: unknown, { jsonDataPath }: ApiConfig) =>
  selectJsonPath(answer, jsonDataPath?.xPath || '$.data.data')
    .flat()
    .filter((row): row is ApiRow => !!row && typeof row === 'object')

/** How many rows the whole list has, where the source says so. */
export const totalOf = (answer: unknown) => Number((answer as { data?: { totalCount?: unknown } }).data?.totalCount)

export const optionOfRow = (row: ApiRow, { jsonDataPath }: ApiConfig): ControlOption => ({
  value: row[jsonDataPath?.value ?? 'value'] as ControlOption['value'],
  text: String(row[jsonDataPath?.text ?? 'text'] ?? ''),
})

/** A source's whole answer. It throws when the source fails. */
export async function askSource(path: string, config: ApiConfig, headers = config.headers, body: unknown = null) {
  const url = config.id ? path.replace('{configId}', encodeURIComponent(config.id)) : path
  const service = config.apiId === 'default' ? null : config.apiId || 'bpm_api'
  const method = config.methodType === EAPIMethodType.POST ? 'POST' : 'GET'
  const answer = await api_call_common(method, body, service, url, headers ?? [])
  // A stranger's 401 is a failed source, not the end of our session.
  if (!answer && service === null) throw new ServiceFailure(failureTexts.usual)
  return answerOf(answer)
}
