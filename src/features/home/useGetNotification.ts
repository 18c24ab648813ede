import { useEffect } from 'react'
import { onNotificationArrived, setBadge } from '@/core/device/push'
import { onVisibilityChange } from '@/core/device/screen/appVisibility'
import { onPersonChange } from '@/core/forget'
import { type ApiResult, dataOf } from '@/core/load/result'
import { VelmoraIc } from '@/services/ic'
import { actions, boundActions, useAppState } from '@/store'
import { useSignal } from '@/store/useSignal'

/** A count that a service keeps. What was asked before somebody had a look, or for somebody else, comes too late. */
function unread(
  ask: () => Promise<ApiResult<{ data: { totalCount: number } }>>,
  show: (count: number, isCleared: boolean) => void,
) {
  let turn = 0
  const clear = () => {
    turn++
    show(0, true)
  }
  onPersonChange(clear)
  return {
    clear,
    async load() {
      const mine = ++turn
      const { totalCount } = await ask()
        .then(dataOf)
        .catch(() => ({ totalCount: 0 }))
      if (mine === turn) show(totalCount ?? 0, false)
    },
  }
}

const notifications = unread(VelmoraIc.LastSeen, (count, isCleared) => {
  boundActions.getCountNotiNotSeen(count)
  setBadge(count, isCleared).catch(() => {})
})
const mails = unread(VelmoraIc.getCountMailNotSeen, count => boundActions.setCountMailNotSeen(count))

/** The service learns of it in its own time. */
function clearCountNoti() {
  VelmoraIc.updateCountNotiCenter().catch(() => {})
  notifications.clear()
}

/** How many notifications nobody has looked at yet, on the tab and on the application's icon. */
export const useGetNotification = () => ({
  countNotiNotSeen: useAppState(state => state.app.countNotiNotSeen),
  getCountNotiNotSeen: notifications.load,
  clearCountNoti,
})

export function loadUnreadCounts() {
  notifications.load()
  mails.load()
}

/** Keeps the counts of notifications and mails: they are asked for at first, when one arrives, and on coming back. */
export function useUnreadCounts() {
  useEffect(loadUnreadCounts, [])
  useSignal(actions.mail.reCountMail, mails.load)
  useEffect(() => onNotificationArrived(loadUnreadCounts), [])
  useEffect(() => onVisibilityChange(isVisible => isVisible && loadUnreadCounts()), [])
}
