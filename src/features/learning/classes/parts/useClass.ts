import { useLoad } from '@/core/load/useLoad'
import { VelmoraIc } from '@/services/ic'
import { askReload, useReload } from '../../common/reload'

/** The dashboard and every open page of the class load again. */
export const classChanged = () => askReload('dashboard')

/** A class that follows what other pages do to it. */
export function useClass(id: string) {
  const load = useLoad(() => VelmoraIc.getClassDetail(id), [id])
  useReload('dashboard', load.reload)
  return load
}
