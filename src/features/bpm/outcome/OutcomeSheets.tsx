import { useState } from 'react'
import { lazily } from '@/core/load/lazily'
import type { Outcome } from './useOutcome'

const Sheets = lazily(() => import('./Sheets'))

/** `contactName`: who is in charge of the flow, for a form that has nobody in charge yet. */
export type OutcomeProps = { outcome: Outcome; contactName?: string }

/** The questions of `useOutcome`. Their script loads with the first request. */
export function OutcomeSheets(props: OutcomeProps) {
  const { isBusy, question, checkBudget } = props.outcome
  const [isNeeded, setIsNeeded] = useState(false)
  if (!isNeeded && (isBusy || checkBudget.isBusy || question)) setIsNeeded(true)
  return isNeeded && <Sheets {...props} />
}
