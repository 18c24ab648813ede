import type { Screens } from '@/navigation/routes'

export const screens = {
  DetailTicketMainten: () => import('./DetailTicketMainten'),
  DetailTicketSCM: () => import('./DetailTicketSCM'),
  DetailTicketIOT: () => import('./DetailTicketIOT'),
} satisfies Screens
