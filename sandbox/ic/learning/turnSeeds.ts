/*
 * Fills the sandbox with learning turns and with exams assigned outside of any subject, and finds
 * both by learner. A turn is played through rather than written down: its exams are begun,
 * answered, handed in and marked by the same functions that are imported for live use, and then
 * settled. Nearly all times are counted from the present, so the seeds keep their place relative
 * to today. The two collections are shared, and the lookups at the end read them afresh at each
 * call.
 */
import {
  ASSIGNED_EXAM,
  EClassStudentLearningTurn,
  EExamStatus,
  ELearningResult,
  ELessonType,
} from '../../../src/services/ic/learning/codes.ts'
import type { Exam } from '../../../src/services/ic/learning/exam.ts'
import { collection } from '../../collection.ts'
import { daysAgo, inDays, minutesAgo } from '../../time.ts'
import { An, Binh, Ha, learnerOf, Nghia, person } from './cast.ts'
import { type Class, classes } from './classSeeds.ts'
import { type Attempt, answerRight, begin, handIn, mark, newAttempt, readEssays } from './marking.ts'
import { addAttempt, newTurn, settle, suspend, type Turn, turnsForClass } from './progress.ts'
import { banks, makeExam } from './questions.ts'
import { itemsOf } from './subjectSeeds.ts'

const before = (time: string, minutes: number) => new Date(Date.parse(time) - minutes * 60_000).toISOString()

/**
 * Plays an exam from start to finish, in the order that the marking functions build on: begun one
 * minute before `at`, answered, handed in. Essays are read only if handing in has left the attempt
 * waiting for that.
 */
function sit(attempt: Attempt, right: number, at: string) {
  begin(attempt, before(at, 1))
  answerRight(attempt, right)
  handIn(attempt, at)
  if (attempt.status === EExamStatus.waitingForExamEssay) readEssays(attempt, person(Nghia).fullName, at)
  return attempt
}

/** A turn with so many items `done`, and so many answers `right` in its exam. It is called "<subject>-turn<place>". */
function studied(place: number, subjectId: string, at: string, { done = 9, right = 9 } = {}, more?: Partial<Turn>) {
  // `more` is spread last, so a seed can replace even the id or the creation time, which otherwise
  // lies three days before `at`.
  const given = { id: `${subjectId}-turn${place}`, createdAt: before(at, 3 * 24 * 60), ...more }
  const turn = newTurn(person(place).zeniId, subjectId, given)
  // Items are taken from the front, so what is done has no gaps. With the default of 9, a shorter
  // subject is gone through whole.
  for (const { itemId, lesson } of itemsOf(subjectId).slice(0, done)) {
    if (!lesson) {
      sit(addAttempt(turn, itemId), right, at)
      continue
    }
    // A lesson without an exam leaves `exercise` undefined and still counts among the turn's
    // lessons.
    const exercise = lesson.exam && newAttempt(lesson.exam, { status: ELearningResult.success, timeSubmit: at })
    if (exercise) {
      answerRight(exercise, 3)
      mark(exercise, true)
    }
    turn.learningTurnLessons.push({ contentItemId: itemId, learningTurnExam: exercise! })
  }
  settle(turn, at)
  return turn
}

/** Whoever came to the class sat the exams that have closed. */
function inClass(classroom: Class) {
  return classroom.students.flatMap(({ zeniId, createdAt, attendances }, index) =>
    turnsForClass(zeniId, classroom).map(turn => {
      // The id is built from class, subject and the student's place, so it is the same at each
      // start.
      Object.assign(turn, { id: `${classroom.id}-${turn.subjectId}-student${index}`, createdAt })
      const opened = classroom.exams.filter(one => one.subjectId === turn.subjectId && one.startDateTime)
      for (const classExam of opened) {
        const attempt = addAttempt(turn, classExam.examId, classExam)
        // An exam that is still open keeps its fresh attempt, which the learner can then sit.
        if (Date.parse(classExam.endDateTime!) > Date.now()) continue
        // Marks and times vary with the place in the class: student 0 has 4 right and hands in 30
        // minutes before the end, student 5 has 2 right and hands in 25 minutes before it.
        if (attendances.length) sit(attempt, 4 - (index % 3), before(classExam.endDateTime!, 30 - index))
        else attempt.status = EExamStatus.expired
      }
      if (attendances.length) turn.learningTurnLessons.push({ contentItemId: itemsOf(turn.subjectId)[0]!.itemId })
      settle(turn, opened.at(-1)?.endDateTime)
      // Gives the class one suspended learner, the seventh. It follows `settle`, so that the
      // suspension is the last word on the status.
      if (index === 6 && turn.subjectId === 'advice') {
        suspend(turn, 'Nhờ người khác điểm danh hộ.', classroom.lecturerId, daysAgo(1))
      }
      return turn
    }),
  )
}

/**
 * Goes in through `more` with `done: 0`: no item is studied here, so the result and the points
 * have to be given.
 */
const outside = {
  isOutside: true,
  status: EClassStudentLearningTurn.finish,
  learningResult: ELearningResult.success,
  averagePoint: 85,
  completeDate: daysAgo(200),
}

/** The newest first. */
export const turns = collection<Turn>(() =>
  [
    studied(An, 'security', daysAgo(2), { done: 2 }, { expiredDate: inDays(25, '23:59') }),
    studied(An, 'cashier', daysAgo(1), { done: 1 }, { expiredDate: inDays(12, '23:59') }),
    studied(An, 'fire', daysAgo(30)),
    studied(An, 'fire-old', daysAgo(380), { right: 2 }),
    studied(An, 'food', minutesAgo(30), { right: 1 }),
    studied(An, 'display', daysAgo(12), { right: 2 }),
    studied(An, 'member', daysAgo(4), { right: 3 }),
    studied(An, 'returns', daysAgo(45), { done: 1 }, { expiredDate: daysAgo(15, '23:59') }),
    studied(An, 'culture', daysAgo(200), { done: 0 }, outside),
    suspend(
      studied(An, 'stock', daysAgo(20)),
      'Bài thi trùng với bài của học viên khác.',
      person(Ha).zeniId,
      daysAgo(18),
    ),
    studied(Binh, 'fire', daysAgo(50)),
    studied(Binh, 'security', daysAgo(6), { done: 1 }),
    ...[8, 10, 11, 13, 22, 24, 36].flatMap((place, index) => [
      studied(place, 'service', daysAgo(5 + index * 3), { right: 5 - (index % 4) }),
      studied(place, 'fire', daysAgo(20 + index * 4), { right: 4 - (index % 3) }),
      studied(place, 'security', daysAgo(3 + index), { done: 4 - (index % 3) }),
    ]),
    ...classes
      .all()
      .filter(({ status }) => !status)
      .flatMap(inClass),
  ].sort((a, b) => b.createdAt.localeCompare(a.createdAt)),
)

/**
 * Only builds the attempt: the caller has to put it into `assigned`. The learner is An unless
 * `createByStudent` is replaced afterwards, as is done for Bình.
 */
export const assign = (id: string, exam: Exam, examStartTime: string, examEndTime: string) =>
  newAttempt(exam, {
    id,
    learningType: ASSIGNED_EXAM,
    classroomExamName: exam.name,
    createByStudent: learnerOf(person(An).zeniId),
    examStartTime,
    examEndTime,
  })

export const assignedTerms = { examType: ELessonType.assignedExam, isRetest: true, retestMaxPoint: 1, retestPoint: 69 }

/** Exams that belong to no subject. */
export const assigned = collection<Attempt>(() => {
  const exam = (id: string, name: string, bank: keyof typeof banks, testTime: number) =>
    makeExam(id, name, banks[bank], { ...assignedTerms, testTime })
  const missed = assign(
    'my-missed',
    exam('missed', 'Kiểm tra an toàn lao động', 'safety', 10),
    daysAgo(70),
    daysAgo(68),
  )
  // Bình is in the middle of this one.
  const begun = assign('my-begun', exam('begun', 'Đánh giá kỹ năng phục vụ', 'service', 180), minutesAgo(30), inDays(1))
  // With 180 minutes to sit it and 5 gone, 175 are left when the sandbox starts.
  begin(begun, minutesAgo(5))
  // These ids start with the exam's own id, "begun", and have to change along with it.
  begun.results.push({ examItemId: 'begun-q1', examItemOptionIds: ['begun-q1-o2'] })
  return [
    { ...begun, createByStudent: learnerOf(person(Binh).zeniId) },
    assign('my-quick', exam('quick', 'Đố nhanh một phút', 'cashier', 1), minutesAgo(0), inDays(3, '17:00')),
    assign('my-skill', exam('skill', 'Thi tay nghề bán hàng', 'service', 45), inDays(4), inDays(4, '11:30')),
    sit(assign('my-done', exam('done', 'Kiểm tra sản phẩm mới', 'sales', 20), daysAgo(9), daysAgo(7)), 3, daysAgo(8)),
    { ...missed, status: EExamStatus.expired },
  ]
})

/**
 * Both sides become strings, so an id from an address matches a numeric one.
 */
export const turnsOf = (zeniId: unknown) =>
  turns.all().filter(turn => String(turn.createByStudentId) === String(zeniId))
/**
 * `find` stops at the first match, so this is the latest turn only as long as `turns` keeps the
 * newest in front.
 */
export const currentTurn = (zeniId: unknown, subjectId: unknown) =>
  turnsOf(zeniId).find(turn => turn.subjectId === subjectId)
/**
 * Relies on `createByStudent` being set on each assigned attempt, which `assign` sees to.
 */
export const assignedTo = (zeniId: unknown) =>
  assigned.all().filter(attempt => String(attempt.createByStudent!.zeniId) === String(zeniId))
