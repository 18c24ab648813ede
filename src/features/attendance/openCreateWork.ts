import { openPlace } from '@/navigation/openPlace'
import { isRPZK } from '@/services/askedAhead'

/** Where shifts are arranged in the application, work is asked for over the own schedule. */
export async function openCreateWork() {
  if (!isRPZK.get()) return openPlace({ route: 'CreateWork' })
  await openPlace({ route: 'personalWorkSchedule' })
  setTimeout(() => openPlace({ route: 'rpzk_createNewWorks' }), 300)
}
