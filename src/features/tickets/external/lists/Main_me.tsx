import { useFirm } from '../shared/firms'
import { handlingCards } from './HandlingCard'
import { ownSources } from './sources'
import { TicketLists } from './TicketLists'

/** The customer tickets that the user answers for, in whichever department. */
export default function Main_me() {
  const firm = useFirm()
  return (
    <TicketLists
      title="Ticket của tôi"
      sources={ownSources}
      cards={handlingCards}
      filterRoute={firm.filterRoute}
      hide_receiver
      emptyHint="Ticket mà bạn chịu trách nhiệm sẽ hiện ở đây."
    />
  )
}
