/*
 * Draws a ticket as a card in two kinds: one for requesters, which only shows and opens it, and
 * one for handlers, with buttons for the handler and the status. Both share the same block of
 * facts. The handler's card changes nothing itself: its buttons send a request with the ticket to
 * `openOption`, and the new values come back as a new `item`. Both are memoised, so rows need a
 * new object to be redrawn.
 */
import { memo, type ReactNode } from 'react'
import { formatDate } from '@/core/time/formatTime'
import { SvgCP } from '@/kit/icons/sets/SvgCP'
import { StatusBadge } from '@/kit/labels/StatusBadge'
import { Fact, Facts } from '@/kit/page/Fact'
import { settingApp } from '@/kit/settingApp'
import { open } from '@/navigation/navigate'
import { Stars } from '@/record/page/Stars'
import { CardButton, Dot, TicketCard } from '@/record/page/TicketCard'
import type { CampaignTicket } from '@/services/tasks/campaignTicket'
import { checkStatus } from '../shared/checkStatus'
import type { TicketTypeProfile } from '../shared/profiles/profile'
import { EPriorityType } from '../shared/records'
import type { StatusTable } from '../shared/statuses'
import type { OptionRequest } from './useCardChanges'

/**
 * The date of creation is read from the first log entry. Without logs, or with an empty list,
 * `formatDate` is given undefined.
 */
const formatTimeItem = ({ logs }: CampaignTicket) => formatDate(logs?.[0]?.created_At, 'DD/MM/YYYY HH:mm')

/**
 * `children` land between the date and the rating, where the requester's card puts the handler's
 * name.
 */
function CardFacts({ item, children }: { item: CampaignTicket; children?: ReactNode }) {
  // A missing mark and a mark of 0 both hide the rating, so an unrated ticket shows no empty
  // stars.
  const mark = item.result?.resultMark?.mark
  return (
    <Facts>
      <Fact lines={2} label="Đơn vị phát sinh" text={item.ref_To_Entity?.department_Name} />
      <Fact isHalf lines={2} label="Người tạo" text={item.created_By?.name} />
      <Fact isHalf label="Ngày tạo" text={formatTimeItem(item)} missing="--" />
      {children}
      {!!mark && (
        <Fact isHalf label="Đánh giá">
          <Stars value={mark} size={16} />
        </Fact>
      )}
    </Facts>
  )
}

type CardProps = { item: CampaignTicket; profile: TicketTypeProfile; table: StatusTable }

/**
 * The handler is a plain fact here, with nothing to press. The detail page gets the whole ticket
 * along, not just its id.
 */
export const RequesterItem = memo(({ item, profile, table }: CardProps) => (
  <TicketCard
    code={item.code}
    title={item.name}
    right={checkStatus(item.ticket_Status, table)}
    onPress={() => open(profile.routes.requesterDetail, { dataTicket: item })}
  >
    <CardFacts item={item}>
      <Fact isHalf lines={2} label="Người phụ trách" text={item.assignTo?.name} />
    </CardFacts>
  </TicketCard>
))

type Routes = TicketTypeProfile['routes']
/**
 * The profile is left out because the list has already picked the route in `detail`.
 */
type ItemProps = Omit<CardProps, 'profile'> & {
  detail: Routes['handlerDetail'] | Routes['requesterDetail']
  /** Without it both values are only shown. */
  openOption?: (request: OptionRequest) => void
  /**
   * Not enough by itself: without `openOption` the handler can't be changed either.
   */
  mayAssign: boolean
}

/** A handler's card: the handler and the status are changed without opening the ticket. */
export const Item = memo(({ item, table, detail, openOption, mayAssign }: ItemProps) => {
  // A status the table doesn't know still gives a card, with '--' and the disabled colour. The
  // defaults stand in for undefined only, not for null.
  const { content = '--', color = settingApp.colorDisable } = table[item.ticket_Status] ?? {}
  // Gives undefined instead of an idle function when there is no `openOption`, so that the button
  // gets no `onPress` at all. With it, pressing the status sends `{ type: 'changeStatus',
  // dataItem: item }`.
  const opener = (type: OptionRequest['type']) => openOption && (() => openOption({ type, dataItem: item }))
  return (
    <TicketCard
      code={item.code}
      title={item.name}
      right={item.priority === EPriorityType.HighPriority && <StatusBadge text="Ưu tiên cao" color="Red" />}
      onPress={() => open(detail, { dataTicket: item })}
      buttons={
        <>
          <CardButton
            label="Người phụ trách"
            text={item.assignTo?.name || '--/--'}
            left={<SvgCP.iconUserTicket />}
            onPress={mayAssign ? opener('addUser') : undefined}
          />
          <CardButton label="Trạng thái" text={content} left={<Dot color={color} />} onPress={opener('changeStatus')} />
        </>
      }
    >
      <CardFacts item={item} />
    </TicketCard>
  )
})
