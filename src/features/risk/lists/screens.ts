import type { Screens } from '@/navigation/routes'

export const screens = {
  RMTicketAssignedVotes: () => import('./RMTicketAssignedVotes'),
  RMTicketBackLogs: () => import('./RMTicketBackLogs'),
  RMTicketFollowing: () => import('./RMTicketFollowing'),
  RMTicketFilter: () => import('./RMTicketFilter'),
  RMTicketFilterFollowing: () => import('./RMTicketFilterFollowing'),
} satisfies Screens
