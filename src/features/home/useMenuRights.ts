import { useEffect, useRef, useState } from 'react'
import { onVisibilityChange } from '@/core/device/screen/appVisibility'
import { type ApiResult, answerOf } from '@/core/load/result'
import { keyStore } from '@/core/storage'
import type { MenuRights } from '@/navigation/menu'
import { type Facts, noRights, rightsOf, TYPE_IOT, TYPE_MAINTENANCE, TYPE_SCM } from '@/navigation/menuRights'
import { ownRecord } from '@/services/cache'
import { VelmoraHr } from '@/services/hr'
import { VelmoraTask } from '@/services/tasks'
import { rootOf } from '@/services/transport/graphqlResult'
import { boundActions, store } from '@/store'

/** Nothing after a failure. A service that answers without data has said that there is `none`. */
const factOf = <Data>(asked: Promise<ApiResult<{ data: Data }>>, none: NoInfer<Data>) =>
  asked.then(result => answerOf(result).data ?? none).catch(() => undefined)

/** What doesn't come decides nothing: those rights stay what they were `before`. */
export async function checkPermissionUser(before = noRights) {
  const { authVelmora, colleague } = store.getState().app
  const answers = await Promise.all([
    factOf(VelmoraHr.checkPermissionUser(), []),
    factOf(VelmoraHr.getPermissionHr(), []).then(names => names?.filter((name): name is string => !!name)),
    factOf(VelmoraHr.get_store_setting(7), {}),
    factOf(VelmoraHr.get_store_general_settings(9), {}),
    factOf(rootOf(VelmoraTask.ticketAssignersByTypes([TYPE_MAINTENANCE, TYPE_SCM, TYPE_IOT].join())), []),
  ])
  const [supervised, permissions, shifts, generalShifts, assigners] = answers
  const roles = authVelmora?.userInfo?.role
  const facts: Facts = { colleague, roles, permissions, supervised, shifts, generalShifts, assigners }
  facts.incharge = rightsOf(facts).hasPermissionIOT ? {} : await factOf(VelmoraTask.getTicketSettingIncharge(), {})
  return { rights: rightsOf(facts, before), permissions, hasFailed: ![...answers, facts.incharge].every(Boolean) }
}

/**
 * What the menu may offer to the signed-in person. What it was the last time holds until it is known anew: a bad moment
 * hides nothing from a manager. Publishes their HR permissions too, for which other screens wait. `retry` asks again
 * if anything has failed, as coming back to the application does.
 */
export function useMenuRights() {
  const [rights, setRights] = useState(noRights)
  const state = useRef({ isOpen: true, hasFailed: false }).current
  const check = async () => {
    state.hasFailed = false
    const { kept, keep } = await ownRecord<{ rights: MenuRights }>(keyStore.keyAction)
    if (state.isOpen && kept) setRights(kept.rights)
    // An answer of an odd form is a failure too.
    const found = await checkPermissionUser(kept?.rights).catch(() => undefined)
    // Somebody else, or another company, may have come meanwhile.
    if (!state.isOpen) return
    state.hasFailed = found?.hasFailed ?? true
    if (found) {
      keep({ rights: found.rights })
      setRights(found.rights)
      if (found.permissions) boundActions.setUserPermission(found.permissions)
    }
    boundActions.setIsLoadingUserPermission(false)
  }
  const retry = () => state.hasFailed && check()
  useEffect(() => {
    state.isOpen = true
    check()
    const stop = onVisibilityChange(isVisible => isVisible && retry())
    return () => {
      state.isOpen = false
      stop()
    }
  }, [])
  // Whoever supervises a department is a direct manager.
  useEffect(() => {
    boundActions.lnd.passIsDirectManager(rights.supervisorHasPermission)
  }, [rights.supervisorHasPermission])
  return { rights, retry }
}
