/*
 * Builds the classes the sandbox starts with, plus comment threads for one class and one subject.
 * Each class is written as a short plan, and `makeClass` turns it into teachings, sessions,
 * students and exams whose ids all begin with the class id. Dates are counted from the present, so
 * there are past, running and coming sessions whenever the seeds are built. People are named by
 * their place in the cast and looked up through `person`, while subjects and exams come from the
 * subject seeds.
 */
import type { ClassAttendance, Classroom, ClassroomSchedule } from '../../../src/services/ic/learning/classroom.ts'
import { ETypeRoom } from '../../../src/services/ic/learning/codes.ts'
import { collection } from '../../collection.ts'
import { seedThreads } from '../../comment.ts'
import { daysAgo, inDays, minutesAgo } from '../../time.ts'
import { An, Ha, Nghia, person } from './cast.ts'
import { examsOf, subjects } from './subjectSeeds.ts'

/**
 * `attendances` holds only the sessions the student came to. Absence is a missing entry, not one
 * with a false status.
 */
export type Student = { zeniId: number; createdAt: string; attendances: ClassAttendance[] }
export type Session = ClassroomSchedule & { subjectId: string; fromDate: string; toDate: string }
/** Called "<class>-<exam>". */
export type ClassExam = { id: string; subjectId: string; examId: string; startDateTime?: string; endDateTime?: string }
/** Called "<class>-<subject>". */
export type Teaching = { id: string; subjectId: string; lecturerId: number }

/**
 * A class from `makeClass` has no `status`. Cancelling sets it to 1 and fills `rejectionContent`.
 */
export type Class = Pick<Classroom, 'id' | 'status' | 'rejectionContent'> & {
  name: string
  lecturerId: number
  /**
   * `autoLockAttendance` is in minutes after the start of a session. `maxStudent` is the limit
   * that `enrol` checks.
   */
  setting: { maxStudent: number; endRegisterTime: string; autoLockAttendance: number }
  teachings: Teaching[]
  sessions: Session[]
  students: Student[]
  exams: ClassExam[]
}

/**
 * The `room` place below refers to `room-1` by id, so the two must change together.
 */
export const rooms = [
  { id: 'room-1', name: 'Phòng đào tạo Sen', address: 'Tầng 5, 82 Lê Lợi, Quận 1', status: 1 },
  { id: 'room-2', name: 'Phòng đào tạo Mai', address: 'Tầng 3, 82 Lê Lợi, Quận 1', status: 0 },
]

/**
 * Spread into each session held there. Only `room` asks for the classroom's network, so attendance
 * at the other two is never checked against it.
 */
const places = {
  room: { typeStudyForm: ['offline'], typeRoom: ETypeRoom.classRoomExists, configRoomId: 'room-1', isRequiredIp: true },
  store: {
    typeStudyForm: ['offline', 'practice'],
    typeRoom: ETypeRoom.other,
    addressName: 'Cửa hàng Phan Xích Long, 215 Phan Xích Long, Phú Nhuận',
    note: 'Mặc đồng phục và mang theo thẻ nhân viên.',
  },
  online: {
    typeStudyForm: ['online'],
    typeRoom: ETypeRoom.other,
    linkOnline: 'https://hop.anphu.example/dao-tao',
    password: '482 913',
  },
}

type Plan = {
  /** The lecturer of each subject. The first is the lecturer of the class. */
  taught: Record<string, number>
  /**
   * The order gives each session its number and its id, so a session put in the middle renames
   * those after it.
   */
  sessions: [subjectId: string, start: string, place: keyof typeof places][]
  /**
   * Places in the cast, not zeniIds. The order counts: it decides who has attended and how long
   * ago each one joined.
   */
  students: number[]
  seats: number
  registerUntil: string
  windows?: Record<string, [start: string, end: string]>
}

/**
 * `taught` needs at least one subject, since the first teaching also gives the lecturer of the
 * class. `windows` is keyed by the exam's own id, without the class in front.
 */
function makeClass(id: string, name: string, { taught, seats, registerUntil, windows, ...plan }: Plan): Class {
  const teachings = Object.entries(taught).map(([subjectId, place]) => ({
    id: `${id}-${subjectId}`,
    subjectId,
    lecturerId: person(place).zeniId,
  }))
  // Each session lasts two hours, so one from 09:00 ends at 11:00. The second session of `sales`
  // becomes `sales-s2`. Its subject must be among `subjects`, as the name is read without a check.
  const sessions = plan.sessions.map(([subjectId, fromDate, place], index) => ({
    scheduleId: `${id}-s${index + 1}`,
    ordering: index + 1,
    classroomId: id,
    classroomName: name,
    subjectId,
    subject: { name: subjects.find(subjectId)!.name },
    fromDate,
    toDate: new Date(Date.parse(fromDate) + 120 * 60_000).toISOString(),
    ...places[place],
  }))
  // The last student has never come, and every second one is in today's session already.
  const hasCome = (index: number, { fromDate, toDate }: Session) =>
    index < plan.students.length - 1 && Date.parse(index % 2 ? fromDate : toDate) < Date.now()
  // The first student joined 100 hours before registration closed, or before now if it is still
  // open, and each next one 5 hours earlier. In the `sales` session that began 5 minutes ago, the
  // students at index 1, 3 and 5 are in, those at 0, 2, 4 and 6 are not, and the last at 7 never
  // is.
  const students = plan.students.map((place, index) => ({
    zeniId: person(place).zeniId,
    createdAt: new Date(Math.min(Date.parse(registerUntil), Date.now()) - (index + 20) * 5 * 3_600_000).toISOString(),
    attendances: sessions
      .filter(session => hasCome(index, session))
      .map(({ scheduleId, fromDate }) => ({ scheduleId, status: true, updatedAt: fromDate })),
  }))
  const exams = teachings.flatMap(({ subjectId }) =>
    examsOf(subjectId).map(exam => {
      // An exam without a window gets no times, which means that it has not been opened for the
      // class.
      const [startDateTime, endDateTime] = windows?.[exam.id] ?? []
      return { id: `${id}-${exam.id}`, subjectId, examId: exam.id, startDateTime, endDateTime }
    }),
  )
  // With sessions of 120 minutes, students can no longer mark themselves present in the last 30.
  const setting = { maxStudent: seats, endRegisterTime: registerUntil, autoLockAttendance: 90 }
  return { id, name, lecturerId: teachings[0]!.lecturerId, setting, teachings, sessions, students, exams }
}

/**
 * A function, so that the times are reckoned when the seeds are built. Negative minutes lie ahead:
 * in `sales`, `advice-2` is closed, `advice-3` opens in 20 minutes and `complaint-2` is open now.
 * The `aid` session in 10 minutes already takes attendance. `coach` is laid out as `cancelClass`
 * would leave it.
 */
export const classes = collection<Class>(() => [
  makeClass('sales', 'Bán hàng chuyên nghiệp K12', {
    taught: { advice: Nghia, complaint: Ha },
    sessions: [
      ['advice', daysAgo(7), 'room'],
      ['complaint', daysAgo(3, '14:00'), 'online'],
      ['advice', minutesAgo(5), 'room'],
      ['complaint', inDays(2, '14:00'), 'online'],
      ['advice', inDays(5), 'store'],
    ],
    students: [An, 8, 10, 11, 13, 22, 24, 25],
    seats: 20,
    registerUntil: daysAgo(9, '17:00'),
    windows: {
      'advice-2': [daysAgo(2, '09:00'), daysAgo(2, '11:00')],
      'advice-3': [minutesAgo(-20), minutesAgo(-240)],
      'complaint-2': [minutesAgo(3), minutesAgo(-480)],
    },
  }),
  makeClass('aid', 'Sơ cấp cứu tại cửa hàng K3', {
    taught: { aid: Nghia },
    sessions: [
      ['aid', minutesAgo(-10), 'room'],
      ['aid', inDays(3), 'store'],
    ],
    students: [10, 11, 22],
    seats: 6,
    registerUntil: inDays(1, '17:00'),
  }),
  makeClass('aid-next', 'Sơ cấp cứu tại cửa hàng K4', {
    taught: { aid: Nghia },
    sessions: [
      ['aid', inDays(14), 'online'],
      ['aid', inDays(16), 'store'],
    ],
    students: [13, 24],
    seats: 25,
    registerUntil: inDays(10, '17:00'),
  }),
  makeClass('team', 'Làm việc nhóm K7', {
    taught: { team: Nghia },
    sessions: [
      ['team', daysAgo(40), 'room'],
      ['team', daysAgo(37), 'store'],
    ],
    students: [An, 8, 10, 11, 36, 13],
    seats: 12,
    registerUntil: daysAgo(43, '17:00'),
    windows: { 'team-3': [daysAgo(37, '10:00'), daysAgo(37, '11:00')] },
  }),
  {
    ...makeClass('coach', 'Kèm cặp nhân viên mới K2', {
      taught: { coach: Ha },
      sessions: [['coach', inDays(6), 'room']],
      students: [An, 9],
      seats: 10,
      registerUntil: inDays(3, '17:00'),
    }),
    status: 1,
    rejectionContent: 'Chưa đủ số học viên tối thiểu.',
  },
])

// The end of each key is the id of a class or subject, so `lnd-class-sales` has to follow if the
// class `sales` is renamed.
seedThreads(() => ({
  'lnd-class-sales': [
    { by: 'Hà', text: 'Các bạn đọc trước sổ tay để buổi tới mình thực hành tình huống nhé.' },
    { by: 'An', text: '↳Buổi thực hành có cần mang máy tính không ạ?' },
    { by: 'Hà', text: '↳Không cần đâu @An, chỉ cần thẻ nhân viên.' },
  ],
  'lnd-subject-service': [
    { by: 'An', text: 'Đang tính tiền mà có khách mới vào thì nên chào thế nào ạ?' },
    { by: 'Bình', text: '↳Em ngẩng lên, mỉm cười chào một câu rồi tính tiếp là được.' },
  ],
}))
