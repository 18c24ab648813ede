/** What a service says instead of an answer. */
export type Refusal = { error: true; message?: string; status?: number; error_code?: unknown }

/**
 * What every service operation resolves to: the answer as it came, a refusal, `false` when the service
 * broke (500), nothing when the sign-in record ended (401). Only a lost answer is thrown: the connection broke, a
 * gateway gave up waiting for the service, or what came can't be read.
 */
export type ApiResult<Answer> = (Answer & { error?: false | null; message?: string }) | Refusal | false | undefined

export const failureTexts = {
  usual: 'Có lỗi xảy ra. Vui lòng thử lại.',
  system: 'Lỗi hệ thống, vui lòng thử lại sau!',
  offline: 'Không có kết nối. Vui lòng kiểm tra mạng rồi thử lại.',
  signedOut: 'Phiên đăng nhập hết hạn. Vui lòng đăng nhập lại!',
  quicker: 'Người khác vừa thay đổi nội dung này. Vui lòng xem lại trước khi gửi.',
  unsure: 'Mất kết nối khi đang gửi. Có thể đã gửi thành công, vui lòng xem lại danh sách trước khi gửi lại.',
  onlyEarlier: 'Nội dung gửi trước đó đã được lưu. Thay đổi sau đó không được gửi.',
}

/** A failure with the text to show for it. */
export class ServiceFailure extends Error {
  status?: number
  constructor(message: string, status?: number) {
    super(message)
    this.status = status
  }
}

/** The answer, or a `ServiceFailure` with what the user should read. */
export function answerOf<Answer>(result: ApiResult<Answer>): Answer {
  if (result === undefined || result === null) throw new ServiceFailure(failureTexts.signedOut, 401)
  if (result === false) throw new ServiceFailure(failureTexts.system, 500)
  if (typeof result === 'object' && 'error' in result && result.error) {
    const { message, status } = result as Refusal
    if (message === noRecord.message) throw new ServiceFailure(failureTexts.signedOut, 401)
    throw new ServiceFailure(typeof message === 'string' && message.trim() ? message : failureTexts.usual, status)
  }
  return result as Answer
}

/** What nearly every answer carries as `data`. An answer without it is not what we asked for. */
export function dataOf<Data>(result: ApiResult<{ data: Data }>): Data {
  const answer = answerOf(result)
  if (typeof answer !== 'object' || answer.data === undefined || answer.data === null) {
    throw new ServiceFailure(failureTexts.usual)
  }
  return answer.data
}

/** For what a screen can do without: its data, or nothing after any failure. */
export const dataIfAny = <Data>(asked: Promise<ApiResult<{ data: Data }>>) => asked.then(dataOf).catch(() => undefined)

/** Several answers as one, for `useLoad`: `allOf({ leave: VelmoraHr.getLeave(id), types: VelmoraHr.getTypes() })`. */
export async function allOf<Data extends object>(
  asked: {
    [Name in keyof Data]: Promise<ApiResult<{ data: Data[Name] }>>
  },
) {
  const entries = Object.entries<Promise<ApiResult<{ data: unknown }>>>(asked)
  const found = await Promise.all(entries.map(async ([name, answer]) => [name, dataOf(await answer)]))
  return { data: Object.fromEntries(found) as Data }
}

/** One call for each item, all at once; gives the items for which it didn't work, with the reason to show for each. */
export async function failedOf<Item, Answer>(items: Item[], send: (item: Item) => Promise<ApiResult<Answer>>) {
  const results = await Promise.allSettled(items.map(async item => answerOf(await send(item))))
  return results.flatMap((result, index) =>
    result.status === 'rejected' ? [{ item: items[index]!, reason: failureText(result.reason) }] : [],
  )
}

/** Browsers throw a TypeError, phones their own. */
const isOffline = (caught: unknown) =>
  caught instanceof Error &&
  !(caught instanceof ServiceFailure) &&
  /fetch|network/i.test(`${caught.name} ${caught.message}`)

/**
 * The answer got lost: nobody knows whether the service has done it. A gateway that gives up waiting for the service
 * answers with 502 or 504.
 */
export const isLost = (caught: unknown) =>
  isOffline(caught) ||
  (caught as Error | undefined)?.name === 'SyntaxError' ||
  (caught instanceof ServiceFailure && (caught.status === 502 || caught.status === 504))

/**
 * For what comes before the sending, such as reading a record again or uploading its files: `asked.catch(stopAtFailure)`.
 * A connection that is lost there mustn't read as if something had been sent.
 */
export const stopAtFailure = (caught: unknown): never => {
  throw isLost(caught) ? new ServiceFailure(failureText(caught), 500) : caught
}

/** The service, or a check before it, said no. What the screen shows may be out of date. */
export const isRefused = (caught: unknown) =>
  caught instanceof ServiceFailure && caught.status !== 401 && caught.status !== 500

const { offline, signedOut, quicker, unsure } = failureTexts

/**
 * The text for anything that was caught: failures bring their own, a lost connection and odd answers get one. `ours`
 * stands in place of what the service said, but never hides that the connection or the session is gone.
 */
export function failureText(caught: unknown, ours?: string): string {
  const text = caught instanceof ServiceFailure ? caught.message : isOffline(caught) ? offline : failureTexts.usual
  return ours && ![offline, signedOut, quicker, unsure].includes(text) ? ours : text
}

/** The result of a call for which nobody is signed in. */
export const noRecord = { error: true, message: 'get access token fail' } as const satisfies Refusal
