import { useState } from 'react'
import { allOf, failureTexts } from '@/core/load/result'
import { useAction } from '@/core/load/useAction'
import { useLoad } from '@/core/load/useLoad'
import { dayjs } from '@/core/time/day'
import { VelmoraTask } from '@/services/tasks'
import { ticketUnitOperations } from '@/services/tasks/campaign/ticketUnit'
import type { CampaignTicket } from '@/services/tasks/campaignTicket'
import { rootOf } from '@/services/transport/graphqlResult'
import { boundActions } from '@/store'
import { type Answer, answerTo, newAnswers, withAnswers } from '../shared/answers'
import { detailUpdate } from '../shared/payload'
import type { Candidate, FinishResult } from '../shared/records'
import { isFnish } from '../shared/statuses'
import { updateTicket } from '../shared/updateTicket'

/** What the handler has changed and not saved yet: of the answers those that are new. `date` is local time. */
export type Draft = { status?: number; handler?: Candidate; date?: string; answers?: Answer[] }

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
  const [changes, setChanges] = useState<Draft>()
  // A save answers with a part of the ticket, which holds until the whole is loaded again.
  const [saved, setSaved] = useState<{ over: unknown; ticket: CampaignTicket }>()
  const stored = saved && saved.over === load.value ? saved.ticket : (load.value ?? undefined)
  const draft = stored && !isFnish(stored.ticket_Status) ? changes : undefined

  const save = useAction(
    (finish?: FinishResult) => {
      const answers = finish?.additionalInfo
        ? newAnswers(stored!.additionalInfo, finish.additionalInfo)
        : draft?.answers
      const touched = (ticket: CampaignTicket) => [
        (finish || draft?.status !== undefined) && ticket.ticket_Status,
        draft?.handler && ticket.assignTo?.id,
        draft?.date && ticket.plan_End_At,
        answers?.map(({ key }) => answerTo(ticket.additionalInfo, key)),
      ]
      return updateTicket(stored!, touched, now => {
        const additionalInfo = withAnswers(now.additionalInfo, answers)
        const edits = { ...draft, handlerId: draft?.handler?.zeniId, answers: additionalInfo }
        return detailUpdate(now, edits, finish && { ...finish, additionalInfo })
      })
    },
    {
      success: 'Cập nhật thông tin thành công',
      failure: failureTexts.system,
      onSaved: () => boundActions.mainTen.getMaintenReload(true),
      onDone({ data }) {
        setSaved({ over: load.value, ticket: { ...stored!, ...data } })
        setChanges(undefined)
      },
      onRefused: load.reload,
      onLost: load.reload,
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
    edit: ({ answers, ...change }: Draft) =>
      setChanges(before => ({
        ...before,
        ...change,
        ...(answers && { answers: newAnswers(stored?.additionalInfo, answers) }),
      })),
    save,
  }
}
