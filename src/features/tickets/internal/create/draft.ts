import { answerOf, dataIfAny, dataOf, failureTexts, ServiceFailure, stopAtFailure } from '@/core/load/result'
import type { MediaItem } from '@/kit/media/mediaItem'
import type { Colleague } from '@/services/hr/employee'
import { VelmoraTask } from '@/services/tasks'
import type { TFDraft, TFTicket } from '@/services/tasks/internalRequest'
import { TFTicketStatus } from '@/services/tasks/internalRequestRules'
import type { TFCategory } from '@/services/tasks/requestCategory'
import { rootOf } from '@/services/transport/graphqlResult'
import { queryOfTab } from '../lists/listQuery'

/** A request that is being written. It has an `id` once the service keeps it as the user's one draft. */
export type Draft = { id?: string; category?: TFCategory; html: string; files: MediaItem[] }
export const noDraft: Draft = { html: '', files: [] }

/** Words or a picture; an editor leaves empty paragraphs behind. */
export const hasContent = (html: string) => /<img\b/i.test(html) || !!html.replace(/<[^>]*>|&nbsp;/gi, '').trim()

const hasEntries = ({ category, html, files }: Draft) => !!category || hasContent(html) || files.length > 0

const partsOf = ({ category, html, files }: Draft) =>
  JSON.stringify([category?.id, html.trim(), files.map(({ url }) => url).sort()])
/** Whether somebody has entered something that the service doesn't keep yet. `kept` is what it has. */
export const isUnsaved = (draft: Draft, kept: Draft) => hasEntries(draft) && partsOf(draft) !== partsOf(kept)

type Written = Pick<TFDraft, 'ticketCategoryId' | 'content'> & { attachments?: { name?: string | null }[] | null }

/** What a draft says, to tell it from any other. The service may tidy its markup, and give its files other addresses. */
export const versionOf = ({ ticketCategoryId, content, attachments }: Written) =>
  JSON.stringify([
    ticketCategoryId,
    (content ?? '').replace(/<(img\b)?[^>]*>|&nbsp;|\s/gi, '$1'),
    (attachments ?? []).map(({ name }) => name).sort(),
  ])

async function getDraft() {
  const result = await VelmoraTask.getDraftTFTicket().catch(stopAtFailure)
  // To `rootOf` an empty field is a failure; here it means that there is no draft.
  const { data, errors } = answerOf(result as Exclude<typeof result, { message: unknown[] }>)
  if (errors?.length) throw new ServiceFailure(errors[0]?.message || failureTexts.usual)
  const draft = data?.getDraftTFTicket
  return draft?.originalContent
    ? { id: draft.id, ticketCategoryId: draft.ticketCategoryId, ...draft.originalContent }
    : undefined
}

/** What the service keeps by now, if anything. */
export async function keptDraft() {
  const draft = await getDraft()
  return draft && { id: draft.id, version: versionOf(draft) }
}

/**
 * The request that a draft has become: another device has sent it, or the answer to its sending got lost. Stored once
 * more, it would be a draft again.
 */
export async function sentAs(id: string | undefined) {
  const request = id ? await dataIfAny(rootOf(VelmoraTask.getTFTicket(id))) : undefined
  return request && request.status !== TFTicketStatus.draft ? request : undefined
}

export const isSameAs = ({ category, html, files }: Draft, { ticketCategoryId, originalContent }: TFTicket) =>
  versionOf({ ticketCategoryId: category?.id, content: html, attachments: files }) ===
  versionOf({ ticketCategoryId, ...originalContent })

/** A request of the user's own, still open, that says the same. */
export async function sameAmongOwn(draft: Draft, me: Colleague | null) {
  const own = VelmoraTask.getTFTicketsPaging({ ...queryOfTab('meNoComplete', me), page: 1 })
  return (await dataIfAny(rootOf(own)))?.data.find(request => isSameAs(draft, request))
}

/** The active categories and the draft. Both or neither: a form that began without them would overwrite the draft. */
export async function loadStart() {
  const [categories, stored] = await Promise.all([rootOf(VelmoraTask.getAllTFCategory(false)).then(dataOf), getDraft()])
  const draft: Draft = stored
    ? {
        id: stored.id,
        category: categories.find(({ id }) => id === stored.ticketCategoryId),
        html: stored.content ?? '',
        files: stored.attachments ?? [],
      }
    : noDraft
  return { data: { categories, draft, version: stored && versionOf(stored) } }
}
export type Start = Awaited<ReturnType<typeof loadStart>>['data']
