import { useEffect, useState } from 'react'
import { type ApiResult, dataOf } from '../core/result'
import type { MenuRights } from '../navigation/menu'
import { rootOf } from '../services/graphqlResult'
import { VelmoraHr } from '../services/hr'
import { VelmoraTask } from '../services/tasks'
import { boundActions, store } from '../store'
import { isInCharge, noRights, rightsOf, TYPE_IOT, TYPE_MAINTENANCE, TYPE_SCM } from './menuRights'

/** What doesn't come decides nothing. */
const known = <Data>(asked: Promise<ApiResult<{ data: Data }>>) => asked.then(dataOf).catch(() => undefined)

export async function checkPermissionUser() {
  const { authVelmora, colleague } = store.getState().app
  const [supervised, permissions, shifts, generalShifts, assigners] = await Promise.all([
    known(VelmoraHr.checkPermissionUser()),
    known(VelmoraHr.getPermissionHr()).then(names => names?.filter((name): name is string => !!name)),
    known(VelmoraHr.get_store_setting(7)),
    known(VelmoraHr.get_store_general_settings(9)),
    known(rootOf(VelmoraTask.ticketAssignersByTypes([TYPE_MAINTENANCE, TYPE_SCM, TYPE_IOT].join()))),
  ])
  const roles = authVelmora?.userInfo?.role
  const rights = rightsOf({ colleague, roles, permissions, supervised, shifts, generalShifts, assigners })
  if (!rights.hasPermissionIOT) {
    rights.hasPermissionIOT = isInCharge(await known(VelmoraTask.getTicketSettingIncharge()), colleague)
  }
  return { rights, permissions }
}

/** What the menu may offer to the signed-in person. Publishes their HR permissions too, for which other screens wait. */
export function useMenuRights(): MenuRights {
  const [rights, setRights] = useState(noRights)
  useEffect(() => {
    let isOpen = true
    const publish = ({ rights, permissions }: Awaited<ReturnType<typeof checkPermissionUser>>) => {
      // Somebody else, or another company, may have come meanwhile.
      if (!isOpen) return
      setRights(rights)
      if (permissions) boundActions.setUserPermission(permissions)
    }
    checkPermissionUser()
      .then(publish)
      // An answer of an odd form gives no rights either.
      .catch(() => {})
      .finally(() => isOpen && boundActions.setIsLoadingUserPermission(false))
    return () => {
      isOpen = false
    }
  }, [])
  return rights
}
