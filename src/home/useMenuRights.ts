import { useEffect, useState } from 'react'
import { onVisibilityChange } from '../core/device/appVisibility'
import { type ApiResult, dataOf } from '../core/result'
import { keyStore, Storage } from '../core/storage'
import type { MenuRights } from '../navigation/menu'
import { personalKey } from '../services/cache'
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

type Kept = { owner: string; rights: MenuRights }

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
      const owner = await personalKey(keyStore.keyAction)
      const kept = await Storage.load<Kept>(keyStore.keyAction)
      const last = kept?.owner === owner ? kept.rights : undefined
      if (isOpen && last) setRights(last)
      // An answer of an odd form gives no rights either.
      const found = await checkPermissionUser().catch(() => ({ rights: noRights, permissions: undefined }))
      // Somebody else, or another company, may have come meanwhile.
      if (!isOpen) return
      if (found.permissions) {
        Storage.save(keyStore.keyAction, { owner, rights: found.rights } satisfies Kept)
        boundActions.setUserPermission(found.permissions)
      }
      hasFailed = !found.permissions
      setRights((hasFailed && last) || found.rights)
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
