/*
 * Lets whoever runs a class open, move, reopen and cancel its exams, and void the results of
 * chosen students. Each handler first gathers the class, the exam and the students' turns it
 * touches, then checks where the exam stands: unopened, waiting to start, or begun. Start and end
 * are kept twice, on the class exam and on every attempt, and opening or moving an exam sets both.
 * Students are told after the change has gone through, since a refusal is thrown before that.
 */
import { type ExamWindow, classroomOperations as operations } from '../../../src/services/ic/learning/classroom.ts'
import { EExamStatus } from '../../../src/services/ic/learning/codes.ts'
import type { Person } from '../../company.ts'
import { answer, Refusal } from '../../service.ts'
import { minutesAgo, now } from '../../time.ts'
import { notify } from '../notification.ts'
import { classes } from './classSeeds.ts'
import { LEARNING } from './clock.ts'
import { wipe } from './marking.ts'
import { addAttempt, attemptAt } from './progress.ts'
import { exams } from './questions.ts'
import { attemptRowsOf, mustRun, turnsIn } from './views.ts'

/** A class exam with the turns of all students, or of those named. */
function managed(id: string, me: Person, zeniIds?: unknown[]) {
  const classroom = mustRun(
    classes.all().find(one => one.exams.some(exam => exam.id === id)),
    me,
  )
  const classExam = classroom.exams.find(exam => exam.id === id)!
  // Ids are compared as text, so numbers and strings both match. Without a list all students of
  // the subject are concerned; an empty list concerns nobody.
  const concerned = turnsIn(classroom)
    .filter(turn => turn.subjectId === classExam.subjectId)
    .filter(turn => !zeniIds || zeniIds.map(String).includes(String(turn.createByStudentId)))
  const tell = (news: string) => {
    const to = concerned.map(turn => turn.createByStudentId)
    notify(me, to, `${news} "${exams.get(classExam.examId)!.name}"`, 'ic/lnd/exams', LEARNING)
    return { data: true }
  }
  const isOpened = !!classExam.startDateTime
  // Waiting means a start is set and still ahead. The times are compared as strings, which is why
  // openFor stores them in one ISO form.
  return { classroom, classExam, concerned, tell, isOpened, isWaiting: isOpened && classExam.startDateTime! > now() }
}

/** Gives those concerned a fresh attempt within the window. */
function openFor({ classroom, classExam, concerned }: ReturnType<typeof managed>, { fromDate, toDate }: ExamWindow) {
  const [start, end] = [Date.parse(fromDate ?? now()), Date.parse(toDate)]
  if (classroom.status) throw new Refusal('Lớp học đã bị huỷ.')
  // Written as a negation so that an unreadable date is refused as well: it parses to NaN, and
  // every comparison with NaN is false. A start up to two minutes in the past passes, which leaves
  // room for the time spent filling in the form.
  if (!(end > start) || start < Date.parse(minutesAgo(2))) throw new Refusal('Thời gian mở kỳ thi không hợp lệ.')
  const [examStartTime, examEndTime] = [new Date(start).toISOString(), new Date(end).toISOString()]
  for (const turn of concerned) {
    // An existing attempt is wiped and reused, so a student does not get a second one for the same
    // exam.
    const attempt = attemptAt(turn, classExam.examId) ?? addAttempt(turn, classExam.examId, classExam)
    Object.assign(wipe(attempt), { examStartTime, examEndTime })
  }
  return { startDateTime: examStartTime, endDateTime: examEndTime }
}

answer(operations.getLearningTurnExamList)(({ id }, me) => {
  const { concerned, classExam } = managed(id, me)
  // A turn can hold attempts at other exams, so the rows are narrowed to this one.
  return {
    data: concerned.flatMap(attemptRowsOf).filter(({ contentItemExamId }) => contentItemExamId === classExam.examId),
  }
})

answer(operations.openClassExam)((request, me) => {
  const exam = managed(request.id, me, request.studentIds)
  if (exam.isOpened) throw new Refusal('Kỳ thi đã được mở.')
  // openFor throws before anything is assigned, so an invalid window leaves the exam unopened.
  Object.assign(exam.classExam, openFor(exam, request))
  return exam.tell('Đã mở kỳ thi')
})

answer(operations.updateClassExam)((request, me) => {
  const exam = managed(request.id, me, request.studentIds)
  // Moving the window wipes attempts, so it is limited to exams that have not begun.
  if (!exam.isWaiting) throw new Refusal('Chỉ đổi được thời gian của kỳ thi chưa bắt đầu.')
  Object.assign(exam.classExam, openFor(exam, request))
  return exam.tell('Đã đổi thời gian kỳ thi')
})

answer(operations.reOpenClassExam)((request, me) => {
  const exam = managed(request.id, me, request.studentIds)
  if (!exam.isOpened || exam.isWaiting) throw new Refusal('Kỳ thi chưa diễn ra.')
  if (!exam.concerned.length) throw new Refusal('Học viên không thuộc lớp này.')
  // The returned window is dropped on purpose: the class exam keeps its own times, and just the
  // attempts of these students get the new ones.
  openFor(exam, request)
  return exam.tell('Bạn được thi lại')
})

answer(operations.cancelClassExam)(({ id }, me) => {
  const { classExam, concerned, isWaiting, tell } = managed(id, me)
  if (!isWaiting) throw new Refusal('Chỉ huỷ được kỳ thi chưa bắt đầu.')
  // With the start gone the exam counts as unopened again, so it can be opened anew.
  Object.assign(classExam, { startDateTime: undefined, endDateTime: undefined })
  for (const turn of concerned)
    turn.learningTurnExams = turn.learningTurnExams.filter(one => one.contentItemExamId !== classExam.examId)
  return tell('Đã huỷ kỳ thi')
})

// The request body is the list of student ids.
answer(operations.cancelClassExamByStudent)(({ id, $body }, me) => {
  const { classExam, concerned, tell } = managed(id, me, $body)
  // Students with no attempt drop out through the empty array, and those who have not started are
  // left alone.
  const attempts = concerned.flatMap(turn => attemptAt(turn, classExam.examId) ?? []).filter(one => one.startTime)
  if (!attempts.length) throw new Refusal('Học viên chưa làm bài thi này.')
  // The attempt is kept as a rejected one with zero points, unlike cancelling the whole exam,
  // which removes attempts.
  for (const one of attempts)
    Object.assign(one, { status: EExamStatus.reject, isSubmit: true, sumPoint: 0, averagePoint: 0 })
  return tell('Đã huỷ kết quả của bạn trong kỳ thi')
})
