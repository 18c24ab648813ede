import { feature } from '@/navigation/routes'
import type { ListType } from '@/services/tasks/taskRules'

declare module '@/navigation/routes' {
  interface Routes {
    TaskAssignToMe: undefined
    TaskAssignByMe: undefined
    TaskFollowed: undefined
    TaskApproved: undefined
    TaskFilterScreen: { listType: ListType }
    /** A project's board. */
    TaskListScreen: { project_id: string; title?: string }
  }
}

export const taskLists = feature({ routes: [], screens: () => import('./screens') })
