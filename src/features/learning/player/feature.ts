import { feature } from '@/navigation/routes'

/** Lessons, exercises and exams. The parameters of its routes stand in `../routes.ts`. */
export const learningPlayer = feature({ routes: [], screens: () => import('./screens') })
