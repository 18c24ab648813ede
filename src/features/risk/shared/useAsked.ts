import { useState } from 'react'
import { dataIfAny } from '@/core/load/result'
import type { Id } from '@/services/hr/employee'
import { VelmoraTask } from '@/services/tasks'
import type { RMTicket } from '@/services/tasks/risk/records'
import { boundActions } from '@/store'

/**
 * What a form answers. `showAnew` brings what is asked by now, so that the next press can send what was typed.
 * `openIn` gives nothing once somebody has answered it.
 */
export function useAsked<Asked>(ticketId: Id, shown: Asked, openIn: (ticket: RMTicket) => Asked | undefined) {
  const [asked, setAsked] = useState(shown)
  const showAnew = async () => {
    boundActions.task.setRmReloadDetail(true)
    const ticket = await dataIfAny(VelmoraTask.get_rm_ticket_detail(ticketId))
    const now = ticket && openIn(ticket)
    if (now) setAsked(now)
  }
  return { asked, showAnew }
}
