import { useEffect, useState } from 'react'
import { dataOf } from '@/core/load/result'
import type { Id } from '../hr/employee'
import { VelmoraTask } from '../tasks'
import { EHomepageKind, type HomepageEntry } from '../tasks/homepage'

/** One by chance, never the first of the list. */
export function pickQuote(quotes: HomepageEntry[], chance = Math.random()) {
  const place = Math.ceil(chance * (quotes.length - 1))
  return place > 0 ? (quotes[place]?.name ?? ' ').replace(/<br>/gi, '\n') : ''
}

/** A line of the organisation's own for today; empty until it has come, and when there is none. */
export function useQuote(orgId: Id | undefined) {
  const [quote, setQuote] = useState('')
  useEffect(() => {
    let isOpen = true
    if (!orgId) return
    VelmoraTask.get_homepage(orgId, EHomepageKind.quote)
      .then(answer => isOpen && setQuote(pickQuote(dataOf(answer))))
      .catch(() => {})
    return () => {
      isOpen = false
    }
  }, [orgId])
  return quote
}
