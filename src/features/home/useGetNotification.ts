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
    /** The count, if one came, and not too late. Where none comes, 0 is shown. */
    async load() {
      const mine = ++turn
      const answer = await ask()
        .then(dataOf)
        .catch(() => undefined)
      if (mine !== turn) return
      const count = answer?.totalCount ?? 0
      show(count)
      return answer && count
    },
  }
}

const notifications = unread(VelmoraIc.LastSeen, count => boundActions.getCountNotiNotSeen(count))
const mails = unread(VelmoraIc.getCountMailNotSeen, count => boundActions.setCountMailNotSeen(count))

async function getCountNotiNotSeen() {
  const count = await notifications.load()
  // With a 0 an iPhone throws away the notifications that nobody has read yet.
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
