import { feature } from '@/navigation/routes'
import type { ListType } from '@/services/tasks/taskRules'
import type { BoardChoice } from './filterRules'

declare module '@/navigation/routes' {
  interface Routes {
    TaskAssignToMe: undefined
    TaskAssignByMe: undefined
    TaskFollowed: undefined
    TaskApproved: undefined
    /** A board brings its `choice` and gets the new one; the other lists share the store's filter. */
    TaskFilterScreen: { listType: ListType; choice?: BoardChoice; getDataSubmit?: (choice?: BoardChoice) => void }
    /** A project's board. */
    TaskListScreen: { project_id: string; title?: string }
  }
}

export const taskLists = feature({
  routes: ['TaskAssignToMe', 'TaskAssignByMe', 'TaskFollowed', 'TaskApproved', 'TaskFilterScreen', 'TaskListScreen'],
  screens: () => import('./screens'),
})
