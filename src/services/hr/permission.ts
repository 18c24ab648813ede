import { get, gives } from '../transport/operation.ts'

export const permissionOperations = {
  /** Whom the signed-in person supervises: a list that isn't empty makes a supervisor. */
  checkPermissionUser: get(
    'hr',
    '/permission/checkPermissionUser',
    () => ({}),
    gives<{ data: { departmentId?: number }[] }>,
  ),
  getPermissionHr: get('hr', '/permission/getPermissionHr', () => ({}), gives<{ data: (string | null)[] }>),
}
