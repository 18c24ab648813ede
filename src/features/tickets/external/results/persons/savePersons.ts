import { noRecord, ServiceFailure } from '@/core/load/result'
import { externalOperations } from '@/services/tasks/external/operations'
import type { DepartmentHandling } from '@/services/tasks/external/records'

/** Stores a record's responsible persons. An answer without `isSuccess` is a failure too. */
export async function savePersons({ id, responsiblePersons }: DepartmentHandling) {
  const result = await externalOperations.update_list_persons(responsiblePersons ?? [], id)
  const message = result ? result.message : undefined
  // The end of a session has its own words.
  if (result === undefined || message === noRecord.message) return result
  if (result && !result.error && result.data?.isSuccess) return result
  throw new ServiceFailure(message || 'Có lỗi xảy ra, vui lòng thử lại!')
}
