import { useEffect, useRef, useState } from 'react'
import { dataOf, isLost } from '@/core/load/result'
import { useRetryAfterSignIn } from '@/core/load/signedInAgain'
import { type Failure, failureOf } from '@/core/load/useLoad'
import { isRenewal } from '@/core/load/useRenewal'
import { VelmoraHr } from '@/services/hr'
import { type DayEntry, entriesByDay } from './dayEntries'
import { daysOfWeek, weeksToLoad } from './weeks'

/** The entries of every day that has been loaded so far; what is missing round the shown week is fetched. */
export function useWeeks(shown: string) {
  const [days, setDays] = useState<Record<string, DayEntry[]>>({})
  const [failures, setFailures] = useState<Record<string, Failure | undefined>>({})
  /** For each week the last range that it was asked in: an older answer has nothing to say about it. */
  const asked = useRef(new Map<string, string[]>()).current

  async function load(weeks: string[]) {
    if (!weeks.length) return
    const isUnasked = isRenewal()
    for (const week of weeks) asked.set(week, weeks)
    const stillOwn = () => weeks.filter(week => asked.get(week) === weeks)
    const mark = (failure?: Failure) => {
      const marks = Object.fromEntries(stillOwn().map(week => [week, failure]))
      setFailures(old => ({ ...old, ...marks }))
    }
    mark()
    try {
      const range = weeks.flatMap(daysOfWeek)
      const answer = dataOf(await VelmoraHr.gettimeworking(range[0]!, range.at(-1)!, true))
      const loaded = entriesByDay(answer, stillOwn().flatMap(daysOfWeek))
      setDays(old => ({ ...old, ...loaded }))
    } catch (caught) {
      if (!isUnasked || !isLost(caught) || !days[shown]) mark(failureOf(caught))
      for (const week of stillOwn()) asked.delete(week)
    }
  }
  useEffect(() => {
    load(weeksToLoad(shown, week => asked.has(week)))
  }, [shown])

  const failure = failures[shown]
  const reload = () => load(weeksToLoad(shown, () => false))
  useRetryAfterSignIn(failure, reload)
  return { days, failure, reload }
}
