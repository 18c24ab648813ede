/*
 * Shows a profile card for the person held in `userCardProfile` of the store. Whatever colleague
 * data came with the request is drawn first, then replaced by the record fetched with `zeniId`.
 * Closing sets the store entry to null, which hides the card and clears the local copy through the
 * effect.
 */
import { useEffect, useState } from 'react'
import { dataOf } from '@/core/load/result'
import { ToastShow } from '@/core/messages/toast'
import { VelmoraHr } from '@/services/hr'
import type { Colleague } from '@/services/hr/employee'
import { boundActions, useAppState } from '@/store'
import { loadCardConfig } from '../loadCardConfig'
import { CardProfile } from './CardProfile'

/** The card that the library's names open with `setUserCardProfile`. */
export default function UserCardProfileContainer() {
  const wanted = useAppState(state => state.app.userCardProfile)
  const [shown, setShown] = useState<Partial<Colleague>>()
  useEffect(() => {
    setShown(wanted?.colleague)
    if (!wanted?.zeniId) return
    // The cleanup turns this off when `wanted` changes, so a late answer for the previous person
    // can't replace the current one.
    let isWanted = true
    loadCardConfig()
    const take = (colleague: Partial<Colleague>) => isWanted && setShown(colleague)
    VelmoraHr.getColleague(wanted.zeniId)
      .then(dataOf)
      .then(take, () => {
        // Data passed along stays on show after a failure. Without it the card never appeared, so
        // a toast tells the user and the request is dropped.
        if (wanted.colleague || !isWanted) return
        ToastShow('error', 'Không lấy được thông tin người dùng. Vui lòng thử lại.')
        boundActions.setUserCardProfile(null)
      })
    return () => {
      isWanted = false
    }
  }, [wanted])
  return (
    <CardProfile
      colleague={shown ?? {}}
      isShow={!!wanted && !!shown}
      onClose={() => boundActions.setUserCardProfile(null)}
    />
  )
}
