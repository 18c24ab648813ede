import type { Screens } from '@/navigation/routes'

export const screens = {
  TableDetailScreen: () => import('./TableDetailScreen'),
  TableEditorScreen: () => import('./TableEditorScreen'),
  FlowTableScreen: () => import('./FlowTableScreen'),
} satisfies Screens
