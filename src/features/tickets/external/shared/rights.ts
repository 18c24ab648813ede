import { type ApiResult, dataIfAny } from '@/core/load/result'
import { externalOperations as operations } from '@/services/tasks/external/operations'
import type { DepartmentHandling, ExternalTicket } from '@/services/tasks/external/records'
import { store } from '@/store'

/** An administrator needs nobody's word. */
export const isAdmin = () => [store.getState().app.authVelmora?.userInfo?.role].flat().includes('admin')

const isValid = async (asked: Promise<ApiResult<{ data: { isValid: boolean } | null }>>) =>
  !!(await dataIfAny(asked))?.isValid

/** `handle_follower`: may see the followers, and stop following. `is_handle`: may add and remove others too. */
export async function check_admin({ id, handleableDepartments }: ExternalTicket) {
  const is_handle = isAdmin() || (!!handleableDepartments?.length && (await isValid(operations.get_handles_follow(''))))
  return { is_handle, handle_follower: is_handle || (await isValid(operations.checkHandleFollower(id ?? ''))) }
}

/** A ticket's departments in their order, by whether the user handles them. A check that fails says no. */
export async function check_my_handle(records?: DepartmentHandling[] | null) {
  const checked = await Promise.all(
    (records ?? []).map(async one => ({ ...one, is_handle: await isValid(operations.get_handles(one.departmentId)) })),
  )
  return { list_handle: checked.filter(one => one.is_handle), list_not_handle: checked.filter(one => !one.is_handle) }
}
