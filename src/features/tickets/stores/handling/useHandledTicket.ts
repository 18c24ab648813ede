import { useState } from 'react'
import { allOf, failureTexts } from '@/core/load/result'
import { useAction } from '@/core/load/useAction'
import { useLoad } from '@/core/load/useLoad'
import { dayjs } from '@/core/time/day'
import { formatDate } from '@/core/time/formatTime'
import { VelmoraTask } from '@/services/tasks'
import { ticketUnitOperations } from '@/services/tasks/campaign/ticketUnit'
import type { CampaignTicket } from '@/services/tasks/campaignTicket'
import type { TicketFormField } from '@/services/tasks/ticketSetting'
import { rootOf } from '@/services/transport/graphqlResult'
import { boundActions } from '@/store'
import { type Answer, answerTo, isChoice, newAnswers, withAnswers } from '../shared/answers'
import { DEADLINE_PATTERN, detailUpdate } from '../shared/payload'
import type { Candidate, FinishResult } from '../shared/records'
import { isFnish } from '../shared/statuses'
import { updateTicket } from '../shared/updateTicket'

/** What the handler has changed and not saved yet: of the answers those that are new. `date` is local time. */
export type Draft = { status?: number; handler?: Candidate; date?: string; answers?: Answer[] }

/** What each pick replaces. */
const replaced = {
  status: (ticket: CampaignTicket) => ticket.ticket_Status,
  handler: (ticket: CampaignTicket) => ticket.assignTo?.id,
  date: (ticket: CampaignTicket) => formatDate(ticket.plan_End_At, DEADLINE_PATTERN),
}

/**
 * What is still to be saved. Picks that a colleague has overtaken go, and the page shows theirs; so do those that lead
 * back to what is stored. What was typed stays until it is stored.
 */
function stillOpen(
  { over, answers = [], ...picks }: Draft & { over: CampaignTicket },
  now: CampaignTicket,
  fields: TicketFormField[] = [],
) {
  const isTyped = (key: string) => fields.some(field => field.id === key && !isChoice(field))
  const isOvertaken = (key: string) => answerTo(over.additionalInfo, key) !== answerTo(now.additionalInfo, key)
  // A choice bears on the others, so they go together.
  const keepsChoices = answers.every(({ key }) => isTyped(key) || !isOvertaken(key))
  const unsaved = newAnswers(now.additionalInfo, answers).filter(({ key, value }) =>
    // An empty text mostly only holds the place of a field that nobody had answered.
    isTyped(key) ? value || !isOvertaken(key) : keepsChoices,
  )
  const left = Object.entries(picks).filter(([name]) => {
    const valueIn = replaced[name as keyof typeof replaced]
    return valueIn(over) === valueIn(now) && valueIn(withDraft(now, picks)) !== valueIn(now)
  })
  const draft: Draft = { ...Object.fromEntries(left), ...(unsaved.length && { answers: unsaved }) }
  return Object.keys(draft).length ? draft : undefined
}

const withDraft = (ticket: CampaignTicket, { status, handler, date, answers }: Draft): CampaignTicket => ({
  ...ticket,
  ticket_Status: status ?? ticket.ticket_Status,
  additionalInfo: withAnswers(ticket.additionalInfo, answers),
  ...(handler && { assignTo: { ...handler, id: handler.zeniId, name: handler.fullName ?? '' } }),
  ...(date && { plan_End_At: dayjs(date).toISOString() }),
})

/** A ticket with what its type offers a handler, the changes made to it, and their saving. */
export function useHandledTicket(id: string, type: number) {
  const load = useLoad(() => rootOf(VelmoraTask.getTaskById(id)), [id])
  const setup = useLoad(
    () =>
      allOf({
        fields: rootOf(VelmoraTask.getFromCreate(type)),
        handlers: rootOf(VelmoraTask.getTicketAssigners(type)),
        statuses: ticketUnitOperations.getTicketStatus(type, true),
      }),
    [type],
  )
  const [changes, setChanges] = useState<Draft & { over: CampaignTicket }>()
  // A save answers with a part of the ticket, which holds until the whole is loaded again.
  const [saved, setSaved] = useState<{ over: unknown; ticket: CampaignTicket }>()
  const stored = saved && saved.over === load.value ? saved.ticket : (load.value ?? undefined)
  const draft =
    stored && changes && !isFnish(stored.ticket_Status) ? stillOpen(changes, stored, setup.value?.fields) : undefined

  const tellLists = () => boundActions.mainTen.getMaintenReload(true)
  const showAnew = () => {
    tellLists()
    load.reload()
  }
  const save = useAction(
    (finish?: FinishResult) => {
      const given = finish?.additionalInfo?.filter(({ isPlace }) => !isPlace)
      const answers = [...(draft?.answers ?? []), ...(given ?? [])]
      const touched = (ticket: CampaignTicket) => [
        !finish && draft?.status !== undefined && replaced.status(ticket),
        draft?.handler && replaced.handler(ticket),
        draft?.date && replaced.date(ticket),
        ...answers.map(({ key }) => answerTo(ticket.additionalInfo, key)),
      ]
      const bodyOf = (now: CampaignTicket) => detailUpdate(now, { ...draft, handlerId: draft?.handler?.zeniId }, finish)
      return updateTicket(stored!, touched, bodyOf, finish)
    },
    {
      success: 'Cập nhật thông tin thành công',
      failure: failureTexts.system,
      onSaved: tellLists,
      onDone({ data }) {
        setSaved({ over: load.value, ticket: { ...stored!, ...data } })
        setChanges(undefined)
      },
      onRefusedOrLost: showAnew,
    },
  )

  return {
    load: {
      value: stored,
      isLoading: load.isLoading,
      failure: load.failure ?? (stored && setup.failure),
      reload: async () => void (await Promise.all([load.reload(), setup.reload()])),
    },
    reloadTicket: load.reload,
    setup: setup.value,
    /** The ticket as the screen shows it. */
    working: stored && withDraft(stored, draft ?? {}),
    isChanged: !!draft,
    edit({ answers, ...change }: Draft) {
      if (!stored) return
      const given = answers && { answers: newAnswers(stored.additionalInfo, answers) }
      setChanges({ ...draft, ...change, ...given, over: stored })
    },
    save,
  }
}
