import { type ApiResult, dataOf, failureTexts, ServiceFailure, stopAtFailure } from './result'

/**
 * Before a record is sent, so that nobody undoes what a colleague has done since: reads it again and gives it, to build
 * from it what goes out. `stillAs(shown, VelmoraHr.getLeave(id), ({ status, note }) => [status, note])` fails when one
 * of these is no longer as the user saw it; with `onRefused: load.reload` the screen then shows how it is now.
 */
export async function stillAs<Data extends object>(
  shown: NoInfer<Data>,
  asked: Promise<ApiResult<{ data: Data | null }>>,
  part: (record: NoInfer<Data>) => unknown[],
): Promise<Data> {
  const now = dataOf(await asked.catch(stopAtFailure)) as Data
  if (JSON.stringify(part(now)) !== JSON.stringify(part(shown))) throw new ServiceFailure(failureTexts.quicker, 409)
  return now
}
