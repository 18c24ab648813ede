import type { Screens } from '@/navigation/routes'

export const screens = {
  FlowListScreen: () => import('./FlowListScreen'),
  FlowSearchingScreen: () => import('./FlowSearchingScreen'),
  SearchScreen: () => import('./SearchScreen'),
  FlowListByConditionScreen: () => import('./FlowListByConditionScreen'),
  FlowDetailScreen: () => import('./FlowDetailScreen'),
  FlowProcessDetailScreen: () => import('./FlowProcessDetailScreen'),
  FlowGuideScreen: () => import('./FlowGuideScreen'),
} satisfies Screens
