import { useAppState } from '@/store'

/** The roles and ids of the user, as the rules of tasks take them: `managesProject(project, ...viewer)`. */
export function useViewer() {
  const me = useAppState(state => state.app.colleague)
  const roles = useAppState(state => state.app.authVelmora?.userInfo?.role)
  return [[roles ?? []].flat(), me?.zeniId, me?.mainPosition?.zeniId] as const
}
