import { feature } from '@/navigation/routes'
import type { Project } from '@/services/tasks/project'
import type { ChildTaskDraft } from '../common/taskFormState'

declare module '@/navigation/routes' {
  interface Routes {
    CreateTaskScreen:
      | {
          project_id?: string
          enable_null_project?: boolean
          /** Some callers ask for the projects; the picker always reads them itself. */
          fetch_project_list?: boolean
          assign_by_me?: boolean
          from?: 'projectDetail'
        }
      | undefined
    CreateChildTaskScreen: {
      project?: Project | null
      /** A draft to edit. */
      child_task?: ChildTaskDraft
      /** The parent exists, and the child is created at once. Otherwise its draft goes to `onDraft`. */
      taskParentId?: string
      onDraft?: (draft: ChildTaskDraft) => void
      onRemove?: () => void
    }
    TaskDetailScreen: { task_id: string; project_id?: string }
    TaskChildDetailScreen: { task_id: string; project_id?: string }
  }
}

export const taskForm = feature({
  routes: ['CreateTaskScreen', 'CreateChildTaskScreen', 'TaskDetailScreen', 'TaskChildDetailScreen'],
  screens: () => import('./screens'),
})
