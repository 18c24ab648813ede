import { feature } from '@/navigation/routes'

/** A subject with its pages and ratings. The parameters of its routes stand in `../routes.ts`. */
export const learningSubject = feature({
  routes: [
    'SubjectDetailScreen',
    'SubjectDetailVersionScreen',
    'SubjectLearningTurn',
    'SubjectMoreInfo',
    'SubjectRequirement',
    'SubjectDocument',
    'SubjectQuestionAndAnswer',
    'MoreInfoVersion',
    'SubjectRating',
    'LecturerInfoScreen',
  ],
  screens: () => import('./screens'),
})
