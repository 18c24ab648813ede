/*
 * Builds the page on which a ticket is handled, with the differences between ticket types taken
 * from manner. useHandledTicket supplies the loaded ticket, the setup of its type and the draft;
 * from these the page derives the user's right, and from the right which controls it offers. Picks
 * in StatusRow and Processing go through change into the draft and come back as working, until the
 * save button stores them. Completing takes another path: it opens a form whose result is passed
 * to save.
 */
import { useEffect, useRef } from 'react'
import { onBehalfOf, useScreenKey } from '@/core/load/underway'
import { ToastShow } from '@/core/messages/toast'
import { Button } from '@/kit/buttons/Button'
import { AskBeforeLeaving } from '@/kit/page/AskBeforeLeaving'
import { open, replaceWith } from '@/navigation/navigate'
import { Block } from '@/record/page/Block'
import { DetailFrame } from '@/record/page/DetailFrame'
import { Collap } from '../blocks/Collap'
import { useModalOption } from '../blocks/ModalOption'
import { RatingBlock } from '../blocks/RatingBlock'
import { HistoryLink, StatusLine } from '../blocks/StatusLine'
import { useTicketComments } from '../blocks/useTicketComments'
import type { FinishResult, TicketParams } from '../shared/records'
import { isFnish, offeredStatuses, Status, withSettings } from '../shared/statuses'
import { candidatesOf, mayHandle } from '../shared/ticketRights'
import { useActor } from '../shared/useActor'
import { useListedTicket } from '../shared/useListedTicket'
import type { HandlingManner } from './manners'
import { Processing } from './Processing'
import { StatusRow } from './StatusRow'
import { type Draft, useHandledTicket } from './useHandledTicket'

/** A ticket as those see it who handle it. */
export function ProcessTicket({ manner, dataTicket }: TicketParams & { manner: HandlingManner }) {
  const { look } = manner
  const { profile } = look
  const me = useActor()
  // load.reload fetches the ticket and its setup again, whereas reloadTicket fetches the ticket
  // alone.
  const { load, reloadTicket, setup, working, isChanged, edit, save } = useHandledTicket(dataTicket.id, profile.type)
  const ticket = load.value
  useListedTicket(dataTicket, ticket)
  const refusal = useModalOption('reject', dataTicket.id, ticket, reloadTicket)
  const reopening = useModalOption('reopen', dataTicket.id, ticket, reloadTicket)

  const candidates = ticket && setup ? candidatesOf(ticket, setup.handlers) : []
  // Stays undefined until both ticket and setup are there, so "not known yet" differs from a plain
  // false. Code that reacts to a missing right must compare with false.
  const hasRight = ticket && setup && mayHandle(profile, me, ticket, candidates)
  // A finished ticket can no longer be edited, though hasRight may still hold; reopening relies on
  // that.
  const actions = !!hasRight && !isFnish(ticket.ticket_Status)
  const table = withSettings(profile.statuses, setup?.statuses)

  // Somebody who gives the ticket away stays on its page.
  const hadRight = useRef(false)
  // Set during render, so that the line deriving isTurnedAway already sees it. A ref is enough
  // because nothing has to be drawn again for it.
  if (hasRight) hadRight.current = true
  const screen = useScreenKey()
  const isTurnedAway = manner.turnsAway && hasRight === false && !hadRight.current
  // Depends on the flag alone, so loading the ticket again does not repeat the message. The ticket
  // is present here, since hasRight cannot be false without it.
  useEffect(() => {
    if (!isTurnedAway) return
    ToastShow('error', 'Bạn không có quyền xử lý phiếu!')
    onBehalfOf(screen, () => replaceWith(profile.routes.requesterDetail, { dataTicket: ticket! }))
  }, [isTurnedAway])
  const thread = useTicketComments(profile, 'doing', isTurnedAway ? undefined : ticket, {
    isFolded: isChanged,
    handlers: setup?.handlers,
  })

  const change = (draft: Draft) => {
    edit(draft)
    // The button that saves has the place of the comment input.
    thread.fold?.setIsOpen(false)
  }
  // The form stays open while the ticket beneath it is loaded again.
  const latestSave = useRef<(result: FinishResult) => Promise<boolean>>(save)
  // Each render puts its own save here. A form opened earlier thus calls the save that belongs to
  // the present ticket and draft, not the one from the moment it was opened.
  latestSave.current = save
  const onFinish = (result: FinishResult) => latestSave.current(result)
  const setItemStatus = (status: number) => {
    // Completion does not enter the draft; it is stored together with what the form returns.
    if (status === Status.completed) open(profile.routes.form, { dataUpdate: working, onFinish })
    else if (status !== working?.ticket_Status) change({ status })
  }

  // working feeds what can be edited, stored what is already fact, such as rating and history.
  // working is set whenever stored is, hence the assertions.
  return (
    <DetailFrame
      title={manner.title(ticket ?? dataTicket) || 'Chi tiết phiếu'}
      load={load}
      thread={thread}
      options={[
        actions && refusal.option,
        hasRight && manner.canReopen && ticket.ticket_Status === Status.completed && reopening.option,
      ]}
      actions={isChanged && <Button text="Lưu thay đổi" isLoading={save.isBusy} onPress={() => save()} />}
      isBusy={save.isBusy}
    >
      {stored => (
        <>
          <Block>
            <StatusRow
              status={working!.ticket_Status}
              table={table}
              offered={actions ? offeredStatuses(setup?.statuses, table) : undefined}
              onChoose={setItemStatus}
            />
            {stored.ticket_Status < 0 && <StatusLine data={stored} table={table} />}
            <HistoryLink text="Xem lịch sử trạng thái" data={stored} table={table} />
          </Block>
          <Collap data={working!} fields={setup?.fields} look={look}>
            <RatingBlock data={stored} look={look} missing={{ text: manner.notRated }} />
            <Processing
              data={working!}
              fields={setup?.fields ?? []}
              {...{ manner, candidates }}
              onChange={actions ? change : undefined}
            />
          </Collap>
          {refusal.sheet}
          {reopening.sheet}
          <AskBeforeLeaving when={isChanged} />
        </>
      )}
    </DetailFrame>
  )
}
