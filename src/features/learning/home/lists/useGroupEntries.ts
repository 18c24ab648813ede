import { useRef } from 'react'
import { dataOf } from '@/core/load/result'
import { useLoad } from '@/core/load/useLoad'
import { VelmoraIc } from '@/services/ic'
import type { SubjectGroup } from '@/services/ic/learning/subject'
import { useReload } from '../../common/reload'

/** The entries of one status: those that were handed over, until a reload finds others. An empty group changes nothing. */
export function useGroupEntries<Entry>(
  { list, list_type: listType }: { list?: Entry[] | null; list_type: number },
  entriesOf: (group: SubjectGroup) => Entry[] | null | undefined,
) {
  const shown = useRef<Entry[]>(undefined)
  const load = useLoad(async () => {
    if (!shown.current) return { data: list ?? [] }
    // As many as are shown: a reload takes none away.
    const pageSize = Math.max(10, shown.current.length)
    const groups = dataOf(await VelmoraIc.getListByStatus({ page: 1, pageSize, listType }))
    const entries = groups.filter(({ type }) => type === listType).flatMap(group => entriesOf(group) ?? [])
    return { data: entries.length ? entries : shown.current }
  }, [])
  shown.current = load.value
  useReload('subjectList', load.reload)
  return load
}
