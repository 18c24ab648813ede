/*
 * Registers the class pages with the navigation and types the params each of them takes. The names
 * stand twice, once as keys merged into `Routes` and once in the list given to `feature`, and both
 * must stay in step when a page is added, renamed or dropped.
 */
import { feature } from '@/navigation/routes'
import type { AttachmentItem } from '@/services/files/attachment'
import type {
  Classroom,
  ClassroomExam,
  ClassroomSchedule,
  ClassroomStudent,
  LecturerBySubject,
} from '@/services/ic/learning/classroom'
import type { LearningRole } from '@/services/ic/learning/codes'

/**
 * The class is handed over as an object, not fetched by the page. The discussion page also takes
 * one with just an id and loads the rest when the name is missing.
 */
type ClassPage = { class_detail: Classroom }
/**
 * Give either `data` or both ids: the page falls back to the ids inside `data` for those left out.
 */
type SessionPage = { data?: ClassroomSchedule; role?: LearningRole; class_id?: string; scheduleId?: string }

declare module '@/navigation/routes' {
  interface Routes {
    /** `listed`: what the list says that it was opened from. */
    ClassDetailScreen: { class_id: string; quick_action?: 'attendance'; listed?: string }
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
      /** To read the exam again, should a colleague have changed it. */
      class_id?: string
      schedule_start_date?: string
      studentLists?: ClassroomStudent[] | null
    }
    ScheduleDetailScreen: SessionPage
    ClassScheduleDetailScreen: SessionPage
  }
}

/** A class with its sessions, students and exams. */
export const learningClasses = feature({
  routes: [
    'ClassDetailScreen',
    'ClassGeneralInfoScreen',
    'ClassStudentScreen',
    'ClassExamManagementScreen',
    'ClassLearningResultScreen',
    'ClassDiscussionScreen',
    'ClassCourseListScreen',
    'ClassAttachmentScreen',
    'ClassExamDetailScreen',
    'ClassScheduleDetailScreen',
    'ScheduleDetailScreen',
    'ClassAttendedManagementScreen',
  ],
  // Wrapped in a function, so the import starts when it is called and not when this module loads.
  screens: () => import('./screens'),
})
