import { dataOf } from '@/core/load/result'
import { readHtml } from '@/kit/html/readHtml'
import type { Colleague } from '@/services/hr/employee'
import { loadColleague } from '@/services/hr/useColleague'
import { VelmoraTask } from '@/services/tasks'
import type { TFTicket } from '@/services/tasks/internalRequest'
import { TFTicketStatus } from '@/services/tasks/internalRequestRules'
import type { TFCategory } from '@/services/tasks/requestCategory'
import { rootOf } from '@/services/transport/graphqlResult'
import type { RequestRow } from '../shared/requestRow'
import { type ListQuery, queryOfTab } from './listQuery'

export type ListedRequest = RequestRow & {
  /** Its text without markup. */
  words: string
  userReject?: Colleague | null
}
type Found = { data: TFTicket[]; totalCount: number }

const ask = async ({ managementDepartmentIds, ...query }: ListQuery, page: number): Promise<Found> =>
  dataOf(await rootOf(VelmoraTask.getTFTicketsPaging({ ...query, page }, managementDepartmentIds)))

const personOf = async (zeniId?: number) => (zeniId && (await loadColleague(zeniId))) || null

function wordsOf(html: string) {
  const parts: string[] = []
  const part = (name: string) => /^(p|div|br|li|td|h\d)$/.test(name) && parts.push(' ')
  readHtml(html, { text: text => parts.push(text), open: ({ name }) => part(name), close: part })
  return parts.join('').replace(/\s+/g, ' ').trim()
}

async function asRow(request: TFTicket, categories: TFCategory[]): Promise<ListedRequest> {
  const rejecter = request.status === TFTicketStatus.rejected ? request.activities?.at(-1)?.to?.operatorId : undefined
  const [userCreate, userReject] = await Promise.all([personOf(request.createdBy), personOf(rejecter)])
  const ticketCategory = categories.find(({ id }) => id === request.ticketCategoryId) ?? null
  return { ...request, ticketCategory, userCreate, userReject, words: wordsOf(request.originalContent?.content ?? '') }
}

/** Where one list screen gets its rows. Every answer for a tab tells `onCount` how many the tab holds. */
export function requestSource(me: Colleague | null | undefined, onCount: (keyTab: string, count: number) => void) {
  let categories: Promise<TFCategory[]> | undefined
  const loadCategories = () =>
    (categories ??= rootOf(VelmoraTask.getAllTFCategory(true))
      .then(dataOf)
      .catch(failure => {
        categories = undefined
        throw failure
      }))

  async function withNames(asked: Promise<Found>) {
    const [{ data, totalCount }, known] = await Promise.all([asked, loadCategories()])
    return { data: { data: await Promise.all(data.map(request => asRow(request, known))), totalCount } }
  }

  const latest = new Map<string, Promise<Found>>()
  const askedJustNow = new Map<string, Promise<Found>>()
  /** A tab's count and its first page are one question: wanted at the same moment, it is asked once. */
  function askTab(keyTab: string, page: number) {
    const question = `${keyTab} ${page}`
    const running = askedJustNow.get(question)
    if (running) return running
    const asked = ask(queryOfTab(keyTab, me), page)
    askedJustNow.set(question, asked)
    Promise.resolve().then(() => askedJustNow.delete(question))
    latest.set(keyTab, asked)
    asked.then(
      ({ totalCount }) => latest.get(keyTab) === asked && onCount(keyTab, totalCount),
      // The count stays as it was; a tab that is open shows the failure.
      () => {},
    )
    return asked
  }

  return {
    count: (keyTab: string) => void askTab(keyTab, 1),
    tabPage: (keyTab: string, page: number) => withNames(askTab(keyTab, page)),
    resultPage: (query: ListQuery, page: number) => withNames(ask(query, page)),
  }
}

export type RequestSource = ReturnType<typeof requestSource>
