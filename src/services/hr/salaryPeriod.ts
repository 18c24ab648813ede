import { useEffect, useState } from 'react'
import { inOneStay, onPersonChange } from '@/core/forget'
import { dataIfAny } from '@/core/load/result'
import { keyStore } from '@/core/storage'
import { type DateValue, dayjs, isoDay } from '@/core/time/day'
import { ownRecord } from '../cache'
import { VelmoraHr } from '.'
import { dayInMonth } from './salaryLock'

/** The salary period of a day. */
export function getDateWithBeginSalaryPeriod(beginDay: number, today?: DateValue) {
  const beginIn = (months: number) => dayInMonth(dayjs(today).startOf('month').add(months, 'month'), beginDay)
  const running = dayjs(today).isBefore(beginIn(0), 'day') ? -1 : 0
  return { date_from: beginIn(running), date_to: beginIn(running + 1).subtract(1, 'day') }
}

/**
 * The days that the approval lists show at first: the last salary period too, while it is being closed. Without a begin
 * day they reach back far enough for any.
 */
export function setupTime(beginDay?: number) {
  const today = dayjs()
  const from = beginDay
    ? getDateWithBeginSalaryPeriod(beginDay, today.subtract(15, 'day')).date_from
    : today.subtract(45, 'day')
  return { fromDate: isoDay(from), toDate: isoDay(today) }
}

type Known = { beginDay?: number }

/** What this stay has learnt: a page that opens again draws its list at once, and asks no more. */
let known: Known | undefined
onPersonChange(() => {
  known = undefined
})

async function learnBeginDay() {
  const asked = inOneStay(dataIfAny(VelmoraHr.getSalarySettings()))
  const { kept, keep } = await inOneStay(ownRecord<Known>(keyStore.beginSalaryPeriod))
  known = { beginDay: kept?.beginDay }
  asked.then(settings => {
    if (!settings) return
    // Without one the periods are calendar months.
    known = { beginDay: settings.beginSalaryPeriod || 1 }
    keep(known)
  })
  return known
}

/**
 * The begin day that the device remembers of the company; nothing until that has been read. What the service says by
 * now is for the next time: nobody waits for it, and an open list keeps its days.
 */
export function useBeginDay() {
  const [shown, setShown] = useState(known)
  useEffect(() => {
    if (!shown?.beginDay) learnBeginDay().then(learnt => setShown(shown ?? learnt))
  }, [])
  return shown
}
