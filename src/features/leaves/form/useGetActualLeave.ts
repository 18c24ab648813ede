/*
 * Asks the service what the written leave costs, once the record has stayed the same for a moment.
 * The request parameters, joined into a text, identify the question: a new text starts the timer
 * again and discards the old request and answer. Sending can call `get` to skip the pause or join
 * a request already under way.
 */
import { useEffect, useRef, useState } from 'react'
import { dataIfAny } from '@/core/load/result'
import { VelmoraHr } from '@/services/hr'
import type { Id } from '@/services/hr/employee'
import { ELeaveUnit } from '@/services/hr/leave/terms'
import { type LeaveRecord, periodFault } from './leaveRecord'
import { type LeaveTerms, saySystemFault } from './leaveTerms'
import { isInMonths } from './leaveTypes'

const pause = 300

/** What the record costs, asked for when it has stood still. An amount counts only for the record that it was asked for. */
export function useGetActualLeave(key: Id, record: LeaveRecord, terms: LeaveTerms) {
  const { timeLeaveId, from, to, shiftId, isHourly, leaveTypeId } = record
  const unit = isInMonths(leaveTypeId, terms) ? ELeaveUnit.months : ELeaveUnit.days
  const params = [timeLeaveId, key, from, to, shiftId, isHourly, unit] as const
  // Without a shift or with an end not after the start there is nothing to ask, and the hook is
  // neither busy nor failed.
  const question = shiftId === undefined || periodFault(record) ? undefined : params.join()
  const [answer, setAnswer] = useState<{ question?: string; amount?: number }>()
  const latest = useRef<Promise<number | undefined>>(undefined)

  /** The amount without the pause; nothing when the service couldn't compute it. */
  function get() {
    // The timer and a caller share one request, and a finished one is used again until the
    // question changes or `retry` clears it.
    if (latest.current) return latest.current
    const asked: Promise<number | undefined> = dataIfAny(VelmoraHr.getActualLeave(...params)).then(data => {
      // Clearing or replacing `latest` makes an older answer arrive unheard, so it can't overwrite
      // a newer one.
      if (latest.current !== asked) return undefined
      const amount = typeof data?.actuaLeave === 'number' ? data.actuaLeave : undefined
      if (amount === undefined) saySystemFault()
      setAnswer({ question, amount })
      return amount
    })
    latest.current = asked
    return latest.current
  }
  useEffect(() => {
    const timer = question ? setTimeout(get, pause) : undefined
    return () => {
      clearTimeout(timer)
      latest.current = undefined
      setAnswer(undefined)
    }
  }, [question])

  // Between a change and its effect the state still holds the old answer; comparing the questions
  // hides it.
  const known = question && answer?.question === question ? answer : undefined
  return {
    amount: known?.amount,
    isBusy: !!question && !known,
    hasFailed: !!known && known.amount === undefined,
    get,
    retry() {
      latest.current = undefined
      setAnswer(undefined)
      get()
    },
  }
}
export type ActualLeave = ReturnType<typeof useGetActualLeave>
