import type { Samples } from '@/navigation/routes'

export const samples: Samples = { GalleryTickets: {}, GalleryTicket: {} }
