import { serviceOrigin } from '@/core/hosts'
import { feature } from '@/navigation/routes'
import { riskConclusion } from './conclusion/feature'
import { riskExplaining } from './explaining/feature'
import { riskLists } from './lists/feature'
import { riskTicket } from './ticket/feature'

export const risk = feature({
  parts: [riskTicket, riskLists, riskExplaining, riskConclusion],
  menu: [
    {
      group: 'rm',
      key: 'rmAssigned',
      title: 'Phiếu cần giải trình',
      icon: 'Icons.alert_triangle',
      route: 'RMTicketAssignedVotes',
    },
    { group: 'rm', key: 'rmBackLogs', title: 'Phiếu tồn đọng', icon: 'Icons.inbox', route: 'RMTicketBackLogs' },
    { group: 'rm', key: 'rmFollowing', title: 'Tôi theo dõi', icon: 'Icons.eye', route: 'RMTicketFollowing' },
  ],
  links: {
    22: ({ path, ids: [ticketId], query }) => {
      if (!ticketId) return { route: 'RMTicketAssignedVotes' }
      // With the department whose part is to be open, the ticket's page wants to see the link itself.
      const hasDepartment = query.has('handleableDepartments')
      const tabIndex = hasDepartment || query.get('tab') === '1' ? 'two' : 'one'
      const link = hasDepartment && { link: `${serviceOrigin('tasks')}/${path}?${query}` }
      return { route: 'RMTicketDetail', params: { ticketId, tabIndex, ...link } }
    },
  },
})
