/*
 * Gives each class screen a set of route params to open with. They describe one class and agree
 * with each other: its id, subjects and attachments are defined once and used again, and the exam
 * and the session lie between its start and its end.
 */
import { serviceOrigin } from '../../../core/hosts.ts'
import type { Samples } from '../../../navigation/routes'

const advice = { id: 'advice', code: 'DV201', name: 'Tư vấn bán hàng' }
const complaint = { id: 'complaint', code: 'DV202', name: 'Xử lý khiếu nại' }
/**
 * The id of an entry differs from its subjectId, 'sales-advice' against 'advice'. Names are looked
 * up by subjectId, so the two can't stand in for each other.
 */
const course_list = [advice, complaint].map(subject => ({ id: `sales-${subject.id}`, subjectId: subject.id, subject }))
const attachments = [
  { name: 'Sổ tay nhân viên cửa hàng.pdf', url: `${serviceOrigin('static')}/lnd/handbook.pdf`, size: 52_849 },
]
/**
 * Filled in far enough for pages that take the class from their params instead of loading it. The
 * description is HTML, not plain text.
 */
const class_detail = {
  id: 'sales',
  name: 'Bán hàng chuyên nghiệp K12',
  role: 'class_teacher',
  lecturer: { zeniId: 200000000115, fullName: 'Nghĩa' },
  scheduleStartDate: '2025-03-03T01:00:00Z',
  scheduleEndDate: '2025-03-14T03:00:00Z',
  description: '<p>Lớp kết hợp <b>bài giảng</b> và thực hành theo nhóm.</p>',
  setting: { maxStudent: 20, endRegisterTime: '2025-02-28T10:00:00Z' },
  totalStudentRegister: 8,
  fullSubjectByLecturers: course_list,
  attachments,
}
/**
 * Shared by the pages that need nothing but the class; its as is the name of the class's lecturer.
 */
const page = { as: 'Nghĩa', params: { class_detail } }

/**
 * Some screens get the class whole and others only ids, so an id here must be that of the same
 * class: 'sales' in class_id and in classroomId.
 */
export const samples: Samples = {
  ClassDetailScreen: { params: { class_id: 'sales' } },
  ClassGeneralInfoScreen: page,
  ClassStudentScreen: page,
  ClassExamManagementScreen: page,
  ClassLearningResultScreen: page,
  ClassDiscussionScreen: page,
  ClassAttendedManagementScreen: page,
  ClassCourseListScreen: { params: { course_list, class_id: 'sales' } },
  ClassAttachmentScreen: { params: { data: attachments } },
  ClassExamDetailScreen: {
    as: 'Nghĩa',
    params: {
      exam_detail: {
        id: 'sales-advice-2',
        exam: { id: 'advice-2', name: 'Kiểm tra giữa khoá' },
        startDateTime: '2025-03-10T02:00:00Z',
        endDateTime: '2025-03-10T04:00:00Z',
      },
    },
  },
  ClassScheduleDetailScreen: { params: { class_id: 'sales', scheduleId: 'sales-s4' } },
  ScheduleDetailScreen: {
    params: {
      data: {
        scheduleId: 'sales-s3',
        classroomId: 'sales',
        classroomName: class_detail.name,
        ordering: 3,
        subject: advice,
        fromDate: '2025-03-10T01:00:00Z',
        toDate: '2025-03-10T03:00:00Z',
        typeStudyForm: ['offline', 'practice'],
        typeRoom: 1,
        configRoomId: 'room-1',
      },
    },
  },
}
