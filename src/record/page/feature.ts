import { settings } from '@/core/settings'
import { feature } from '@/navigation/routes'

declare module '@/navigation/routes' {
  interface Routes {
    GalleryTickets: undefined
    GalleryTicket: undefined
  }
}

export const recordPages = feature({
  routes: settings.hasGallery ? ['GalleryTickets', 'GalleryTicket'] : [],
  screens: () => import('./screens'),
})
