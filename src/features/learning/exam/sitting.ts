import { type ApiResult, answerOf, dataOf, failureText, type Refusal, ServiceFailure } from '@/core/load/result'
import { ToastShow } from '@/core/messages/toast'
import { readUtc } from '@/core/time/formatTime'
import { returnTo } from '@/navigation/navigate'
import { VelmoraIc } from '@/services/ic'
import { DELETED } from '@/services/ic/learning/codes'
import type { ExamAnswerResult, ExamOutcome } from '@/services/ic/learning/exam'
import { mappingData } from '../common/lessonRules'
import { serverTime } from '../common/serverTime'
import { questionsOf } from './answers'
import type { ExamParams } from './feature'

const deleted = {
  exam: 'Bài thi này đã bị xóa. Vui lòng kiểm tra lại.',
  exercise: 'Bài tập này đã bị xóa. Vui lòng kiểm tra lại.',
}

export class Deleted extends ServiceFailure {}

/** The answer; a deleted exam or exercise is thrown as `Deleted`. */
export function unlessDeleted<Answer>(result: ApiResult<Answer>, what: keyof typeof deleted = 'exam') {
  if (result && (result as Refusal).error_code === DELETED) {
    throw new Deleted(deleted[what])
  }
  return result
}

export function showFailure(caught: unknown) {
  ToastShow('error', failureText(caught))
  if (caught instanceof Deleted) returnTo('OverviewScreen')
}

const examIdOf = ({ lesson, exam }: ExamParams) => lesson.exam?.id ?? exam.id

export async function saveAnswer(params: ExamParams, result: ExamAnswerResult) {
  const { myExamId, learning_turn } = params
  const reply: ApiResult<object> = myExamId
    ? await VelmoraIc.completeMyExam({ learningExamId: myExamId, result })
    : await VelmoraIc.completeExam({ id: learning_turn.id, contentItemId: examIdOf(params), result })
  return answerOf(unlessDeleted(reply))
}

/** Some answers only say that the exam has arrived: the lesson shows the rest once it is loaded again. */
const undecided: ExamOutcome = { status: 'waiting', percent: 0, learningTurnExam: null }

export async function submitExam(params: ExamParams) {
  const { myExamId, learning_turn } = params
  const reply = myExamId ? VelmoraIc.submitMyExam(myExamId) : VelmoraIc.submitExam(learning_turn.id, examIdOf(params))
  return answerOf(unlessDeleted(await reply)).data ?? undecided
}

async function loadAttempt(params: ExamParams) {
  if (params.myExamId) {
    const { exam, learningTurnExam } = dataOf(unlessDeleted(await VelmoraIc.getMyExamDetails(params.myExamId)))
    return { exam: exam ?? params.exam, attempt: learningTurnExam }
  }
  const reply = await VelmoraIc.getLearningTurnById(params.learning_turn.id)
  const attempts = dataOf(unlessDeleted(reply)).learningTurnManager?.learningTurnExams ?? []
  return { exam: params.exam, attempt: attempts.find(one => one.contentItemExamId === examIdOf(params)) }
}

/**
 * Milliseconds since this call. The date runs on while the phone sleeps, the other clock when somebody sets the date
 * back: the one that has gone further counts.
 */
function stopwatch() {
  const [date, ticks] = [Date.now(), performance.now()]
  return () => Math.max(Date.now() - date, performance.now() - ticks)
}

/** What the service's clock shows from now on; nothing when it can't be read. */
async function serverClock() {
  const elapsed = stopwatch()
  const time = await serverTime()
  // It was read somewhere between question and answer.
  const readAt = elapsed() / 2
  return time ? () => time + elapsed() - readAt : undefined
}

export type Clock = {
  testTime: number
  timeLeft: () => number
  /** By the service's clock as it stands now: the device's may have been set since it was last read. */
  readAgain: () => Promise<Clock>
}

/** The attempt as the service has it now: what the lesson player knows may be older than the last answers. */
export async function loadSitting(params: ExamParams) {
  const elapsed = stopwatch()
  const [{ exam, attempt }, serverNow] = await Promise.all([loadAttempt(params), serverClock()])
  const testTime = (exam.testTime ?? 0) * 60_000
  const end = attempt?.startTime && readUtc(attempt.startTime).valueOf() + testTime
  const clockBy = (now: typeof serverNow): Clock => {
    const left = () => (end && now ? end - now() : (params.count || testTime) - elapsed())
    return {
      testTime,
      timeLeft: () => Math.max(0, Math.min(testTime, left())),
      readAgain: async () => clockBy((await serverClock()) ?? now),
    }
  }
  const items = mappingData(questionsOf(exam, attempt))
  return { exam, attempt, items, clock: testTime ? clockBy(serverNow) : undefined }
}

export type Sitting = Awaited<ReturnType<typeof loadSitting>>
