import { useEffect, useRef, useState } from 'react'
import { dataOf } from '@/core/load/result'
import { useLoad } from '@/core/load/useLoad'
import { useIsInFront } from '@/kit/page/useIsInFront'
import { open } from '@/navigation/navigate'
import type { Id } from '@/services/hr/employee'
import type { ExternalTicket } from '@/services/tasks/external/records'
import { ticketOf } from '../results/ticketOf'
import { reloadLists } from '../shared/handling'
import { check_admin, check_my_handle } from '../shared/rights'
import type { TicketParams } from './feature'

/** What the forms of the whole ticket do differently. */
export type TicketForm = {
  /** Opens by itself for somebody who handles just one of the departments. */
  departmentRoute: 'DetailTicketDepart' | 'DetailTicketKorvoDepart'
  /** Who could see the followers once still can after a reload. */
  keepsFollowerRight?: boolean
}

/** A whole ticket with its departments, the user's own first; the view on show; the rights over its followers. */
export function useTicket(
  ticketId: Id,
  { data_props, hide_option, view, onChanged = reloadLists }: TicketParams,
  form: TicketForm,
) {
  const [commentToken, setCommentToken] = useState<string>()
  /** As the list beneath has it. */
  const status = useRef(data_props && 'status' in data_props ? data_props.status : undefined)
  const load = useLoad(async () => {
    const ticket = dataOf(await ticketOf({ ticketId }))
    if (status.current && status.current !== ticket.status) onChanged()
    status.current = ticket.status
    // What follows is asked for side by side.
    setCommentToken(ticket.commentToken)
    const allowed = check_admin(ticket)
    // Without the options nothing leads to the departments.
    const { list_handle, list_not_handle } = await check_my_handle(hide_option ? [] : ticket.handleableDepartments)
    return { data: { ticket, allowed, handled: list_handle, list_render: [...list_handle, ...list_not_handle] } }
  }, [ticketId])
  const { ticket, allowed, handled } = load.value ?? {}

  const [isReloading, setIsReloading] = useState(false)
  const refresh = () => {
    onChanged()
    return load.reload()
  }

  // Only the first load decides where to go: later ones would throw the user back and forth.
  const firstHandled = useRef(handled)
  firstHandled.current ??= handled
  const own = firstHandled.current
  const [chosenView, changeDetail] = useState<'info' | 'departments' | undefined>(view)
  const isInFront = useIsInFront()
  useEffect(() => {
    // Not over a page that was opened meanwhile.
    if (view || own?.length !== 1 || !isInFront) return
    const { is_handle, ...data_props } = own[0]!
    open(form.departmentRoute, { data_props, reloadData_params: refresh, reset_list: refresh })
  }, [own])

  const [rights, setRights] = useState({ is_handle: false, handle_follower: false })
  useEffect(() => {
    let isLatest = true
    allowed?.then(({ is_handle, handle_follower }) => {
      if (!isLatest) return
      setRights(before => ({
        is_handle,
        handle_follower: handle_follower || (!!form.keepsFollowerRight && before.handle_follower),
      }))
    })
    return () => {
      isLatest = false
    }
  }, [allowed])

  // Not by a reload: who has stopped following may no longer be given the ticket.
  const [changed, setChanged] = useState<{ over?: ExternalTicket; followers?: number[] }>({})
  const latest = useRef(ticket)
  latest.current = ticket

  return {
    load,
    commentToken,
    ...rights,
    isReloading,
    followers: (changed.over === ticket ? changed.followers : ticket?.followers) ?? [],
    addFollower(followers: number[]) {
      setChanged({ over: latest.current, followers })
      onChanged()
    },
    isInfo_render: (chosenView ?? (own && own.length > 1 ? 'departments' : 'info')) === 'info',
    changeDetail,
    /** After a change in a department that a row has opened. */
    async reloadData() {
      setIsReloading(true)
      await refresh()
      setIsReloading(false)
    },
  }
}
