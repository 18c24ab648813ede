/*
 * Registers the business card's three routes and the types of their params. The screens sit behind
 * a dynamic import, so registering doesn't load them.
 */
import { feature } from '@/navigation/routes'
import type { CardChannels } from './channels'

declare module '@/navigation/routes' {
  interface Routes {
    CardBusiness: undefined
    CardBusinessInfo: CardChannels & { onSuccess?: () => void }
    CardBusinessCreateQR: CardChannels & { isEdit: boolean; onSuccess?: () => void }
  }
}

export const businessCard = feature({
  routes: ['CardBusiness', 'CardBusinessInfo', 'CardBusinessCreateQR'],
  screens: () => import('./screens'),
})
