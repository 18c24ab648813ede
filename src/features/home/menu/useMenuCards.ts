import { useState } from 'react'
import { dataOf } from '@/core/load/result'
import { type Load, useLoad } from '@/core/load/useLoad'
import { keyStore } from '@/core/storage'
import { ownRecord } from '@/services/cache'
import { VelmoraTask } from '@/services/tasks'
import type { MenuCard } from '@/services/tasks/homepage'
import { useAppState } from '@/store'

/** The organisation's menu. The device keeps it, so that everything can be reached at once, and on bad days at all. */
export function useMenuCards(): Load<MenuCard[]> {
  const orgId = useAppState(state => state.app.colleague?.orgId ?? '')
  const [last, setLast] = useState<MenuCard[]>()
  const { value = last, ...load } = useLoad(async () => {
    const { kept, keep } = await ownRecord<{ cards: MenuCard[] }>(keyStore.listMenu)
    setLast(kept?.cards)
    const data = dataOf(await VelmoraTask.getMenuCards(orgId))
    keep({ cards: data })
    return { data }
  }, [orgId])
  return { value, ...load }
}
