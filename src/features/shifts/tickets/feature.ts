import { feature } from '@/navigation/routes'

export const shiftTickets = feature({ routes: [], screens: () => import('./screens') })
