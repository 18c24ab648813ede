import type { AttachmentItem } from '../../files/attachment.ts'
import type { Id } from '../../hr/employee.ts'
import { type Done, get, gives, post } from '../../transport/operation.ts'
import type { Exam, LearningTurnExam } from './exam.ts'
import type { Learner } from './learner.ts'

/** Who teaches a subject in a class. Ratings of a lecturer name its `id`. */
export type LecturerBySubject = {
  id: string
  subjectId: string
  subject?: { id: string; code?: string; name?: string } | null
  lecturerId?: Id
  lecturerName?: string
  lecturer?: Learner | null
}

/** `status` is set when the student was there. */
export type ClassAttendance = { scheduleId: string; status?: boolean; updatedAt?: string; reason?: string }

export type ClassroomStudent = {
  id: string
  studentId: Id
  student?: Learner | null
  createdAt?: string
  totalAttendance?: number
  attendances?: ClassAttendance[] | null
}

/** One session of a class. */
export type ClassroomSchedule = {
  scheduleId: string
  classroomId?: string
  classroomName?: string
  ordering?: number
  fromDate?: string
  toDate?: string
  isRequiredIp?: boolean
  subjectId?: string
  subject?: { name?: string } | null
  /** Keys of `classType`. */
  typeStudyForm?: string[] | null
  /** An `ETypeRoom`: a room by `configRoomId`, or the text `addressName`. */
  typeRoom?: number
  configRoomId?: string
  addressName?: string
  linkOnline?: string
  password?: string
  note?: string
  totalAttendance?: number
  /** On the learner's dashboard: their own record of it. */
  attendances?: ClassAttendance[] | null
}

export type ClassroomExam = {
  id: string
  /** The window in which it may be started. */
  startDateTime?: string
  endDateTime?: string
  exam?: Exam | null
  subjectId?: string
  subject?: { id: string; code?: string; name?: string } | null
  personInChargeInfo?: { fullName?: string } | null
  isSuspension?: boolean
}

type ClassFacts = {
  name?: string
  /** Set only when the class was cancelled. */
  status?: number
  scheduleStartDate?: string
  scheduleEndDate?: string
  fromDate?: string
  toDate?: string
  /** `autoLockAttendance`: minutes after the start of a session. */
  setting?: { maxStudent?: number; endRegisterTime?: string; autoLockAttendance?: number } | null
  totalStudentRegister?: number
  totalStudent?: number
  fullSubjectByLecturers?: LecturerBySubject[] | null
  lecturer?: Learner | null
  lecturerId?: Id
  /** The user's roles in it. */
  role?: string
}

/** A class in a list. */
export type ClassEntry = ClassFacts & { id: string; classroomId: string }

export type Classroom = ClassFacts & {
  id: string
  /** HTML. */
  description?: string
  rejectionContent?: string
  attachments?: AttachmentItem[] | null
  classroomStudents?: ClassroomStudent[] | null
  classroomSchedules?: ClassroomSchedule[] | null
  classroomExamManagements?: ClassroomExam[] | null
  /** The user's own. */
  attendances?: ClassAttendance[] | null
}

export type ClassroomSetting = { id: string; name?: string; address?: string; status?: number }
export type AttendanceChange = { studentId: Id; scheduleId: string; status: boolean }
/** A `fromDate` of null opens at once. */
export type ExamWindow = { fromDate: string | null; toDate: string; studentIds: Id[] }

const list = <Row>(path: string) => get('ic', path, () => ({}), gives<{ data: Row[] }>)
const byId = <Answer>(path: string) => get('ic', path, (id: string) => ({ id }), gives<Answer>)
const setWindow = (name: string) =>
  post('ic', `/classExam/${name}/:id`, (id: string, window: ExamWindow) => ({ id, ...window }), gives<Done>)

export const classroomOperations = {
  getClassDetail: byId<{ data: Classroom }>('/classroom/getClassDetail'),
  /** The classes of a subject that are open for registration. */
  getClassListInSubject: byId<{ data: ClassEntry[] }>('/classroom/getClassListInSubject'),
  getClassRegisterPermission: byId<{ data: { result: boolean } }>('/classroom/getClassRegisterPermission'),
  getDashboardClassesByStudent: list<ClassEntry>('/classroom/getDashboardClassesByStudent'),
  /** Also those that have ended or were cancelled. */
  getAllClassesByStudent: list<ClassEntry>('/classroom/getAllClassesByStudent'),
  registerClass: post('ic', '/classroom/registerClass', (id: string) => ({ id }), gives<Done>),
  cancelClass: post('ic', '/classroom/cancelClass', (id: string, reason: string) => ({ id, reason }), gives<Done>),
  /** Answers with those who were in the class already. */
  addStudentIntoClass: post(
    'ic',
    '/classroom/addStudentIntoClass/:id',
    (id: string, students: { studentId: Id }[]) => ({ id, $body: students }),
    gives<{ data: Id[] }>,
  ),
  removeStudent: post(
    'ic',
    '/classroom/removeStudent?classroomId=:classroomId&studentId=:studentId',
    (query: { classroomId: string; studentId: Id }) => query,
    gives<{ data: { result: boolean } }>,
  ),
  getListClassroomSetting: get(
    'ic',
    '/classroomSetting/getListClassroomSetting',
    () => ({}),
    gives<{ data: { data: ClassroomSetting[] } }>,
  ),

  getDashboardSchedulesByStudent: list<ClassroomSchedule>('/classSession/getDashboardSchedulesByStudent'),
  getDashboardSchedulesByLecturer: list<ClassroomSchedule>('/classSession/getDashboardSchedulesByLecturer'),
  /** A refusal says that the device is on another network. */
  checkIpSchedule: get(
    'ic',
    '/classSession/checkIpSchedule',
    (scheduleId: string, classroomId: string) => ({ scheduleId, classroomId }),
    gives<Done>,
  ),
  attendanceByStudent: post(
    'ic',
    '/classSession/attendanceByStudent?classroomId=:classroomId&scheduleId=:scheduleId',
    (query: { classroomId: string; scheduleId: string }, reason: string) => ({ ...query, reason }),
    gives<Done>,
  ),
  updateAttendance: post(
    'ic',
    '/classSession/updateAttendance/:id?scheduleId=:scheduleId',
    (id: string, scheduleId: string, changes: AttendanceChange[]) => ({ id, scheduleId, $body: changes }),
    gives<Done>,
  ),

  getLearningTurnExamList: byId<{ data: LearningTurnExam[] }>('/classExam/getLearningTurnExamList'),
  openClassExam: setWindow('openClassExam'),
  updateClassExam: setWindow('updateClassExam'),
  reOpenClassExam: setWindow('reOpenClassExam'),
  cancelClassExam: post('ic', '/classExam/cancelClassExam', (id: string) => ({ id }), gives<Done>),
  cancelClassExamByStudent: post(
    'ic',
    '/classExam/cancelClassExamByStudent/:id',
    (id: string, zeniIds: Id[]) => ({ id, $body: zeniIds }),
    gives<Done>,
  ),
}
