/*
 * Loads the resources that can be booked and remembers which one was looked at last. Just the id
 * is stored, through keepResource, and loadResources looks it up again in the fresh types. A
 * resource that has gone therefore gives undefined, and one that was renamed comes with its new
 * name.
 */
import { isSameId } from '@/core/isSameId'
import { dataOf } from '@/core/load/result'
import { keyStore } from '@/core/storage'
import { ownRecord } from '@/services/cache'
import type { Id } from '@/services/hr/employee'
import { VelmoraIc } from '@/services/ic'
import type { Resource, ResourceType } from '@/services/ic/booking'

export const noResources = 'Chưa có tài nguyên để đặt'

export const typeOf = (types: ResourceType[], id: Id | undefined) =>
  types.find(({ resources }) => resources?.some(one => isSameId(one.id, id)))

export const resourceOf = (types: ResourceType[], id: Id | undefined) =>
  typeOf(types, id)?.resources?.find(one => isSameId(one.id, id))

const kept = () => ownRecord<{ resourceId: Id }>(keyStore.booking)

/** For `useLoad`: what can be booked, and what the user looked at last, if that is still among it. */
export async function loadResources() {
  // Neither needs the other, so both are awaited together.
  const [last, answer] = await Promise.all([kept(), VelmoraIc.get_resourcetypes_booking()])
  const types = dataOf(answer).data
  return { data: { types, last: resourceOf(types, last.kept?.resourceId) } }
}

export const keepResource = async ({ id }: Resource) => (await kept()).keep({ resourceId: id })
