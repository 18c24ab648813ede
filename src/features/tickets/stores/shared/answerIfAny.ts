import { type ApiResult, dataIfAny } from '@/core/load/result'

/** For settings that a company may not have: a refusal counts as none, a lost connection is a failure. */
export const answerIfAny = async <Data>(asked: Promise<ApiResult<{ data: Data }>>) =>
  dataIfAny(Promise.resolve(await asked))
