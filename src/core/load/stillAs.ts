import { type ApiResult, dataOf, failureTexts, ServiceFailure, stopAtFailure } from './result'

/** The address of a file, alone or in a text. What pages have after their "?" says where they lead. */
const signedFile = /(https?:\/\/[^\s"'<>\\?/]+\/[^\s"'<>\\?]+\.(?!html?\?|php|aspx?\?|jsp)\w+)\?[^\s"'<>\\]*/g
/** By these lists name people, places and files. Their order says nothing, unlike that of the parts compared. */
const isId = (value: unknown) => typeof value !== 'object' && /^(\d+|[\da-f-]{24,36}|https?:\S+)$/i.test(String(value))

/**
 * A service may write the same thing in two ways: nothing as null, as '' or [], or not at all, ids as numbers or texts and
 * in another order, and a file's address with another signature.
 */
function plain(key: string, value: unknown) {
  if (typeof value === 'number') return String(value)
  if (typeof value === 'string') return value.replace(signedFile, '$1') || undefined
  if (!key || !Array.isArray(value)) return value ?? undefined
  return !value.length ? undefined : value.every(isId) ? [...value].sort() : value
}
const textOf = (parts: unknown[]) => JSON.stringify(parts, plain)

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
  if (textOf(part(now)) !== textOf(part(shown))) throw new ServiceFailure(failureTexts.quicker, 409)
  return now
}
