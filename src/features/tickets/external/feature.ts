import { feature, type ItemLink, type Place } from '@/navigation/routes'
import { store } from '@/store'
import { externalFilters } from './filters/feature'
import { externalLists } from './lists/feature'
import { externalResults } from './results/feature'
import { firmOf } from './shared/firms'
import { externalTicket } from './ticket/feature'

const firm = () => firmOf(store.getState().app.colleague?.orgId)

/** Some client firms have tickets with fields of their own. */
function ticketOfLink({ ids: [id], query }: ItemLink): Place {
  if (!id) return { route: 'TFExternal_Assign' }
  const { departmentRoute, ticketRoute } = firm()
  const departmentId = query.get('handleableDepartments')
  // It is about the ticket as a whole, mostly a comment, which no department's page shows.
  if (!departmentId) return { route: ticketRoute, params: { data_props: { id }, view: 'info' } }
  // As from a list: no ticket lies beneath the page, so its options are the only way to the customer's report.
  return { route: departmentRoute, params: { data_props: { ticketId: id, departmentId }, is_type_item: 'is_assign' } }
}

/** What customers ask or complain about. */
export const externalTickets = feature({
  parts: [externalLists, externalFilters, externalResults, externalTicket],
  menu: [
    {
      group: 'tfexticket',
      key: 'ticketAssign',
      // As on the list itself: a firm may have a name of its own for it.
      get title() {
        return firm().listTitle
      },
      icon: 'Icons.headphones',
      route: 'TFExternal_Assign',
    },
    { group: 'tfexticket', key: 'ticketMe', title: 'Ticket của tôi', icon: 'Icons.ticket', route: 'TFExternal_Me' },
    { group: 'tfexticket', key: 'ticketFollow', title: 'Tôi theo dõi', icon: 'Icons.eye', route: 'TFExternal_Follow' },
  ],
  links: { 10: ticketOfLink },
})
