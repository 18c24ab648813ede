import { feature } from '@/navigation/routes'

export const requestDetail = feature({ routes: ['DetailTicketInternal'], screens: () => import('./screens') })
