import { useRef, useState } from 'react'
import { failureText } from '@/core/load/result'
import { ToastShow } from '@/core/messages/toast'
import { exportedFile } from '@/navigation/exportedFile'
import { openOutside, openPlace } from '@/navigation/openPlace'
import type { NotificationEntry } from '@/services/ic/notificationCentre'

export type Notice = 'fetching' | 'expired' | 'noRight'

/** Leads from an entry to its item. An exported file goes to the browser; `notice` is what there is to say meanwhile. */
export function useOpening() {
  const [notice, setNotice] = useState<Notice>()
  const turn = useRef(0)

  const open = async ({ canApprove, data }: NotificationEntry) => {
    if (canApprove === false) return setNotice('noRight')
    const mine = ++turn.current
    // Nearly every address is known at once.
    const delay = setTimeout(() => setNotice('fetching'), 200)
    const file = data?.link ? await exportedFile(data.link, data.module).catch(failureText) : undefined
    clearTimeout(delay)
    // Somebody closed the notice, or pressed again.
    if (mine !== turn.current) return
    setNotice(undefined)
    if (!file) await openPlace(data ?? {})
    else if (typeof file === 'string') ToastShow('error', file)
    else if (!(await openOutside(file.address))) setNotice('expired')
  }

  const close = () => {
    turn.current++
    setNotice(undefined)
  }
  return { open, notice, close }
}
