import type { AttachmentItem } from '@/services/files/attachment'
import type {
  ClassEntry,
  Classroom,
  ClassroomExam,
  ClassroomSchedule,
  ClassroomStudent,
  LecturerBySubject,
} from '@/services/ic/learning/classroom'
import type { LearningRole } from '@/services/ic/learning/codes'
import type { Exam, LearningTurnExam } from '@/services/ic/learning/exam'
import type { Learner } from '@/services/ic/learning/learner'
import type { Certificate } from '@/services/ic/learning/report'
import type {
  LearningSubject,
  SubjectContentItem,
  SubjectEntry,
  SubjectVersionTurn,
} from '@/services/ic/learning/subject'
import type { LearningTurn } from '@/services/ic/learning/turn'

type FullList = { title?: string; role?: LearningRole; tabInit?: number } | undefined
type SubjectPage<Data> = { title?: string; data: Data }
type ClassPage = { class_detail: Classroom }
type SessionPage = { data?: ClassroomSchedule; role?: LearningRole; class_id?: string; scheduleId?: string }

export type SubjectParams = {
  subject_id?: string
  learning_turn_id?: string
  /** Wins over `learning_turn_id`. */
  learningTurnId?: string
  class_id?: string
  type?: number
  from_dashboard?: boolean
  course_list?: LecturerBySubject[]
  status?: number
}

export type LessonParams = {
  learning_turn_id?: string
  subject_id?: string
  exam_id?: string
  from_my_exam?: boolean
  from_exam_management?: boolean
  my_exam_id?: string
  my_exam_name?: string
  lesson?: SubjectContentItem
  subject?: LearningSubject
  lesson_list?: SubjectContentItem[]
  learning_turn?: LearningTurn | null
  role?: string
  isFromMyLearningTurn?: boolean
}

export type ExamParams = {
  exam: Exam
  lesson: SubjectContentItem
  learning_turn: LearningTurn
  is_exam: boolean
  lesson_list?: SubjectContentItem[]
  /** Milliseconds left; 0 for an exam that has just been started. */
  count?: number
  myExamId?: string
  statusLearningTurn?: number
  isWaitingEssayExam?: boolean
  isAllowViewResult?: boolean
  isHaveEssayExam?: boolean
  viewAnswerType?: number
}

declare module '@/navigation/routes' {
  interface Routes {
    // home/
    OverviewScreen: { keyApp?: string; type?: string } | undefined
    TabLearningSubject: FullList
    AllListCourseScreen: FullList
    AllListClassScreen: FullList
    AllListCertificateScreen: FullList
    MyExamLists: FullList
    CertificateInfoScreen: { data: Certificate }
    ListSubjectScreen: { title: string; list?: SubjectEntry[]; list_type: number }
    ListClassScreen: { title: string; list?: ClassEntry[]; list_type: number }

    // manager/
    ManagerDirectly: undefined
    ClassManagerDirectly: undefined
    ReportManagerDirectly: undefined
    EmployeeReportScreen: { employee: Learner }
    StudentManagerDirectly: { class_id: string }

    // subject/
    SubjectDetailScreen: SubjectParams
    SubjectDetailVersionScreen: SubjectParams & { isLatestVersion?: boolean }
    SubjectLearningTurn: SubjectPage<LearningTurn> & { version: LearningSubject }
    SubjectMoreInfo: SubjectPage<LearningSubject>
    SubjectRequirement: SubjectPage<LearningSubject>
    SubjectDocument: SubjectPage<AttachmentItem[] | undefined>
    SubjectQuestionAndAnswer: SubjectPage<LearningSubject> & { learningTurn?: LearningTurn | null }
    SubjectRating: { subject_id: string; subject_name?: string; hasNoTurn?: boolean }
    LecturerInfoScreen: SubjectPage<LecturerBySubject> & {
      version: LearningSubject
      course_list?: LecturerBySubject[]
      class_id?: string
    }
    MoreInfoVersion: SubjectPage<LearningSubject> & {
      learningTurn?: LearningTurn | null
      myLearningTurnLists?: SubjectVersionTurn[]
    }

    // player/
    LessonScreen: LessonParams
    ExamScreen: ExamParams
    ReviewAnswerScreen: { lesson: SubjectContentItem; result: LearningTurnExam }

    // classes/
    ClassDetailScreen: { class_id: string; quick_action?: 'attendance' }
    ClassGeneralInfoScreen: ClassPage
    ClassStudentScreen: ClassPage & { schedule?: ClassroomSchedule[] }
    ClassExamManagementScreen: ClassPage
    ClassLearningResultScreen: ClassPage
    ClassDiscussionScreen: ClassPage
    ClassAttendedManagementScreen: ClassPage & { scheduleId?: string }
    ClassCourseListScreen: { course_list: LecturerBySubject[]; class_id?: string }
    ClassAttachmentScreen: { data?: AttachmentItem[]; title?: string }
    ClassExamDetailScreen: {
      exam_detail: ClassroomExam
      schedule_start_date?: string
      studentLists?: ClassroomStudent[]
    }
    ScheduleDetailScreen: SessionPage
    ClassScheduleDetailScreen: SessionPage
  }
}
