import type { Screens } from '@/navigation/routes'

const involved = () => import('./InvolvedTasks')

export const screens = {
  TaskAssignToMe: involved,
  TaskAssignByMe: involved,
  TaskFollowed: involved,
  TaskApproved: involved,
  TaskFilterScreen: () => import('./TaskFilterScreen'),
  TaskListScreen: () => import('./TaskInProjectScreen'),
} satisfies Screens
