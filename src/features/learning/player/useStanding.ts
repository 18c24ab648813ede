import { useEffect, useReducer } from 'react'
import { EExamStatus } from '@/services/ic/learning/codes'
import type { SubjectContentItem } from '@/services/ic/learning/subject'
import type { Course } from './course'
import { standingOf } from './standing'

export type Place = { course: Course; lesson: SubjectContentItem }

/** The standing, read from the clock anew each second while something counts down. Only its caller is drawn again. */
export function useStanding({ course, lesson }: Place, isStill = false) {
  const [, redraw] = useReducer(ticks => ticks + 1, 0)
  const standing = standingOf(course, lesson, Date.now())
  const { isCounting, opensLater, attempt } = standing
  const ticks = !isStill && (isCounting || (opensLater && attempt?.status === EExamStatus.waiting))
  useEffect(() => {
    if (!ticks) return
    const timer = setInterval(redraw, 1000)
    return () => clearInterval(timer)
  }, [ticks])
  return standing
}
