import { feature } from '@/navigation/routes'
import type { Project } from '@/services/tasks/project'
import type { ChildTaskDraft } from '../common/taskFormState'

declare module '@/navigation/routes' {
  interface Routes {
    CreateTaskScreen:
      | {
          project_id?: string
          enable_null_project?: boolean
          fetch_project_list?: boolean
          assign_by_me?: boolean
          from?: 'projectDetail'
        }
      | undefined
    CreateChildTaskScreen: { project?: Project | null; child_task?: ChildTaskDraft; create_in_detail?: boolean }
    TaskDetailScreen: { task_id: string; project_id?: string }
    TaskChildDetailScreen: { task_id: string }
  }
}

export const taskForm = feature({ routes: [], screens: () => import('./screens') })
