import { useEffect, useReducer, useState } from 'react'
import { onPersonChange } from '@/core/forget'
import { dataOf } from '@/core/load/result'
import { VelmoraHr } from '.'
import type { Colleague, Id } from './employee'

type Person = Colleague | undefined

const known = new Map<string, Colleague>()
const loads = new Map<string, Promise<Person>>()
let batch: { ids: string[]; answer: Promise<Colleague[]> } | undefined

onPersonChange(() => {
  known.clear()
  loads.clear()
  batch = undefined
})

/** Whoever is wanted at the same moment, such as by all rows of a page, comes with one request. */
function join(id: string) {
  if (!batch) {
    const ids: string[] = []
    const answer = Promise.resolve().then(async () => {
      batch = undefined
      return dataOf(await VelmoraHr.getListByCondition(ids.map(zeniId => ({ zeniId }))))
    })
    batch = { ids, answer }
  }
  batch.ids.push(id)
  return batch.answer
}

/** A person by user id, asked for once. Nothing when nobody has it; throws when the service doesn't answer. */
export function findColleague(zeniId: Id): Promise<Person> {
  const id = String(zeniId)
  const load =
    loads.get(id) ??
    join(id)
      .then(found => {
        const person = found.find(one => String(one.zeniId) === id)
        if (person && loads.get(id) === load) known.set(id, person)
        return person
      })
      .catch(failure => {
        if (loads.get(id) === load) loads.delete(id)
        throw failure
      })
  loads.set(id, load)
  return load
}

/** The same, with nothing after a failure; the next one to ask tries again. */
export const loadColleague = (zeniId: Id): Promise<Person> => findColleague(zeniId).catch(() => undefined)

/** A person by user id: nothing until they are known, and never somebody else. */
export function useColleague(zeniId: Id | null | undefined): Person {
  const [, redraw] = useReducer((count: number) => count + 1, 0)
  const person = known.get(String(zeniId))
  useEffect(() => {
    // Who has become known since it was drawn isn't in sight yet.
    if (!zeniId || person) return
    let isWanted = true
    loadColleague(zeniId).then(() => isWanted && redraw())
    return () => {
      isWanted = false
    }
  }, [zeniId])
  return person
}

/** The name of a person by user id. `missing` stands only once it is sure that it can't be had. */
export function useName(zeniId: Id | null | undefined, missing = '--') {
  const person = useColleague(zeniId)
  const [asked, setAsked] = useState<Id>()
  useEffect(() => {
    if (zeniId && !person) loadColleague(zeniId).then(found => !found && setAsked(zeniId))
  }, [zeniId])
  return person?.fullName || (person || !zeniId || asked === zeniId ? missing : '…')
}
