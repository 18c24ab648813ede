import { isSameId } from '@/core/isSameId'
import { dataOf, noRecord, ServiceFailure, stopAtFailure } from '@/core/load/result'
import { externalOperations } from '@/services/tasks/external/operations'
import type { DepartmentHandling, ResponsiblePerson } from '@/services/tasks/external/records'
import { handlingIn, ticketOf } from '../ticketOf'

const has = (persons: ResponsiblePerson[], { user_Id }: ResponsiblePerson) =>
  persons.some(one => isSameId(one.user_Id, user_Id))

/** Whom the record has by now, with what the user has changed since it was `shown`. */
const mergePersons = (now: ResponsiblePerson[], shown: ResponsiblePerson[], chosen: ResponsiblePerson[]) => [
  ...now.filter(one => has(chosen, one) || !has(shown, one)),
  ...chosen.filter(one => !has(shown, one) && !has(now, one)),
]

/** Stores a record's responsible persons, and gives the record with them. An answer without `isSuccess` is a failure. */
export async function savePersons(shown: DepartmentHandling, chosen: ResponsiblePerson[]) {
  const now = handlingIn(dataOf(await ticketOf(shown).catch(stopAtFailure)), shown) ?? shown
  const persons = mergePersons(now.responsiblePersons ?? [], shown.responsiblePersons ?? [], chosen)
  const result = await externalOperations.update_list_persons(persons, shown.id)
  const message = result ? result.message : undefined
  // The end of a session has its own words.
  if (result === undefined || message === noRecord.message) return undefined
  if (!result || result.error || !result.data?.isSuccess) {
    throw new ServiceFailure(message || 'Có lỗi xảy ra, vui lòng thử lại!')
  }
  return { data: { ...now, responsiblePersons: persons } }
}
