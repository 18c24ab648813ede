import { feature } from '@/navigation/routes'
import type { Colleague, Id } from '@/services/hr/employee'
import type { ForumGroup } from '@/services/ic/group'
import type { GroupMemberEntry } from './members'

declare module '@/navigation/routes' {
  interface Routes {
    /** `data`: the group to edit. */
    CreateGroups: { data?: ForumGroup | null } | undefined
    CreateGroupSocial: Routes['CreateGroups']
    /** Adds people to the group in `data`, or hands them back to the form of a new one. */
    AddEmployList: {
      data?: Pick<ForumGroup, 'id'>
      listMember?: GroupMemberEntry[]
      routeName?: 'CreateGroups'
      onChoose?: (members: GroupMemberEntry[]) => void
    }
    /** `onRemoved` runs once this screen has closed. */
    RemoveGroups: { id: Id; colleague?: Colleague | null; onRemoved?: () => void }
  }
}

export const groups = feature({
  routes: ['DetailGroups', 'CreateGroups', 'CreateGroupSocial', 'AddEmployList', 'RemoveGroups'],
  screens: () => import('./screens'),
})
