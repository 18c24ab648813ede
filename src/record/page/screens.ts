import type { Screens } from '@/navigation/routes'

export const screens = {
  GalleryTickets: () => import('./GalleryTickets'),
  GalleryTicket: () => import('./GalleryTicket'),
} satisfies Screens
