import type { Screens } from '@/navigation/routes'

export const screens = {
  SubjectDetailScreen: () => import('./SubjectDetailScreen'),
  SubjectDetailVersionScreen: () => import('./SubjectDetailVersionScreen'),
  SubjectLearningTurn: () => import('./pages/LearningTurnScreen'),
  SubjectMoreInfo: () => import('./pages/MoreInfoScreen'),
  SubjectRequirement: () => import('./pages/RequirementScreen'),
  SubjectDocument: () => import('./pages/DocumentScreen'),
  SubjectQuestionAndAnswer: () => import('./pages/QuestionAndAnswerScreen'),
  MoreInfoVersion: () => import('./pages/MoreInfoVersion'),
  SubjectRating: () => import('../ratings/RatingScreen'),
  LecturerInfoScreen: () => import('../ratings/LecturerInfoScreen'),
} satisfies Screens
