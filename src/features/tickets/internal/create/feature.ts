import { feature } from '@/navigation/routes'
import type { TFCategory } from '@/services/tasks/requestCategory'

declare module '@/navigation/routes' {
  interface Routes {
    CreateTicketInternal: undefined
    TypeRequestInternal: {
      listTFCate: TFCategory[]
      itemCheck?: TFCategory | null
      value?: (category: TFCategory) => void
    }
    SuccessSubmitInternal: undefined
  }
}

export const requestCreation = feature({
  routes: ['CreateTicketInternal', 'TypeRequestInternal', 'SuccessSubmitInternal'],
  screens: () => import('./screens'),
})
