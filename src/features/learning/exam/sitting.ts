import {
  type ApiResult,
  answerOf,
  dataOf,
  failureText,
  type Refusal,
  ServiceFailure,
  stopAtFailure,
} from '@/core/load/result'
import { ToastShow } from '@/core/messages/toast'
import { keyStore } from '@/core/storage'
import { readUtc } from '@/core/time/formatTime'
import { returnTo } from '@/navigation/navigate'
import { ownRecord } from '@/services/cache'
import { VelmoraIc } from '@/services/ic'
import { DELETED } from '@/services/ic/learning/codes'
import type { ExamAnswerResult, ExamItem, ExamOutcome, LearningTurnExam } from '@/services/ic/learning/exam'
import { mappingData } from '../common/lessonRules'
import { serverTime } from '../common/serverTime'
import type { Unsaved } from './answerSheet'
import { byQuestion, questionIdOf, questionsOf, wordsOf } from './answers'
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

type Place = Pick<ExamParams, 'exam' | 'lesson' | 'learning_turn' | 'myExamId'>
const examIdOf = ({ lesson, exam }: Place) => lesson.exam?.id ?? exam.id

export async function saveAnswer(params: Place, result: ExamAnswerResult) {
  const { myExamId, learning_turn } = params
  const reply: ApiResult<object> = myExamId
    ? await VelmoraIc.completeMyExam({ learningExamId: myExamId, result })
    : await VelmoraIc.completeExam({ id: learning_turn.id, contentItemId: examIdOf(params), result })
  return answerOf(unlessDeleted(reply))
}

/** Some answers only say that the exam has arrived: the lesson shows the rest once it is loaded again. */
const undecided: ExamOutcome = { status: 'waiting', percent: 0, learningTurnExam: null }

/**
 * The service knows an exam only by its name: after a retest or a reopening that is another attempt, which the learner
 * may be sitting on another device.
 */
export async function isOtherAttempt(params: Place, shown: LearningTurnExam | null | undefined) {
  const { attempt } = await loadAttempt(params)
  return attempt?.startTime !== shown?.startTime
}

export async function stillThisAttempt(...asked: Parameters<typeof isOtherAttempt>) {
  if (await isOtherAttempt(...asked).catch(stopAtFailure)) throw new ServiceFailure('Bài thi này đã được mở lại.', 409)
}

export async function submitExam(params: Place, shown: LearningTurnExam | null | undefined) {
  await stillThisAttempt(params, shown)
  const { myExamId, learning_turn } = params
  const reply = myExamId ? VelmoraIc.submitMyExam(myExamId) : VelmoraIc.submitExam(learning_turn.id, examIdOf(params))
  return answerOf(unlessDeleted(await reply)).data ?? undecided
}

async function loadAttempt(params: Place) {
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

/** What the device keeps of an attempt's answers until they have arrived. */
async function unsavedOf({ items, attempt }: { items: ExamItem[]; attempt?: LearningTurnExam | null }) {
  const name = `${attempt?.id} ${attempt?.startTime}`
  const { kept, keep } = await ownRecord<{ attempt: string; answers: Unsaved[] }>(keyStore.unsavedAnswers)
  const arrived = byQuestion(attempt?.results)
  const unsaved = (kept?.attempt === name ? kept.answers : []).flatMap(({ entry, stored }) => {
    const question = items.find(({ id }) => id === questionIdOf(entry))
    // Otherwise it has arrived all the same, or the question was answered on another device since.
    const isMissing = question && wordsOf(question, stored) === wordsOf(question, arrived.get(question.id))
    return isMissing ? { question, entry } : []
  })
  return { unsaved, keepUnsaved: (answers: Unsaved[]) => keep({ attempt: name, answers }) }
}

/** The attempt as the service has it now: what the lesson player knows may be older than the last answers. */
export async function loadSitting(params: ExamParams) {
  const elapsed = stopwatch()
  const readAt = performance.now()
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
  const clock = testTime ? clockBy(serverNow) : undefined
  return { exam, attempt, readAt, items, clock, ...(await unsavedOf({ items, attempt })) }
}

export type Sitting = Awaited<ReturnType<typeof loadSitting>>
