import { feature, type ItemLink, type Place } from '@/navigation/routes'
import { orgOf } from '@/services/orgs'
import { store } from '@/store'

/** Some client firms have tickets with fields of their own. */
function ticketOfLink({ ids: [id], query }: ItemLink): Place {
  if (!id) return { route: 'TFExternal_Assign' }
  const { firm } = orgOf(store.getState().app.colleague?.orgId)
  const departmentId = query.get('handleableDepartments')
  if (departmentId) {
    return {
      route: firm === 'PXD' ? 'DetailTicketDepart_PXD' : 'DetailTicketDepart',
      params: { data_props: { ticketId: id, departmentId } },
    }
  }
  const own: Record<string, string> = { PXD: 'DetailTicketExternal_PXD', Korvo: 'DetailTicketExternalKorvo' }
  return { route: (firm && own[firm]) ?? 'DetailTicketExternal', params: { data_props: { id } } }
}

/** What customers ask or complain about. */
export const externalTickets = feature({
  menu: [
    {
      group: 'tfexticket',
      key: 'ticketAssign',
      title: 'Ticket được gán',
      icon: 'Icons.headphones',
      route: 'TFExternal_Assign',
    },
    { group: 'tfexticket', key: 'ticketMe', title: 'Ticket của tôi', icon: 'Icons.ticket', route: 'TFExternal_Me' },
    { group: 'tfexticket', key: 'ticketFollow', title: 'Tôi theo dõi', icon: 'Icons.eye', route: 'TFExternal_Follow' },
  ],
  links: { 10: ticketOfLink },
})
