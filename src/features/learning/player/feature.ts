import { feature } from '@/navigation/routes'

/** The player of lessons and exams. The parameters of its route stand in `../routes.ts`. */
export const learningPlayer = feature({ routes: ['LessonScreen'], screens: () => import('./screens') })
