import type { Screens } from '@/navigation/routes'

export const screens = {
  OverviewScreen: () => import('./OverviewScreen'),
  TabLearningSubject: () => import('./mine/TabLearningSubject'),
  AllListCourseScreen: () => import('./lists/AllListCourseScreen'),
  AllListClassScreen: () => import('./lists/AllListClassScreen'),
  AllListCertificateScreen: () => import('./lists/AllListCertificateScreen'),
  CertificateInfoScreen: () => import('./lists/CertificateInfoScreen'),
  ListSubjectScreen: () => import('./lists/ListSubjectScreen'),
  ListClassScreen: () => import('./lists/ListClassScreen'),
  MyExamLists: () => import('./lists/MyExamLists'),
} satisfies Screens
