import { useState } from 'react'
import { useFirm } from '../shared/firms'
import { handlingCards } from './HandlingCard'
import { departmentSources } from './sources'
import { TicketLists } from './TicketLists'

/** The customer tickets of the user's departments. */
export default function Main_assign() {
  const firm = useFirm()
  const [sources] = useState(() => departmentSources(firm))
  return (
    <TicketLists
      title={firm.listTitle}
      sources={sources}
      cards={handlingCards}
      filterRoute={firm.filterRoute}
      emptyHint="Ticket được gán cho bộ phận của bạn sẽ hiện ở đây."
    />
  )
}
