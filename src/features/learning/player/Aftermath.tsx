/*
 * Decides what the learner sees after the work: first the result of the last exam, then the rating
 * prompt. Both depend on the standing of the lesson and on the outcome kept in the store. Closing
 * the result clears that outcome, which in turn lets the prompt through.
 */
import { useIsFocused } from '@react-navigation/native'
import { useEffect, useRef } from 'react'
import { lazily } from '@/core/load/lazily'
import { EClassStudentLearningTurn, ELearningResult } from '@/services/ic/learning/codes'
import type { ExamOutcome } from '@/services/ic/learning/exam'
import { boundActions, useAppState } from '@/store'
import { withSubject } from '../ratings/ratingRules'
import { useTurnRating } from '../ratings/useTurnRating'
import { isLastExam, standingOf } from './standing'
import type { Place } from './useStanding'

const ExamResult = lazily(() => import('./ExamResult'))
/**
 * Returns nothing, so it can serve as an effect's cleanup: it runs when the lesson changes, on
 * unmount and when the result is closed.
 */
const forgetOutcome = () => void boundActions.lnd.passingCongratulation(null)

/** What follows the work: the result of the last exam, and then, once the subject is over, the rating prompt. */
export function Aftermath({ place: { course, lesson } }: { place: Place }) {
  const { turn, is_exam, completed, isWaitingEssayExam, canRetest } = standingOf(course, lesson, Date.now())
  const isInFront = useIsFocused()
  const outcome = useAppState(state => state.lnd.passingCongratulation) as ExamOutcome | null
  // An exam still waiting for its essay to be marked shows no result yet, even if an outcome is in
  // the store.
  const hasResult = !!outcome && is_exam && completed && !isWaitingEssayExam && isLastExam(course.lesson_list, lesson)
  // An earlier exam's outcome must not pass for the last one's.
  useEffect(() => forgetOutcome, [lesson.itemId])

  const rating = useTurnRating()
  const isFinished = turn.status === EClassStudentLearningTurn.finish
  // Set once the turn has been seen unfinished, so opening a subject that was already finished
  // asks for no rating.
  const hasWorked = useRef(false)
  if (!isFinished) hasWorked.current = true
  // The prompt waits until the result is closed and the screen is in front. A learner who didn't
  // succeed but may retest isn't asked, as the subject isn't really over.
  const mayAsk =
    isFinished && isInFront && !hasResult && !(canRetest && turn.learningResult !== ELearningResult.success)
  // Clearing the flag first gives one check for each finish; losing and regaining focus doesn't
  // ask again. A turn that becomes unfinished sets the flag anew.
  useEffect(() => {
    if (!mayAsk || !hasWorked.current) return
    hasWorked.current = false
    rating.check(withSubject(turn, course.subject))
  }, [mayAsk])

  return (
    <>
      {hasResult && isInFront && <ExamResult course={course} outcome={outcome} onClose={forgetOutcome} />}
      {rating.sheet}
    </>
  )
}
