import type { Screens } from '@/navigation/routes'

export const screens = {
  InternalTicket: () => import('./MyCreate'),
  Fillter_Ticket: () => import('./Fillter'),
  FillterContent_Ticket: () => import('./FillterContent'),
} satisfies Screens
