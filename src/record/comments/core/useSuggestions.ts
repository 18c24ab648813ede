import { useEffect, useState } from 'react'
import { dataIfAny } from '@/core/load/result'
import { wordsFirst } from '@/core/text/foldText'
import { VelmoraHr } from '@/services/hr'
import type { Id } from '@/services/hr/employee'
import { type Mention, mentionKey } from './mentions'

export type Generation = 'newer' | 'older'

type Employee = { id?: Id; fullName: string; userId?: string; jobtitleName?: string; departmentName?: string }
export type Suggestion = Employee & Mention & { name: string }

const people = 2

async function ask(keyword: string): Promise<(Employee & { zeniId: number })[] | undefined> {
  if (keyword) {
    const found = await dataIfAny(VelmoraHr.getTotalEmploy(keyword))
    return found?.data && wordsFirst(found.data, keyword, person => person.fullName)
  }
  const top = await dataIfAny(VelmoraHr.getTopSearch(people))
  if (!Array.isArray(top)) return []
  return top.flatMap(({ employee }) => (employee ? { ...employee, zeniId: employee.zeniid } : []))
}

/** Whom "@" and a keyword may mean; "@" alone, those searched most. A search that fails leaves the earlier ones. */
export function useSuggestions(keyword: string | undefined, generation: Generation) {
  const [found, setFound] = useState<{ keyword?: string; suggestions: Suggestion[] }>({ suggestions: [] })
  useEffect(() => {
    if (keyword === undefined) return
    let isWanted = true
    ask(keyword).then(employees => {
      if (!isWanted) return
      // Nobody without an account can be told, or opened from the comment.
      const reachable = Array.isArray(employees) ? employees.filter(one => one.zeniId) : undefined
      const suggestions = reachable?.map(one => ({
        ...one,
        name: one.fullName,
        key: mentionKey(one.fullName, (generation === 'older' && one.id) || one.zeniId),
      }))
      setFound(before => ({ keyword, suggestions: suggestions ?? before.suggestions }))
    })
    return () => {
      isWanted = false
    }
  }, [keyword])
  return { suggestions: found.suggestions, isLoading: keyword !== undefined && keyword !== found.keyword }
}
