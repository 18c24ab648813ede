import { useFirm } from '../shared/firms'
import { followCards } from './Item_Follow'
import { followSources } from './sources'
import { TicketLists } from './TicketLists'

/** The customer tickets that the user looks after or follows. */
export default function Main_follow() {
  const firm = useFirm()
  return (
    <TicketLists
      title="Tôi theo dõi"
      sources={followSources}
      cards={followCards}
      filterRoute={firm.followFilterRoute}
      emptyHint="Ticket mà bạn phụ trách hoặc theo dõi sẽ hiện ở đây."
    />
  )
}
