/*
 * Maps the routes of the class pages to functions that import their screens, so a screen's module
 * is asked for only when its function is called.
 */
import type { Screens } from '@/navigation/routes'

/**
 * satisfies checks the entries against Screens and keeps the exact route names in the type.
 */
export const screens = {
  ClassDetailScreen: () => import('./detail/ClassDetailScreen'),
  ClassGeneralInfoScreen: () => import('./pages/GeneralInfoScreen'),
  ClassStudentScreen: () => import('./students/StudentScreen'),
  ClassExamManagementScreen: () => import('./exams/ExamManagementScreen'),
  ClassLearningResultScreen: () => import('./results/LearningResultScreen'),
  ClassDiscussionScreen: () => import('./pages/DiscussionScreen'),
  ClassCourseListScreen: () => import('./pages/CourseListScreen'),
  ClassAttachmentScreen: () => import('./pages/AttachmentScreen'),
  ClassExamDetailScreen: () => import('./exams/ExaminationDetailScreen'),
  ClassScheduleDetailScreen: () => import('./pages/ScheduleDetailScreen'),
  // Shares its module with the route above, though the samples give that one two ids and this one
  // a whole session.
  ScheduleDetailScreen: () => import('./pages/ScheduleDetailScreen'),
  ClassAttendedManagementScreen: () => import('./students/AttendedManagementScreen'),
} satisfies Screens
