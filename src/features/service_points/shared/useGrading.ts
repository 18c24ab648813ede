import { useLoad } from '@/core/load/useLoad'
import { loadGrading } from '@/services/tasks/servicePoints/loading'
import { useAppState } from '@/store'

/** What a list of check-lists or issues needs to know about the user, the limits and the stores. */
export function useGrading(use: 'checkLists' | 'issues') {
  const me = useAppState(({ app }) => app.colleague)
  const role = useAppState(({ app }) => app.authVelmora?.userInfo?.role)
  return useLoad(() => loadGrading(use, me, role), [use, me?.zeniId])
}
