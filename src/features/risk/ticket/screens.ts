import type { Screens } from '@/navigation/routes'

export const screens = {
  RMTicketDetail: () => import('./RMTicketDetail'),
  AddUserFollowRMTicket: () => import('./AddUserFollowRMTicket'),
} satisfies Screens
