import { feature } from '@/navigation/routes'

/** A class with its sessions, students and exams. The parameters of its routes stand in `../routes.ts`. */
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
  screens: () => import('./screens'),
})
