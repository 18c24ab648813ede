import { feature } from '@/navigation/routes'

/** The dashboard and its lists. The parameters of its routes stand in `../routes.ts`. */
export const learningHome = feature({
  routes: [
    'OverviewScreen',
    'TabLearningSubject',
    'AllListCourseScreen',
    'AllListClassScreen',
    'AllListCertificateScreen',
    'CertificateInfoScreen',
    'ListSubjectScreen',
    'ListClassScreen',
    'MyExamLists',
  ],
  screens: () => import('./screens'),
})
