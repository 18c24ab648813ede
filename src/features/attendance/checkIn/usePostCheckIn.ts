import { useRef, useState } from 'react'
import { inTime } from '@/core/load/inTime'
import { answerOf, failureText, failureTexts, ServiceFailure } from '@/core/load/result'
import { useRetryAfterSignIn } from '@/core/load/signedInAgain'
import { VelmoraHr } from '@/services/hr'
import type { CheckInPayload, CheckInStatus } from '@/services/hr/attendance/checkIn'
import { hasArrived, recordAfter } from './checkInRules'

export type Send = {
  /** `asking` and `unsure`: no answer came, so only the service's record can tell. */
  step: 'none' | 'sending' | 'asking' | 'unsure' | 'failed' | 'recorded'
  isCheckout?: boolean
  message?: string
  status?: number
  /** The send got no answer, and may still arrive. */
  isLost?: boolean
}

/** Minutes. Somebody stands at the door. */
const longestWait = 1 / 3
const notRecorded = 'Mất kết nối khi đang gửi, lần chấm công này chưa được ghi nhận. Vui lòng thử lại.'

/** Sends one check-in or check-out. It counts as recorded only when the service has said so. */
export function usePostCheckIn(
  shown: CheckInStatus | undefined,
  getCheckInData: () => Promise<CheckInStatus | undefined>,
) {
  const [send, setSend] = useState<Send>({ step: 'none' })
  /** For as long as the service's own record doesn't show it. */
  const [expected, setExpected] = useState<CheckInStatus>()
  /** Released only when it is known that nothing was recorded. */
  const guard = useRef(false)
  const reload = () => inTime(getCheckInData(), longestWait).catch(() => undefined)
  const fail = (message: string, more?: Partial<Send>) => {
    guard.current = false
    setSend({ step: 'failed', message, ...more })
  }

  /** The record may have changed meanwhile. It comes first, so that the button isn't pressed for what it no longer does. */
  async function refuse(message: string, status?: number) {
    await reload()
    fail(message, { status })
  }
  useRetryAfterSignIn(send, () => setSend({ step: 'none' }))

  async function findOut(isCheckout: boolean, message = notRecorded) {
    setSend({ step: 'asking', isCheckout })
    const record = await reload()
    if (!record) setSend({ step: 'unsure', isCheckout, isLost: true })
    else if (hasArrived(record, isCheckout)) setSend({ step: 'recorded', isCheckout })
    else fail(message, { isCheckout, isLost: true })
  }

  async function postCheckIn(payload: CheckInPayload, locationString: string, isCheckout: boolean) {
    if (guard.current) return
    guard.current = true
    setSend({ step: 'sending', isCheckout })
    setExpected(shown && recordAfter(shown, isCheckout, new Date().toISOString()))
    try {
      const { data, message } = answerOf<{ data: unknown; message?: string }>(
        await inTime(VelmoraHr.postCheckIn(payload, locationString, isCheckout), longestWait),
      )
      if (!data) return refuse(message || failureTexts.usual)
    } catch (caught) {
      if (!(caught instanceof ServiceFailure)) return findOut(isCheckout)
      // A service that broke, or a gateway that gave up, may have written the record first.
      if ((caught.status ?? 0) >= 500) return findOut(isCheckout, caught.message)
      return refuse(failureText(caught), caught.status)
    }
    await reload()
    setSend({ step: 'recorded', isCheckout })
  }

  // Any later reload of the record settles it too.
  if (send.isLost && shown && hasArrived(shown, !!send.isCheckout))
    setSend({ step: 'recorded', isCheckout: send.isCheckout })

  return { ...send, expected, postCheckIn, askAgain: () => findOut(!!send.isCheckout) }
}
