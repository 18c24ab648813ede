import { useEffect, useState } from 'react'
import { usePagedList } from '@/core/load/usePagedList'
import { searchASCII } from '@/core/text/foldText'
import { EControlType } from '@/services/tavro/enums'
import type { Field } from '../field'
import { searchBudgets } from './choices'
import { askOptions, isSearchedAtSource, manualOptions, type Offer } from './sources'

/** An address can change with every letter that is typed into another control. */
function useRested(url: Field['url']) {
  const [rested, setRested] = useState(url)
  useEffect(() => {
    if (url === rested) return
    const timer = setTimeout(() => setRested(url), 300)
    return () => clearTimeout(timer)
  }, [url, rested])
  return rested
}

/** What a control offers, from wherever that comes. `rows` are those that `query` finds, `all` those that are there. */
export function useControlOptions(field: Field, query = '') {
  const { session, control, lineId } = field
  const url = useRested(field.url)
  const isRemote = isSearchedAtSource(control)
  const asked = isRemote ? query : ''
  const list = usePagedList<Offer>(
    async page => {
      const { rows, totalCount = 0 } = await askOptions({ ...field, url }, page, asked)
      return { data: { data: rows, totalCount } }
    },
    [session, control.id, lineId, url, asked],
  )
  const manual = manualOptions(field)
  // Nobody without an account can be chosen.
  const found = control.type === EControlType.employee ? list.rows.filter(({ value }) => value) : list.rows
  const all = manual ?? found
  const search = () =>
    control.type === EControlType.budget
      ? searchBudgets(all, query)
      : all.filter(({ text }) => searchASCII(text, query))
  // What the old address offered must not be picked while the new one waits.
  const isStale = url !== field.url
  const rows = isStale ? [] : isRemote || !query ? all : search()
  return { ...list, all, rows, isLoading: !manual && (list.isLoading || isStale) }
}

export type Options = ReturnType<typeof useControlOptions>
