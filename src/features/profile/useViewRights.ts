import { dataIfAny, dataOf } from '@/core/load/result'
import { useLoad } from '@/core/load/useLoad'
import { VelmoraHr } from '@/services/hr'
import type { Id } from '@/services/hr/employee'
import { enumViewSetting } from '@/services/hr/profileItems'
import { checkStatusViewEmployee, checkStatusViewEmployees, type ViewSetting } from '@/services/hr/profileRights'
import { store } from '@/store'

const { Profile } = enumViewSetting

/** An item is a key of `enumViewSetting` or, with `itemIdType` 1, the id of a field that the company added. */
export const viewRightsOf = (settings: ViewSetting[], permissions: string[], roles: string[]) => ({
  settings,
  permissions,
  roles,
  maySee: (item: Id, itemIdType = 0) =>
    checkStatusViewEmployee(item, settings, Profile, permissions, roles, 0, itemIdType),
  maySeeAny: (items: Id[]) => checkStatusViewEmployees(items, settings, Profile, permissions, roles),
  mayChange: (item: Id, itemIdType = 0) =>
    checkStatusViewEmployee(item, settings, Profile, permissions, roles, 1, itemIdType),
})
export type ViewRights = ReturnType<typeof viewRightsOf>

/** For `allOf`, beside what else a screen loads. Permissions that don't come are those that the home has found. */
export async function loadViewRights() {
  const [settings, names] = await Promise.all([VelmoraHr.getViewEmployee(), dataIfAny(VelmoraHr.getPermissionHr())])
  const { userPermission, authVelmora } = store.getState().app
  const permissions = names?.filter((name): name is string => !!name) ?? userPermission ?? []
  return { data: viewRightsOf(dataOf(settings), permissions, authVelmora?.userInfo?.role ?? []) }
}

/** What the signed-in person may see of their profile, and ask to change. */
export const useViewRights = () => useLoad(loadViewRights, [])
