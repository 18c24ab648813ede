import { feature } from '@/navigation/routes'

export const requestCreation = feature({
  routes: ['CreateTicketInternal', 'TypeRequestInternal', 'SuccessSubmitInternal'],
  screens: () => import('./screens'),
})
