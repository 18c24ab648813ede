import type { Screens } from '@/navigation/routes'

export const screens = {
  ExamScreen: () => import('./ExamScreen'),
  ReviewAnswerScreen: () => import('./ReviewAnswerScreen'),
} satisfies Screens
