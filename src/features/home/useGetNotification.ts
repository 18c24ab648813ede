import { useEffect } from 'react'
import { onNotificationArrived, setBadge } from '@/core/device/push'
import { useReturn } from '@/core/device/screen/useReturn'
import { onPersonChange } from '@/core/forget'
import { type ApiResult, dataOf } from '@/core/load/result'
import { VelmoraIc } from '@/services/ic'
import { actions, boundActions, useAppState } from '@/store'
import { useSignal } from '@/store/useSignal'

/** A count that a service keeps. What was asked before somebody had a look, or for somebody else, comes too late. */
function unread(ask: () => Promise<ApiResult<{ data: { totalCount: number } }>>, show: (count: number) => void) {
  let turn = 0
  const clear = () => {
    turn++
    show(0)
  }
  onPersonChange(clear)
  return {
    clear,
    /** The count, unless it came too late. */
    async load() {
      const mine = ++turn
      const { totalCount } = await ask()
        .then(dataOf)
        .catch(() => ({ totalCount: 0 }))
      if (mine !== turn) return
      show(totalCount ?? 0)
      return totalCount ?? 0
    },
  }
}

const notifications = unread(VelmoraIc.LastSeen, count => boundActions.getCountNotiNotSeen(count))
const mails = unread(VelmoraIc.getCountMailNotSeen, count => boundActions.setCountMailNotSeen(count))

async function getCountNotiNotSeen() {
  const count = await notifications.load()
  if (count !== undefined) setBadge(count, false).catch(() => {})
}

/** The service learns of it in its own time. */
function clearCountNoti() {
  VelmoraIc.updateCountNotiCenter().catch(() => {})
  notifications.clear()
  setBadge(0, true).catch(() => {})
}

/** How many notifications nobody has looked at yet, on the tab and on the application's icon. */
export const useGetNotification = () => ({
  countNotiNotSeen: useAppState(state => state.app.countNotiNotSeen),
  getCountNotiNotSeen,
  clearCountNoti,
})

export function loadUnreadCounts() {
  getCountNotiNotSeen()
  mails.load()
}

/** Keeps the counts of notifications and mails: they are asked for at first, when one arrives, and on coming back. */
export function useUnreadCounts() {
  useEffect(loadUnreadCounts, [])
  useSignal(actions.mail.reCountMail, mails.load)
  useEffect(() => onNotificationArrived(loadUnreadCounts), [])
  useReturn(loadUnreadCounts)
}
