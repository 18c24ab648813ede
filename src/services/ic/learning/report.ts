import type { Id } from '../../hr/employee.ts'
import { type Done, get, gives, post } from '../../transport/operation.ts'
import type { ClassEntry } from './classroom.ts'
import type { Learner } from './learner.ts'

export type Certificate = {
  id: string
  name?: string
  description?: string
  certificateImage?: string
  /** Not earned yet. */
  isSuggest?: boolean
  /** When it was issued, and until when it holds. */
  fromDate?: string
  toDate?: string
  /** What has to be passed for it; `type` is an `ECertificateSetting`. */
  settings?: { id: string; type: number; name?: string; isPassed?: boolean }[] | null
}

export type CertificateReportRow = {
  id: string
  name?: string
  status?: boolean
  fromDate?: string
  passSubjects?: { id: string; name?: string }[] | null
}

/** One learning turn of a subordinate. */
export type SubjectReportRow = {
  id: string
  subjectCode?: string
  subjectName?: string
  subjectIsNotAssigned?: boolean
  status?: number
  learningResult?: number
  completeDate?: string
  learningType?: number
  averagePoint?: number
  createdAt?: string
}

/** `classroomId` is set for those who are in the class already. */
export type StaffEntry = { studentId: Id; classroomId?: string; student?: Learner | null }

/** Certificates, and what a direct manager does and reads. */
export const learningReportOperations = {
  getAllCertificateList: get(
    'ic',
    '/certificate/getAllCertificateList',
    () => ({}),
    gives<{ data: { passCertificates?: Certificate[] | null; hasNotPassCertificates?: Certificate[] | null } }>,
  ),
  getCertificateReport: get(
    'ic',
    '/certificate/getCertificateReport',
    (zeniId: Id) => ({ zeniId }),
    gives<{ data: CertificateReportRow[] }>,
  ),
  getSubjectDetails: get(
    'ic',
    '/learningTurn/getSubjectDetails',
    (zeniId: Id) => ({ zeniId }),
    gives<{ data: SubjectReportRow[] }>,
  ),
  getLearningSubordinates: get('ic', '/classroom/getSubordinates', () => ({}), gives<{ data: Learner[] }>),
  /** Those that still take students. */
  getClassesByManager: get('ic', '/classroom/getClassesByManager', () => ({}), gives<{ data: ClassEntry[] }>),
  getStaffForClass: get('ic', '/classroom/getStaffForClass', (id: string) => ({ id }), gives<{ data: StaffEntry[] }>),
  assignStaffToClass: post(
    'ic',
    '/classroom/assignStaffToClass',
    (id: string, zeniIds: Id[]) => ({ id, zeniIds }),
    gives<Done>,
  ),
}
