/*
 * Holds what the whole-ticket pages have in common. `TicketFrame` finds the ticket's id in the
 * route's parameters and mounts `Ticket`, which gets the data, rights and current view from
 * `useTicket` and the comments from `useTicketThread`. The page supplies the head, the blocks in
 * the middle and the form for `useTicket`. One menu option switches between the information and
 * the departments.
 */
import { type ReactNode, useState } from 'react'
import { lazily } from '@/core/load/lazily'
import { Screen } from '@/kit/page/Screen'
import { Block } from '@/record/page/Block'
import { DetailFrame } from '@/record/page/DetailFrame'
import { FollowerFaces } from '@/record/page/FollowerFaces'
import type { Id } from '@/services/hr/employee'
import type { ExternalTicket } from '@/services/tasks/external/records'
import type { TicketPage } from '../lines/firmLines'
import { GeneralInfo, useGeneralLines } from '../lines/GeneralInfo'
import { DepartmentRows } from '../results/DepartmentRows'
import { titleOf } from '../results/rules'
import { ticketIdOf } from '../results/ticketOf'
import { useTicketThread } from '../shared/useTicketThread'
import type { TicketParams } from './feature'
import { type TicketForm, useTicket } from './useTicket'

const AddFollower = lazily(async () => ({ default: (await import('../results/AddFollower')).AddFollower }))

type TicketFrameProps = TicketForm & {
  params: TicketParams | undefined
  page: Exclude<TicketPage, 'department'>
  /** Stands over both views. */
  Top: (props: { ticket: ExternalTicket }) => ReactNode
  /** The blocks between the general information and the followers. */
  children: (ticket: ExternalTicket) => ReactNode
}

/** A whole ticket in one of two views: all that is known of it with its comments, or its departments. */
export function TicketFrame({ params = {}, ...props }: TicketFrameProps) {
  // The ticket's own id goes first; the department that the user comes from is asked only where
  // there is none.
  const ticketId = params.data_props?.id ?? ticketIdOf(params.data_ticket_parent ?? {})
  // Without an id there is nothing to load, so the hooks in `Ticket` never run and an empty screen
  // with a title is left.
  if (!ticketId) return <Screen title={titleOf(props.page, undefined)}>{null}</Screen>
  // The key mounts a fresh `Ticket` for another id; otherwise state such as the open followers
  // sheet would pass from one ticket to the next.
  return <Ticket key={ticketId} ticketId={ticketId} params={params} {...props} />
}

type TicketProps = TicketFrameProps & { ticketId: Id; params: TicketParams }

/**
 * `form` collects what is left of the props, such as `departmentRoute` and `keepsFollowerRight`,
 * for `useTicket`.
 */
function Ticket({ ticketId, params, page, Top, children, ...form }: TicketProps) {
  const linesOf = useGeneralLines(page)
  const whole = useTicket(ticketId, params, form)
  const { load, followers, is_handle, isInfo_render, changeDetail } = whole
  const { data_props, data_ticket_parent, hide_option } = params
  // Lets the title show a code before the ticket has loaded. Params like `{ id: 7051 }` have no
  // `code` key, hence the `in` test; then the parent department's `ticketCode` is used, if there
  // is one.
  const code =
    load.value?.ticket.code ?? (data_props && 'code' in data_props ? data_props.code : data_ticket_parent?.ticketCode)
  const thread = useTicketThread({ token: whole.commentToken, ticketId, code })
  /** Nothing until the sheet is first opened. */
  const [visibleFollow, setVisibleFollow] = useState<boolean>()
  // Comments belong to the information view, so the thread is withheld in the other. Closing the
  // followers sheet sets false, not undefined, which keeps it mounted after its first opening.
  return (
    <DetailFrame
      title={titleOf(page, code)}
      load={load}
      thread={isInfo_render ? thread : undefined}
      isBusy={whole.isReloading}
      options={[
        !hide_option &&
          (isInfo_render
            ? { title: 'Các bộ phận xử lý', icon: 'users', onPress: () => changeDetail('departments') }
            : { title: 'Xem thông tin ticket', icon: 'ticket', onPress: () => changeDetail('info') }),
      ]}
    >
      {({ ticket, list_render }) => (
        <>
          <Top ticket={ticket} />
          {isInfo_render ? (
            <>
              <GeneralInfo lines={linesOf(ticket)} />
              {children(ticket)}
              <Block title="Người theo dõi">
                <FollowerFaces
                  followers={followers}
                  canAdd={is_handle}
                  onPress={whole.handle_follower ? () => setVisibleFollow(true) : undefined}
                />
              </Block>
            </>
          ) : (
            <DepartmentRows records={list_render} reloadData={whole.reloadData} />
          )}
          {visibleFollow !== undefined && (
            <AddFollower
              visible={visibleFollow}
              close={() => setVisibleFollow(false)}
              data={{ ...ticket, followers }}
              actionsFollow={is_handle}
              onChanged={whole.addFollower}
            />
          )}
        </>
      )}
    </DetailFrame>
  )
}
