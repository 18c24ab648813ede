import { feature } from '@/navigation/routes'

export const risk = feature({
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
    22: ({ ids: [ticketId], query }) =>
      ticketId
        ? { route: 'RMTicketDetail', params: { ticketId, tabIndex: query.get('tab') === '1' ? 'two' : 'one' } }
        : { route: 'RMTicketAssignedVotes' },
  },
})
