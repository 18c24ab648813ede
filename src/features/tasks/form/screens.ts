import type { Screens } from '@/navigation/routes'

const detail = () => import('./TaskDetailScreen')

export const screens = {
  CreateTaskScreen: () => import('./CreateTaskScreen'),
  CreateChildTaskScreen: () => import('./CreateChildTaskScreen'),
  TaskDetailScreen: detail,
  TaskChildDetailScreen: detail,
} satisfies Screens
