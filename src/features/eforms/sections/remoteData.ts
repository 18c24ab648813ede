import { serviceOrigin } from '@/core/hosts'
import { answerOf } from '@/core/load/result'
import { selectJsonPath } from '@/core/text/jsonPath'
import { isServicePrefix, prefixProtocol } from '@/services/prefixProtocol'
import { CallApi } from '@/services/transport/callApi'
import type { Column, Line } from './content'

/** Workflow forms mean another service by "im_api". */
const addressOf = (apiId?: string) => (apiId === 'im_api' ? `${serviceOrigin('im')}/api` : prefixProtocol(apiId))

/** The one value that a column takes from another service. Nothing after any failure. */
export async function remoteValue({ apiInfo }: Column) {
  const { apiId, apiPath = '', xPath, fieldLabel = '' } = apiInfo ?? {}
  if (!isServicePrefix(apiId) || !xPath) return undefined
  try {
    const answer: { data?: unknown } = answerOf(await CallApi(addressOf(apiId) + apiPath, 'GET'))
    return answer.data ? (selectJsonPath(answer, xPath)[0] as Line | undefined)?.[fieldLabel] : undefined
  } catch {
    return undefined
  }
}
