import { useLoad } from '@/core/load/useLoad'
import { useListedState } from '@/record/page/useListedState'
import { VelmoraIc } from '@/services/ic'
import type { Classroom } from '@/services/ic/learning/classroom'
import { listedOf } from '../../common/classRules'
import { askReload, useReload } from '../../common/reload'

/** The dashboard and every open page of the class load again. */
export const classChanged = () => askReload('dashboard')

/** A class that follows what other pages do to it, and tells them when it isn't as it was `shown` there. */
export function useClass(id: string, shown?: Classroom) {
  const load = useLoad(() => VelmoraIc.getClassDetail(id), [id])
  useReload('dashboard', load.reload)
  useListedState(shown && listedOf(shown), load.value && listedOf(load.value), classChanged)
  return load
}
