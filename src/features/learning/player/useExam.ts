import { useIsFocused } from '@react-navigation/native'
import { useEffect, useRef } from 'react'
import { onVisibilityChange } from '@/core/device/screen/appVisibility'
import { dataOf } from '@/core/load/result'
import { useAction } from '@/core/load/useAction'
import { useBusy } from '@/core/load/useBusy'
import type { Load } from '@/core/load/useLoad'
import { ToastShow } from '@/core/messages/toast'
import { finish, open } from '@/navigation/navigate'
import { VelmoraIc } from '@/services/ic'
import { EExamStatus } from '@/services/ic/learning/codes'
import { isDecided } from '@/services/ic/learning/exam'
import { boundActions } from '@/store'
import { isOwnRefusal } from '../common/rules'
import type { ExamParams } from '../exam/feature'
import { stillThisAttempt, submitExam } from '../exam/sitting'
import { serverAhead } from './course'
import type { LessonParams } from './feature'
import { isInClass, standingOf } from './standing'
import type { Place } from './useStanding'

/** The service hands a class exam in by itself, a few seconds after its end. */
const HAND_IN_DELAY = 6000
/** Timers take no more, and run at once where more is asked. */
const LONGEST_TIMER = 2 ** 31 - 1

/** The ways into the answer sheet, the retest, and the end of an exam's time while its sheet is closed. */
export function useExam({ course, lesson }: Place, params: LessonParams, load: Load<unknown>) {
  const { reload } = load
  const standingNow = () => standingOf(course, lesson, Date.now())
  const { turn, attempt, is_exam, endsAt, isExpired } = standingNow()
  const myExamId = params.my_exam_id
  const examId = lesson.exam?.id ?? ''

  function openSheet(more?: Partial<ExamParams>) {
    const exam = is_exam ? lesson.exam : lesson.lesson?.exam
    if (!exam) return
    open('ExamScreen', {
      exam,
      lesson,
      learning_turn: turn,
      is_exam,
      lesson_list: course.lesson_list,
      count: standingNow().count,
      myExamId,
      statusLearningTurn: attempt?.status,
      ...more,
    })
  }

  async function hasTurnExpired() {
    const id = params.learning_turn_id || params.subject_id || course.subject?.id
    return !!id && isOwnRefusal(await VelmoraIc.checkLearningTurnExpired(id))
  }
  const leaveExpired = () => {
    ToastShow('error', 'Lượt học đã hết hạn')
    finish()
  }

  const begin = async () =>
    myExamId
      ? [dataOf(await VelmoraIc.completeMyExam({ learningExamId: attempt?.id ?? myExamId }))]
      : dataOf(await VelmoraIc.completeExam({ contentItemId: examId, id: turn.id })).learningTurnExams
  const start = useAction(
    async () => {
      const isOver = await hasTurnExpired()
      return { isOver, attempts: isOver ? undefined : await begin() }
    },
    ({ isOver, attempts }) => {
      if (isOver) return leaveExpired()
      openSheet({ learning_turn: { ...turn, learningTurnExams: attempts ?? turn.learningTurnExams }, count: 0 })
      reload()
    },
  )

  /** Where only the answer got lost, the exam has begun, and its time would run unseen. */
  const startOrLook = async () => {
    if (!(await start())) reload()
  }

  function view() {
    const { isWaitingEssayExam, isAllowViewResult, isHaveEssayExam } = standingNow()
    if (isWaitingEssayExam || isAllowViewResult || isHaveEssayExam)
      openSheet({
        isWaitingEssayExam,
        isAllowViewResult,
        isHaveEssayExam,
        viewAnswerType: attempt?.setting?.viewAnswer,
      })
  }

  const place = { exam: lesson.exam!, lesson, learning_turn: turn, myExamId }
  const retest = useAction(
    async () => {
      if (!myExamId && !(turn.id && examId))
        return { error: true as const, message: 'Có lỗi xảy ra. Vui lòng kiểm tra lại' }
      await stillThisAttempt(place, attempt)
      return myExamId ? VelmoraIc.retestMyExam(myExamId) : VelmoraIc.retestExam(turn.id, examId)
    },
    { onRefusedOrLost: reload, onDone: reload },
  )

  const handIn = useAction(() => submitExam(place, attempt), {
    onRefusedOrLost: reload,
    onDone(outcome) {
      if (isDecided(outcome)) boundActions.lnd.passingCongratulation(outcome)
      return reload()
    },
  })
  /** The attempt whose end has been seen to: a service that leaves it open isn't asked without end. */
  const endedStart = useRef<string>(undefined)
  const ending = useBusy()
  /** For good, so a device whose clock was set since the course was loaded must not decide it. */
  const endTime = () =>
    ending(async () => {
      const ahead = (await serverAhead()) ?? course.ahead
      const hasTime = standingOf({ ...course, ahead }, lesson, Date.now()).endsAt - Date.now() >= 1000
      if (!hasTime) endedStart.current = attempt?.startTime
      await (hasTime || isInClass(turn) ? reload() : handIn())
    })

  const resume = useAction(
    async () => ({ isOver: await hasTurnExpired() }),
    ({ isOver }) => {
      const hasTime = !lesson.exam?.testTime || standingNow().count > 0
      return isOver ? leaveExpired() : hasTime ? openSheet() : endTime()
    },
  )

  const isInFront = useIsFocused()
  const isRunning = isInFront && attempt?.status === EExamStatus.taking && !isExpired && !params.isFromMyLearningTurn
  // Until the reload has come, an exam that the sheet has just handed in still looks as if it ran.
  const isWatched = isRunning && !load.isLoading && !load.failure
  useEffect(() => {
    if (!isWatched || !endsAt || endedStart.current === attempt?.startTime) return
    let timer: ReturnType<typeof setTimeout>
    const wait = () => {
      clearTimeout(timer)
      const left = Math.max(endsAt - Date.now(), 0) + (isInClass(turn) ? HAND_IN_DELAY : 0)
      timer = left > LONGEST_TIMER ? setTimeout(wait, LONGEST_TIMER) : setTimeout(end, left)
    }
    const end = () => {
      stopListening()
      endTime()
    }
    // On Android timers stand still while the phone sleeps.
    const stopListening = onVisibilityChange(wait)
    wait()
    return () => {
      clearTimeout(timer)
      stopListening()
    }
  }, [isWatched, attempt?.id, attempt?.startTime])

  return {
    openSheet,
    start: startOrLook,
    resume,
    view,
    retest,
    isBusy: resume.isBusy || retest.isBusy || ending.isBusy,
  }
}
