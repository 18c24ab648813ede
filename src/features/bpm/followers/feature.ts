import { feature } from '@/navigation/routes'
import type { ESearchEntityType } from '@/services/tavro/enums'
import type { FollowerEntity } from '@/services/tavro/form'

declare module '@/navigation/routes' {
  interface Routes {
    FollowerScreen: { action?: 'manage' | 'add'; id: string; hasPermission?: boolean; data?: FollowerEntity[] }
    FollowerByTypeScreen: { type: ESearchEntityType; formId: string; isManageAction?: boolean; hasPermission?: boolean }
    QRScannerScreen: undefined
  }
}

/** Who follows a form, and the scanner for a form's code. */
export const formFollowers = feature({
  routes: ['FollowerScreen', 'FollowerByTypeScreen', 'QRScannerScreen'],
  screens: () => import('./screens'),
})
