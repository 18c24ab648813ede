import { type ApiResult, dataOf, failureTexts, ServiceFailure } from './result'

/**
 * Before a record is sent, so that nobody undoes what a colleague has done since: reads it again and gives it, to build
 * from it what goes out. `stillAs(shown, VelmoraHr.getLeave(id), ['status', 'note'])` fails when one of these fields is
 * no longer as the user saw it; with `onRefused: load.reload` the screen then shows how it is now.
 */
export async function stillAs<Data extends object, Name extends keyof Data>(
  shown: Pick<Data, Name>,
  asked: Promise<ApiResult<{ data: Data }>>,
  names: Name[],
) {
  const now = dataOf(await asked)
  const textOf = (record: Pick<Data, Name>) => JSON.stringify(names.map(name => record[name] ?? null))
  if (textOf(now) !== textOf(shown)) throw new ServiceFailure(failureTexts.quicker, 409)
  return now
}
