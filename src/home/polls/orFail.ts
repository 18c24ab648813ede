import { type ApiResult, answerOf, ServiceFailure } from '../../core/result'

/** Whatever goes wrong, the user reads the same few words. */
export async function orFail<Answer>(result: Promise<ApiResult<Answer>>) {
  try {
    return answerOf(await result)
  } catch {
    throw new ServiceFailure('Có lỗi xảy ra.')
  }
}
