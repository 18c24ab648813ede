import { feature } from '@/navigation/routes'

/** The answer sheet of exams and exercises. The parameters of its routes stand in `../routes.ts`. */
export const learningExam = feature({
  routes: ['ExamScreen', 'ReviewAnswerScreen'],
  screens: () => import('./screens'),
})
