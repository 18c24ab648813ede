import type { Screens } from '@/navigation/routes'

export const screens = {
  RMFormExplain: () => import('./RMFormExplain'),
  RMDetailExplain: () => import('./RMDetailExplain'),
  RMExplainOther: () => import('./RMExplainOther'),
} satisfies Screens
