import { dayjs } from '@/core/time/day'
import { formatDate } from '@/core/time/formatTime'
import { placeOf, placesOf } from '@/services/files/attachment'
import type { CampaignTicket, TaskInput, TicketAttachment } from '@/services/tasks/campaignTicket'
import type { KeyValue } from '@/services/tasks/ticketDepartment'
import { answerTo, withAnswers } from './answers'
import type { FinishResult } from './records'
import { Status } from './statuses'

/** One answer for each field, the first, with nothing that the service wouldn't take. */
export const plainAnswers = (answers: KeyValue[] | null | undefined) =>
  (answers ?? [])
    .filter((answer, place, all) => all.findIndex(({ key }) => key === answer.key) === place)
    .map(({ key, value }) => ({ key, value }))

/** Each file keeps its name, and its place among the pictures of the request or of the result. */
export const plainFiles = (files: TicketAttachment[] | null | undefined) =>
  (files ?? []).map(({ name, url, size, isConfig }) => ({ name, url, size, isConfig: !!isConfig }))

/** Whether a ticket has all of these answers and files. Cameras call all of theirs the same. */
export const holds = (
  { additionalInfo, attachments }: CampaignTicket,
  answers: KeyValue[] = [],
  files: TicketAttachment[] = [],
) =>
  answers.every(({ key }) => answerTo(additionalInfo, key) === answerTo(answers, key)) &&
  files.every(file => placesOf(attachments).includes(placeOf(file)))

/** To the service a null deadline is an unchanged one. */
const unchanged = (ticket: CampaignTicket): TaskInput => ({
  name: ticket.name,
  content: ticket.content ?? '',
  additionalInfo: plainAnswers(ticket.additionalInfo),
  attachments: plainFiles(ticket.attachments),
  owner_Id: ticket.created_By?.id ?? null,
  plan_End_At: null,
})

export const cardUpdate = (
  ticket: CampaignTicket,
  change: { assignTo_Id: number } | { ticket_Status: number },
): TaskInput => ({
  ...unchanged(ticket),
  ...change,
})

export const DEADLINE_PATTERN = 'YYYY-MM-DD HH:mm'

/** What is left out wasn't touched. */
export type Edits = {
  status?: number
  /** Null takes the handler off. */
  handlerId?: number | null
  /** Local time, as `DEADLINE_PATTERN`. */
  date?: string
  /** Only the new ones. */
  answers?: KeyValue[]
}

export function detailUpdate(
  loaded: CampaignTicket,
  { status, handlerId, date, answers = [] }: Edits,
  finish?: FinishResult,
): TaskInput {
  const isNewDeadline = !!date && date !== formatDate(loaded.plan_End_At, DEADLINE_PATTERN)
  const isNewHandler = handlerId !== undefined && String(handlerId) !== String(loaded.assignTo?.id ?? null)
  const given = finish?.additionalInfo?.filter(({ key, isPlace }) => !isPlace || !answerTo(loaded.additionalInfo, key))
  const results = finish?.listUrl.map(file => ({ ...file, isConfig: true })) ?? []
  return {
    ...unchanged(loaded),
    attachments: plainFiles([...results, ...(loaded.attachments ?? [])]),
    additionalInfo: plainAnswers(withAnswers(loaded.additionalInfo, [...answers, ...(given ?? [])])),
    ticket_Status: finish ? Status.completed : (status ?? loaded.ticket_Status),
    ...(finish?.value && { content: finish.value }),
    ...(isNewDeadline && { plan_End_At: dayjs(date).toISOString() }),
    ...(isNewHandler && { assignTo_Id: handlerId }),
  }
}
