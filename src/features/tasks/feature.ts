import { feature, type RouteName } from '@/navigation/routes'
import { taskForm } from './form/feature'
import { taskLists } from './lists/feature'
import { projects } from './projects/feature'

/** The lists, by the numbers under which links name them. */
const lists: Record<string, RouteName> = { 3: 'TaskAssignByMe', 4: 'TaskFollowed', 5: 'TaskApproved' }

export const tasks = feature({
  parts: [taskForm, taskLists, projects],
  menu: [
    { group: 'tasks', key: 'taskAssignToMe', title: 'Giao cho tôi', icon: 'Icons.check_done', route: 'TaskAssignToMe' },
    {
      group: 'tasks',
      key: 'taskAssignByMe',
      title: 'Giao bởi tôi',
      icon: 'Icons.user_right',
      route: 'TaskAssignByMe',
    },
    { group: 'tasks', key: 'taskFollowed', title: 'Tôi theo dõi', icon: 'Icons.eye', route: 'TaskFollowed' },
    {
      group: 'tasks',
      key: 'taskApproved',
      title: 'Tôi duyệt',
      icon: 'Icons.check_circle',
      route: 'TaskApproved',
    },
    {
      group: 'tasks',
      key: 'projects',
      title: 'Danh sách dự án',
      icon: 'Icons.briefcase',
      route: 'ProjectListScreen',
    },
    {
      group: 'tasks',
      key: 'taskReport',
      title: 'Báo cáo công việc',
      icon: 'Icons.pie_chart',
      route: 'TaskReportScreen',
    },
  ],
  quickCreate: [
    { key: 'task_project', title: 'Tạo dự án', icon: 'SvgCP.icon_project', route: 'CreateProjectScreen' },
    {
      key: 'task_work',
      title: 'Tạo công việc',
      icon: 'SvgCP.icon_task',
      route: 'CreateTaskScreen',
      params: { fetch_project_list: true },
    },
  ],
  links: {
    5: ({ ids: [task_id], query }) =>
      task_id
        ? { route: 'TaskDetailScreen', params: { task_id } }
        : { route: lists[query.get('tab') ?? ''] ?? 'TaskAssignToMe' },
  },
})
