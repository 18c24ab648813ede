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

/** What this person's notifications have last put on the icon. */
let onIcon = 0
onPersonChange(() => {
  onIcon = 0
})

async function getCountNotiNotSeen() {
  const count = await notifications.load()
  if (count === undefined) return
  // After a number, a 0 says that they were looked at on another device. Any other 0 leaves the phone's list alone.
  setBadge(count, !count && onIcon > 0).catch(() => {})
  onIcon = count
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
