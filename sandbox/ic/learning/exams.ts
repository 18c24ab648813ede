/*
 * Answers the operations for taking an exam, which may belong to a learning turn or be assigned to
 * the learner directly. Both kinds go through the same `start`, `save`, `submit` and `retest`, and
 * only the way to the attempt differs. An attempt goes from waiting to taking, and when handed in
 * to completed, with a stop in between if an essay is unread. No deadline is checked here:
 * `catchUp` has to have closed late attempts before a handler runs.
 */
import { EClassStudentLearningTurn, EExamStatus, ERoleString } from '../../../src/services/ic/learning/codes.ts'
import {
  type ExamAnswerResult,
  type ExamOutcome,
  examOperations as operations,
} from '../../../src/services/ic/learning/exam.ts'
import { isAmong } from '../../collection.ts'
import type { Person } from '../../company.ts'
import { answer, Refusal } from '../../service.ts'
import { now } from '../../time.ts'
import { Nghia, person } from './cast.ts'
import { type Attempt, begin, examOf, handIn, isPassed, wipe } from './marking.ts'
import { addAttempt, attemptAt, hasPassed, settle, type Turn } from './progress.ts'
import { questionsOf } from './questions.ts'
import { certificatesOf } from './reports.ts'
import { assignedTo, currentTurn, turns, turnsOf } from './turnSeeds.ts'
import { openItem, ownTurn } from './turns.ts'
import { attemptRow, attemptRowsOf, attemptView, found, isAttendedEnough } from './views.ts'

/**
 * Looks only among the learner's own, so somebody else's attempt is treated like an unknown id.
 */
const ownAssigned = (id: unknown, me: Person) => found(assignedTo(me.zeniId).find(attempt => attempt.id === id))

/** Starting twice gives no more time. */
function start(attempt: Attempt) {
  if (attempt.status === EExamStatus.taking) return
  if (attempt.status !== EExamStatus.waiting) throw new Refusal('Bài thi đã kết thúc.')
  // An attempt without a start time may begin whenever the learner likes.
  if (attempt.examStartTime && attempt.examStartTime > now()) throw new Refusal('Chưa đến giờ mở kỳ thi.')
  begin(attempt, now())
}

function save(attempt: Attempt, { examItemId, examRandomItemId, examItemOptionIds, essayAnswer }: ExamAnswerResult) {
  if (attempt.status !== EExamStatus.taking) throw new Refusal('Bài thi đã hết thời gian làm bài.')
  const earlier = attempt.results.find(one => one.examItemId === examItemId)
  const isAsked = questionsOf(examOf(attempt)).some(({ id }) => id === examItemId)
  // A drawn question is stored beforehand with its `examRandomItemId`, and the answer must bring
  // the same one. In an exam that is not random both are undefined, even on the first answer, and
  // so they match.
  if (!isAsked || earlier?.examRandomItemId !== examRandomItemId) throw new Refusal('Câu hỏi không thuộc bài thi này.')
  // Changes the entry in place, which keeps its position and its drawn id.
  if (earlier) Object.assign(earlier, { examItemOptionIds, essayAnswer })
  else attempt.results.push({ examItemId, examItemOptionIds, essayAnswer })
}

function submit(attempt: Attempt, me: Person, turn?: Turn): { data: ExamOutcome } {
  // An attempt that the clock has handed in already is not marked again, and the learner still
  // gets its outcome.
  if (attempt.status === EExamStatus.taking) handIn(attempt, now())
  if (!attempt.isSubmit) throw new Refusal('Bạn chưa bắt đầu bài thi này.')
  // Has to come before the lines below, which read the turn's result and average.
  if (turn) settle(turn)
  // Compares with the finished turns of the same subject, the learner's own earlier ones included.
  // If 3 of 4 have a lower average, `percent` is 75. Without a turn there is nobody to compare
  // with, and it is 0.
  const others = turns.all().filter(one => one !== turn && one.subjectId === turn?.subjectId && one.learningResult)
  const lower = others.filter(one => one.averagePoint! < (turn?.averagePoint ?? 0))
  // Once the turn has a result, the whole turn decides. Until then it is this exam alone.
  const isGood = turn?.learningResult ? hasPassed(turn) : isPassed(attempt)
  const earned = certificatesOf(me.zeniId).filter(
    ({ isSuggest, settings }) =>
      !isSuggest && settings!.some(({ id }) => id === (turn?.subjectId ?? attempt.contentItemExamId)),
  )
  return {
    data: {
      status: attempt.status === EExamStatus.waitingForExamEssay ? 'waiting' : isGood ? 'passed' : 'failed',
      percent: Math.round((100 * lower.length) / (others.length || 1)),
      learningTurnExam: attemptView(attempt),
      certificates: earned,
    },
  }
}

function retest(attempt: Attempt) {
  // `retestPoint` is the highest mark that still allows another try, and `retestMaxPoint` is how
  // many tries there are. With 70 and 2, a mark of 70 may be retaken but 71 may not, and a third
  // retest is refused.
  const { isRetest, retestMaxPoint = 0, retestPoint = 0 } = attempt.setting!
  if (!isRetest || attempt.status !== EExamStatus.completed || attempt.averagePoint! > retestPoint) {
    throw new Refusal('Bài thi này không được thi lại.')
  }
  if (attempt.numberRetest! >= retestMaxPoint) throw new Refusal('Bạn đã hết lượt thi lại.')
  if (attempt.examEndTime && attempt.examEndTime < now()) throw new Refusal('Kỳ thi đã đóng.')
  // `wipe` leaves `numberRetest` alone, so the old count can still be read here. `begin` uses it
  // to change the order of a random exam.
  wipe(attempt).numberRetest = attempt.numberRetest! + 1
  return { data: true }
}

// One operation for two steps: without a `result` it starts the exam, with one it saves that
// answer.
answer(operations.completeExam)(({ id, contentItemId, result }, me) => {
  const turn = ownTurn(id, me)
  found(openItem(turn, contentItemId).exam)
  const attempt = attemptAt(turn, contentItemId)
  // Only in a turn outside a class may the attempt be made on the spot. In a class it must be
  // there already, and an answer always needs one.
  if (!attempt && (turn.classroomId || result)) throw new Refusal('Chưa mở kỳ thi.')
  // Attendance counts only at the start, not for each answer, and only a plain `false` refuses.
  if (!result && isAttendedEnough(turn) === false) throw new Refusal('Bạn chưa điểm danh đủ tiết học.')
  if (result) save(attempt!, result)
  else start(attempt ?? addAttempt(turn, contentItemId))
  return { data: { learningTurnExams: turn.learningTurnExams.map(attemptView) } }
})

answer(operations.completeMyExam)(({ learningExamId, result }, me) => {
  const attempt = ownAssigned(learningExamId, me)
  if (result) save(attempt, result)
  else start(attempt)
  return { data: attemptView(attempt) }
})

answer(operations.submitExam)(({ id, examId }, me) => {
  const turn = ownTurn(id, me)
  return submit(found(attemptAt(turn, examId)), me, turn)
})
answer(operations.submitMyExam)(({ id }, me) => submit(ownAssigned(id, me), me))

answer(operations.retestExam)(({ id, examId }, me) => {
  const turn = ownTurn(id, me)
  // Called only for its refusal.
  openItem(turn, examId)
  if (currentTurn(me.zeniId, turn.subjectId) !== turn) throw new Refusal('Bạn đã có lượt học mới của môn này.')
  return retest(found(attemptAt(turn, examId)))
})
answer(operations.retestMyExam)(({ id }, me) => retest(ownAssigned(id, me)))

answer(operations.getMyExamDetails)(({ id }, me) => {
  const attempt = ownAssigned(id, me)
  // Put together from the attempt, since an assigned exam has no class behind it.
  const classroomExam = {
    id: attempt.contentItemExamId,
    startDateTime: attempt.examStartTime,
    endDateTime: attempt.examEndTime,
    personInChargeInfo: { fullName: person(Nghia).fullName },
  }
  return {
    data: { exam: examOf(attempt), learningTurnExam: attemptView(attempt), classroomExam, role: ERoleString.student },
  }
})

type Row = { examStartTime?: string }
const byStart = (a: Row, b: Row) => (a.examStartTime ?? '').localeCompare(b.examStartTime ?? '')

/**
 * Those that were opened for the learner, and whatever they are in the middle of. What is still to do comes first,
 * the soonest on top, then the latest of what is over.
 */
answer(operations.getMyExamLists)(({ status_ids }, me) => {
  const ofTurns = turnsOf(me.zeniId)
    .filter(({ status }) => status !== EClassStudentLearningTurn.suspended)
    .flatMap(attemptRowsOf)
    .filter(({ examStartTime, status }) => examStartTime || status === EExamStatus.taking)
  // Relies on the order of the codes: every status above taking counts as over. Gives 0 or 1 so
  // that the sort can subtract.
  const isPast = (status = 0) => Number(status > EExamStatus.taking)
  // With exams to do at 09:00 and 10:00 and past ones at 07:00 and 08:00, the order is 09:00,
  // 10:00, 08:00, 07:00.
  const data = [...assignedTo(me.zeniId).map(attemptRow), ...ofTurns]
    .filter(({ status }) => isAmong(status_ids, status))
    .sort((a, b) => isPast(a.status) - isPast(b.status) || byStart(a, b) * (isPast(a.status) ? -1 : 1))
  return { data: { data } }
})
