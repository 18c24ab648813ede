/*
 * Shows the stored menu cards until the service answers, then the answer. Two loads run side by
 * side: one from the device at mount, one from the service for each orgId.
 */
import { useEffect, useState } from 'react'
import { keyStore, Storage } from '../../core/storage'
import { type Load, useLoad } from '../../core/useLoad'
import { personalKey } from '../../services/cache'
import { VelmoraTask } from '../../services/tasks'
import type { MenuCard } from '../../services/tasks/homepage'
import { useAppState } from '../../store'

type Kept = { owner: string; cards: MenuCard[] }

/** The organisation's menu. The device keeps it, so that everything can be reached at once, and on bad days at all. */
export function useMenuCards(): Load<MenuCard[]> {
  const orgId = useAppState(state => state.app.colleague?.orgId ?? '')
  const [kept, setKept] = useState<MenuCard[]>()
  useEffect(() => {
    // Cards stored under another owner's key are ignored, so one account doesn't see the menu of
    // another.
    Promise.all([Storage.load<Kept>(keyStore.listMenu), personalKey(keyStore.listMenu)]).then(([stored, owner]) => {
      if (stored?.owner === owner) setKept(stored.cards)
    })
  }, [])
  // The stored cards stand in only while the loaded value is undefined.
  const { value = kept, ...load } = useLoad(async () => {
    const owner = await personalKey(keyStore.listMenu)
    const answer = await VelmoraTask.getMenuCards(orgId)
    // A failed or empty answer leaves the stored cards as they were.
    if (answer && !answer.error && answer.data) Storage.save(keyStore.listMenu, { owner, cards: answer.data })
    return answer
  }, [orgId])
  return { value, ...load }
}
