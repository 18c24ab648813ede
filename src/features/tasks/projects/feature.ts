import { feature } from '@/navigation/routes'
import type { Id } from '@/services/hr/employee'
import type { Project } from '@/services/tasks/project'
import type { TaskPerson } from '@/services/tasks/task'

type Offer = {
  title: string
  /** The people to choose from, unless it is all employees. */
  staff_list?: TaskPerson[]
  get_all_employee?: boolean
  department_id?: Id
  /** Shown when a search finds nothing. */
  search_message?: string
  /** Choosing the current one again takes it away: the callback gets null. */
  hot_remove?: boolean
}

export type StaffPick = Offer &
  (
    | { key: 'assignTo' | 'approver'; active_item?: TaskPerson | null; onPick?: (person: TaskPerson | null) => void }
    | { key: 'project'; active_item?: Project | null; onPick?: (project: Project | null) => void }
    | { key: 'followers'; active_item?: TaskPerson[]; getFollowerList?: (people: TaskPerson[]) => void }
  )

declare module '@/navigation/routes' {
  interface Routes {
    ProjectListScreen: undefined
    CreateProjectScreen: { item?: Project; from?: 'projectList' } | undefined
    ManageMemberScreen: { item: Project; from?: 'projectList' }
    /** The followers of a task, or the members of a project. */
    MemberListScreen: {
      fromTask?: boolean
      received: Offer & { subTitle?: string; active_item: TaskPerson[] }
      getMemberList?: (people: TaskPerson[]) => void
    }
    StaffListScreen: StaffPick
    AddMemberScreen: undefined
    TaskReportScreen: undefined
  }
}

export const projects = feature({
  routes: [
    'ProjectListScreen',
    'CreateProjectScreen',
    'ManageMemberScreen',
    'MemberListScreen',
    'StaffListScreen',
    'AddMemberScreen',
    'TaskReportScreen',
  ],
  screens: () => import('./screens'),
})
