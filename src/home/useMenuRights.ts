import { useEffect, useState } from 'react'
import { onVisibilityChange } from '../core/device/appVisibility'
import { dataIfAny } from '../core/result'
import { keyStore } from '../core/storage'
import type { MenuRights } from '../navigation/menu'
import { ownRecord } from '../services/cache'
import { rootOf } from '../services/graphqlResult'
import { VelmoraHr } from '../services/hr'
import { VelmoraTask } from '../services/tasks'
import { boundActions, store } from '../store'
import { isInCharge, noRights, rightsOf, TYPE_IOT, TYPE_MAINTENANCE, TYPE_SCM } from './menuRights'

/** What doesn't come decides nothing. */
export async function checkPermissionUser() {
  const { authVelmora, colleague } = store.getState().app
  const [supervised, permissions, shifts, generalShifts, assigners] = await Promise.all([
    dataIfAny(VelmoraHr.checkPermissionUser()),
    dataIfAny(VelmoraHr.getPermissionHr()).then(names => names?.filter((name): name is string => !!name)),
    dataIfAny(VelmoraHr.get_store_setting(7)),
    dataIfAny(VelmoraHr.get_store_general_settings(9)),
    dataIfAny(rootOf(VelmoraTask.ticketAssignersByTypes([TYPE_MAINTENANCE, TYPE_SCM, TYPE_IOT].join()))),
  ])
  const roles = authVelmora?.userInfo?.role
  const rights = rightsOf({ colleague, roles, permissions, supervised, shifts, generalShifts, assigners })
  if (!rights.hasPermissionIOT) {
    rights.hasPermissionIOT = isInCharge(await dataIfAny(VelmoraTask.getTicketSettingIncharge()), colleague)
  }
  return { rights, permissions }
}

/**
 * What the menu may offer to the signed-in person. What it was the last time holds until it is known anew: a bad moment
 * hides nothing from a manager. Publishes their HR permissions too, for which other screens wait.
 */
export function useMenuRights(): MenuRights {
  const [rights, setRights] = useState(noRights)
  useEffect(() => {
    let isOpen = true
    let hasFailed = false
    const check = async () => {
      hasFailed = false
      const { kept, keep } = await ownRecord<{ rights: MenuRights }>(keyStore.keyAction)
      if (isOpen && kept) setRights(kept.rights)
      // An answer of an odd form gives no rights either.
      const found = await checkPermissionUser().catch(() => ({ rights: noRights, permissions: undefined }))
      // Somebody else, or another company, may have come meanwhile.
      if (!isOpen) return
      if (found.permissions) {
        keep({ rights: found.rights })
        boundActions.setUserPermission(found.permissions)
      }
      hasFailed = !found.permissions
      setRights((hasFailed && kept?.rights) || found.rights)
      boundActions.setIsLoadingUserPermission(false)
    }
    check()
    const stop = onVisibilityChange(isVisible => isVisible && hasFailed && check())
    return () => {
      isOpen = false
      stop()
    }
  }, [])
  return rights
}
