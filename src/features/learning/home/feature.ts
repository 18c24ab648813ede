/*
 * Registers the routes of the learning home and declares the parameters each accepts. The type
 * declarations extend the navigation's own `Routes`, so a route added here needs both its name in
 * the list and its entry in the interface.
 */
import { feature } from '@/navigation/routes'
import type { ClassEntry } from '@/services/ic/learning/classroom'
import type { LearningRole } from '@/services/ic/learning/codes'
import type { Certificate } from '@/services/ic/learning/report'
import type { SubjectEntry } from '@/services/ic/learning/subject'

/**
 * `undefined` is part of the type, so these lists can be opened without parameters.
 */
type FullList = { title?: string; role?: LearningRole; tabInit?: number } | undefined

declare module '@/navigation/routes' {
  interface Routes {
    OverviewScreen: { keyApp?: string; type?: string } | undefined
    TabLearningSubject: FullList
    AllListCourseScreen: FullList
    AllListClassScreen: FullList
    AllListCertificateScreen: FullList
    MyExamLists: FullList
    /**
     * Here `data` is required: the caller hands over the whole certificate, not an id.
     */
    CertificateInfoScreen: { data: Certificate }
    ListSubjectScreen: { title: string; list?: SubjectEntry[] | null; list_type: number }
    ListClassScreen: { title: string; list?: ClassEntry[] | null; list_type: number }
  }
}

/** The dashboard and its lists. */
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
  // A dynamic import, so the screens' code is loaded when this function is called.
  screens: () => import('./screens'),
})
