/*
 * Answers the operations on learning turns: reading and starting one, completing its lessons,
 * listing those of a class, and suspending. A learner's work goes from `ownTurn` to `openItem`, is
 * marked and stored in the turn, and ends in `settle`, which brings the turn up to date. The
 * handlers change the shared turns in place, so each makes its own checks before it touches
 * anything. Answers go through the views.
 */
import {
  ELearningResult,
  ELearningTurnResultFull,
  ELearningType,
  EClassStudentLearningTurn as State,
} from '../../../src/services/ic/learning/codes.ts'
import { learningTurnOperations as operations } from '../../../src/services/ic/learning/turn.ts'
import { pageOf } from '../../collection.ts'
import type { Person } from '../../company.ts'
import { answer, Refusal } from '../../service.ts'
import { inDays, now } from '../../time.ts'
import { notify } from '../notification.ts'
import { classes } from './classSeeds.ts'
import { LEARNING } from './clock.ts'
import { isPassed, mark, newAttempt } from './marking.ts'
import { hasPassed, isDone, newTurn, settle, suspend, type Turn } from './progress.ts'
import { itemsOf, subjects } from './subjectSeeds.ts'
import { bundleOf, isQualified } from './subjects.ts'
import { currentTurn, turns, turnsOf } from './turnSeeds.ts'
import { found, isRunBy, mustRun, turnsIn, turnView } from './views.ts'

/**
 * Searches only the caller's turns, so somebody else's turn is refused just like one that doesn't
 * exist.
 */
export const ownTurn = (id: unknown, me: Person) => found(turnsOf(me.zeniId).find(turn => turn.id === id))

/** The item, if the learner may work on it now. */
export function openItem(turn: Turn, itemId: string) {
  const items = itemsOf(turn.subjectId)
  const item = found(items.find(one => one.itemId === itemId))
  if (turn.status === State.expired) throw new Refusal('Lượt học đã hết hạn')
  if (turn.status === State.suspended) throw new Refusal('Lượt học đã bị đình chỉ.')
  // The first item has nothing before it and is open at once; the third needs items 0 and 1 done.
  // Only self-study is held to this order.
  const isInOrder = items.slice(0, items.indexOf(item)).every(earlier => isDone(turn, earlier))
  if (turn.learningType === ELearningType.self_study && !isInOrder)
    throw new Refusal('Bạn chưa hoàn thành nội dung trước đó.')
  return item
}

/**
 * Minutes in a minute, an hour, a day and 30 days, picked by `typeLockTime`: a `lockTime` of 2
 * with type 1 is 2 * 60 = 120 minutes.
 */
const minutesIn = [1, 60, 24 * 60, 30 * 24 * 60]
/**
 * Without `since` there is no wait, so a first try passes.
 */
const isWithin = (minutes: number, since?: string) => !!since && Date.now() < Date.parse(since) + minutes * 60_000

answer(operations.getLearningTurnById)(({ id }, me) => {
  const turn = ownTurn(id, me)
  return { data: bundleOf(subjects.find(turn.subjectId)!, turn, me) }
})

answer(operations.checkLearningTurnExpired)(({ id }, me) => {
  // `id` may name a turn or a subject; for a subject the learner's latest turn counts. If neither
  // is found, nothing has expired.
  if ((turns.find(id) ?? currentTurn(me.zeniId, id))?.status === State.expired) throw new Refusal('Lượt học đã hết hạn')
  return { data: true }
})

answer(operations.postLearningTurn)(({ subjectId }, me) => {
  const subject = found(subjects.find(subjectId))
  const last = currentTurn(me.zeniId, subjectId)
  const { lockTime = 0, typeLockTime = 0 } = subject.setting!
  if (subject.learningType === ELearningType.class_opening) throw new Refusal('Hãy đăng ký một lớp để học môn này.')
  if (subject.isReplaced) throw new Refusal('Môn học đã có phiên bản mới hơn.')
  // The author of a subject may take it without qualifying.
  if (!isQualified(subject, me) && subject.authorZeniId !== me.zeniId)
    throw new Refusal('Bạn chưa đủ điều kiện tham gia.')
  // A new turn is only for those whose last one ended without a pass; one that has no result yet
  // is still to be finished.
  if (last && (!last.learningResult || hasPassed(last))) throw new Refusal('Bạn đã có lượt học của môn này.')
  if (isWithin(lockTime * minutesIn[typeLockTime]!, last?.completeDate))
    throw new Refusal('Chưa đến thời gian học lại.')
  const turn = turns.add(newTurn(me.zeniId, subjectId, { expiredDate: inDays(30, '23:59') }))
  return { data: { learningTurnManager: turnView(turn) } }
})

answer(operations.completeLesson)(({ id, contentItemId, learningTurnExam }, me) => {
  const turn = ownTurn(id, me)
  const item = openItem(turn, contentItemId)
  // An item without a lesson, such as an exam, can't be completed this way and is refused as not
  // found.
  const { exam } = found(item.lesson)!
  // Sending a finished lesson again changes nothing, and it comes before the wait is checked.
  if (isDone(turn, item)) return { data: turnView(turn) }
  const earlier = turn.learningTurnLessons.find(one => one.contentItemId === contentItemId)
  if (exam && !learningTurnExam) throw new Refusal('Bạn cần làm bài tập của bài học này.')
  // This `lockTime` is in minutes as it stands, counted from the last submission.
  if (isWithin(exam?.setting?.lockTime ?? 0, earlier?.learningTurnExam?.timeSubmit)) {
    throw new Refusal('Chưa đến thời gian làm lại bài tập.')
  }
  const attempt = exam && newAttempt(exam, { results: learningTurnExam!.results, isSubmit: true, timeSubmit: now() })
  if (attempt) {
    // Marking comes first, since the pass is judged on the marked attempt.
    mark(attempt, true)
    attempt.status = isPassed(attempt) ? ELearningResult.success : ELearningResult.fail
    // Whoever has to try again isn't shown the key.
    if (!isPassed(attempt)) attempt.results = learningTurnExam!.results
  }
  // The new try takes the place of the earlier one, so an item has one entry at most. Without an
  // earlier one, nothing is filtered out.
  const others = turn.learningTurnLessons.filter(one => one !== earlier)
  turn.learningTurnLessons = [...others, { contentItemId, learningTurnExam: attempt! }]
  // Has to follow the new list, which decides what is done.
  settle(turn)
  return { data: turnView(turn) }
})

/**
 * A suspension goes before whatever result the turn holds.
 */
const resultOf = (turn: Turn) =>
  turn.status === State.suspended ? ELearningTurnResultFull.suspended : turn.learningResult

answer(operations.getLearningTurnPaging)(({ classroomId, currentSubjectId, result, page, page_size }, me) => {
  const classroom = found(classes.find(classroomId))
  // Whoever doesn't run the class gets only their own turns. A missing or empty `result` lets all
  // through, while 0 finds turns that have no result yet.
  const rows = turnsIn(classroom)
    .filter(turn => isRunBy(classroom, me) || turn.createByStudentId === me.zeniId)
    .filter(turn => !currentSubjectId || turn.subjectId === currentSubjectId)
    .filter(turn => (result ?? '') === '' || (resultOf(turn) ?? 0) === Number(result))
    .map(turn => ({ ...turnView(turn), learningTurnLessons: [], learningTurnExams: [] }))
  return pageOf(rows, { page, page_size })
})

answer(operations.suspendLearningResult)(({ id, isSuspension, reasonSuspension }, me) => {
  const turn = found(turns.find(id))
  mustRun(classes.find(turn.classroomId), me)
  if (isSuspension && !reasonSuspension) throw new Refusal('Vui lòng nhập lý do đình chỉ.')
  // Lifting a suspension first sets the turn back to learning without a reason; `settle` then
  // works out where it stands.
  if (isSuspension) suspend(turn, reasonSuspension, me.zeniId)
  else settle(Object.assign(turn, { status: State.learning, reasonSuspension: undefined }))
  const news = `${isSuspension ? 'Đã đình chỉ' : 'Đã bỏ đình chỉ'} lượt học môn ${turn.subjectName} của bạn`
  notify(me, [turn.createByStudentId], news, `ic/lnd/turn/${id}`, LEARNING)
  return { data: true }
})
