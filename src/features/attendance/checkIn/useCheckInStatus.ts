import { useCallback, useEffect, useRef, useState } from 'react'
import { onVisibilityChange } from '@/core/device/screen/appVisibility'
import { answerOf } from '@/core/load/result'
import { useRetryAfterSignIn } from '@/core/load/signedInAgain'
import { type Failure, failureOf } from '@/core/load/useLoad'
import { VelmoraHr } from '@/services/hr'
import type { CheckInStatus } from '@/services/hr/attendance/checkIn'
import { keepFace } from '../face/storedFace'
import { usePosition } from './usePosition'

type Loaded = {
  record?: CheckInStatus
  /** What the service says to somebody who keeps no time. */
  alertUserNotAccount?: string
  failure?: Failure
  /** The position for which the service was last asked. */
  askedAt?: string
}

/** Today's record, asked for again at each new position and whenever the application comes back. */
export function useCheckInStatus() {
  const [{ askedAt, ...loaded }, setLoaded] = useState<Loaded>({})
  const position = usePosition(!!loaded.record?.isLocation)
  const { locationString } = position
  const here = useRef(locationString)
  const turn = useRef(0)

  /** Gives the record, or nothing when it didn't come. A failure keeps the record that is shown. */
  const getCheckInData = useCallback(async () => {
    const mine = ++turn.current
    const askedAt = here.current
    try {
      const { data, message } = answerOf(await VelmoraHr.getCheckInStatus(askedAt || undefined))
      if (mine !== turn.current) return data
      const alertUserNotAccount = data ? undefined : message || 'Bạn chưa được thiết lập chấm công.'
      setLoaded({ record: data ?? undefined, alertUserNotAccount, askedAt })
      if (data) keepFace(data.checkInFace)
      return data
    } catch (caught) {
      if (mine === turn.current) setLoaded(({ record }) => ({ record, failure: failureOf(caught), askedAt }))
    }
  }, [])

  useEffect(() => {
    here.current = locationString
    getCheckInData()
  }, [locationString])
  useEffect(() => {
    const stopListening = onVisibilityChange(isVisible => isVisible && getCheckInData())
    return () => {
      turn.current++
      stopListening()
    }
  }, [])
  useRetryAfterSignIn(loaded.failure, getCheckInData)

  // A position that has only drifted doesn't hold the button back; the first one does.
  const isLoading = askedAt === undefined || position.isLocating || (!askedAt && !!locationString)
  return { ...loaded, position, isLoading, getCheckInData }
}
