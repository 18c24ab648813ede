import { useEffect } from 'react'
import { useLoad } from '@/core/load/useLoad'
import { ToastShow } from '@/core/messages/toast'
import { departmentStaffOperations } from '@/services/hr/departmentStaff'
import type { CampaignTicket } from '@/services/tasks/campaignTicket'
import { EnumEntityType } from '@/services/tasks/ticketDepartment'
import { answerIfAny } from '../shared/answerIfAny'
import type { TicketTypeProfile } from '../shared/profiles/profile'
import { Status } from '../shared/statuses'
import { isRatingExpired, type RatingFacts } from '../shared/ticketRights'

/** What decides who may rate a ticket. It is asked only while the ticket waits for its rating. */
export function useRatingFacts({ ratingSources }: TicketTypeProfile, ticket: CampaignTicket | undefined) {
  const isAwaited = ticket?.ticket_Status === Status.completed && !ticket.result?.resultMark && !isRatingExpired(ticket)
  const isStore = ticket?.ref_To_Entity?.type === EnumEntityType.Department
  const facts = useLoad<Omit<RatingFacts, 'me'>>(async () => {
    if (!ratingSources || !isAwaited) return { data: {} }
    const [positions, unitSettings, managed] = await Promise.all([
      answerIfAny(ratingSources.positions()),
      isStore ? undefined : answerIfAny(ratingSources.unitSettings()),
      isStore ? answerIfAny(departmentStaffOperations.getMeListDepartments()) : undefined,
    ])
    return { data: { positions, unitSettings, managed } }
  }, [isAwaited, isStore])
  useEffect(() => {
    if (facts.failure) ToastShow('error', 'Có lỗi xảy ra. Vui lòng thử lại')
  }, [facts.failure])
  return facts
}
