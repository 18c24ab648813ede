import { feature } from '@/navigation/routes'
import type { Id } from '@/services/hr/employee'
import type { Follower } from './leaveRecord'

declare module '@/navigation/routes' {
  interface Routes {
    CreateLeaves: undefined
    UpdateLeaves: { item: { id: Id } }
    AddUserFollowLeaves: { listUserParams?: Follower[]; onChange?: (list: Follower[]) => void }
  }
}

export const leaveForm = feature({
  routes: ['CreateLeaves', 'UpdateLeaves', 'AddUserFollowLeaves'],
  screens: () => import('./screens'),
})
