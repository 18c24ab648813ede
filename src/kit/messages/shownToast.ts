import { useEffect, useState, useSyncExternalStore } from 'react'
import { afterSeen } from '@/core/device/screen/whenInSight'
import { listeners } from '@/core/listeners'
import { failureTexts } from '@/core/load/result'
import { lastToast, type Toast, ToastShow, toasts } from '@/core/messages/toast'

export type ShownToast = Toast & { id: number }

let shown: ShownToast | undefined
let count = 0
let stopHiding = () => {}
const changes = listeners<[]>()

const show = (next?: ShownToast) => {
  shown = next
  changes.tell()
}

/** People read some twenty signs a second. What a service lists at length mustn't lie over the page for ever. */
const timeToRead = (message: string) => Math.min(message.length * 50, 8000)

const take = (toast?: Toast) => {
  stopHiding()
  if (!toast) return show()
  const visibilityTime = Math.max(toast.visibilityTime, timeToRead(toast.message))
  show({ ...toast, visibilityTime, id: ++count })
  // What was sent may be answered while people look at another application: they read it when they come back.
  if (toast.autoHide) stopHiding = afterSeen(visibilityTime, show)
}
toasts.add(take)
take(lastToast())

/**
 * For what didn't load beneath or beside something else. That something may have been sent is worth more, and stays,
 * and so does whatever says the same and goes on: without a connection this fails right after it.
 */
export function sayNotLoaded(message: string, say = (text: string) => ToastShow('error', text)) {
  if (shown?.message !== failureTexts.unsure && !shown?.message.startsWith(message)) say(message)
}

/**
 * The places where toasts can be drawn, numbered from below: the root's is 0, even when it comes late, and whatever lies
 * over it has one of its own. The last one that can be seen draws.
 */
const hosts = new Set<number>()
let lastLayer = 0

/** `isAside`: whether its layer has stepped aside; nothing for the root. */
export function useShownToast(isAside?: boolean) {
  const [me] = useState(() => (isAside === undefined ? 0 : ++lastLayer))
  useEffect(() => {
    if (isAside) return
    hosts.add(me)
    changes.tell()
    return () => {
      hosts.delete(me)
      changes.tell()
    }
  }, [me, isAside])
  return useSyncExternalStore(changes.add, () => (Math.max(...hosts) === me ? shown : undefined))
}

const footers = new Set<{ height: number }>()

/** Until the answer is called, toasts leave so many points free at the bottom. */
export function keepToastsOver(height: number) {
  const footer = { height }
  footers.add(footer)
  changes.tell()
  return () => {
    footers.delete(footer)
    changes.tell()
  }
}

export const useFooterHeight = () =>
  useSyncExternalStore(changes.add, () => Math.max(0, ...[...footers].map(({ height }) => height)))
