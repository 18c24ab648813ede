import { type ApiResult, failureTexts, isLost, ServiceFailure } from '../../core/load/result.ts'
import { besideData, GraphqlFailure, type GraphqlResult } from './graphql.ts'

/*
 * Operations raise their failures. Many callers of the tasks service want what the service refused as a value instead:
 * one of the first four, put around a declaration, says in which form. A lost answer is thrown all the same.
 */

const catching =
  (give: (caught: ServiceFailure) => unknown) =>
  <Operation extends object>(operation: Operation) => {
    const call = operation as unknown as (...args: unknown[]) => Promise<unknown>
    const giveOrThrow = (caught: unknown) => {
      if (caught instanceof ServiceFailure && !isLost(caught)) return give(caught)
      throw caught
    }
    return Object.assign((...args: unknown[]) => call(...args).catch(giveOrThrow), operation) as Operation
  }

/** As the REST operations say it: `false` when it didn't work, nothing when the sign-in record has ended. */
const plainly = ({ status }: ServiceFailure) => (status === 401 ? undefined : false)

/** The caller learns only that it didn't work. */
export const quietly = catching(plainly)

/** What the service refuses comes in `errors` beside the data, any other failure as with `quietly`. */
export const withErrors = catching(caught => (caught instanceof GraphqlFailure ? besideData(caught) : plainly(caught)))

/** The failure itself, with the list `graphQLErrors` and a text to show. */
export const givingFailure = catching(caught =>
  caught instanceof GraphqlFailure ? caught : new GraphqlFailure({}, caught.message),
)

/** A refusal whose `message` lists the service's errors. Any other failure as with `quietly`. */
export const refusing = catching(caught =>
  caught instanceof GraphqlFailure ? { error: true, message: caught.graphQLErrors } : plainly(caught),
)

const isMissing = (value: unknown) =>
  value === undefined || value === null || value === false || (value as { success?: unknown }).success === false

/**
 * The root field as plain `data`, which is what `useLoad`, `usePagedList` and `useAction` know:
 * `useLoad(() => rootOf(VelmoraTask.getTaskById(id)), [id])`. A missing field and a change that the service
 * didn't make count as refusals, with the service's own words when it has any.
 */
export async function rootOf<Answer>(
  asked: Promise<GraphqlResult<string, Answer>>,
): Promise<ApiResult<{ data: Answer }>> {
  const result = await asked
  // Mostly a refusal without its words, after which a screen shows what holds by now.
  if (result === false) return { error: true, message: failureTexts.system }
  if (!result) return result
  if (result.error) {
    const { message } = result
    return { error: true, message: typeof message === 'string' ? message : message?.[0]?.message }
  }
  const [value] = Object.values(result.data)
  return isMissing(value) ? { error: true } : { data: value as Answer }
}
