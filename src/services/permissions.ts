/** Who looks after the forum's groups. */
export const FORUM_ROLES = ['admin', 'ic_api.admin', 'ic_api.forum.admin']
/** Who looks after the company's documents. */
export const LIBRARY_ROLES = ['admin', 'ic_api.admin', 'ic_api.document.admin']
/** Who sets up an electronic signature. */
export const E_SIGN_ROLES = ['admin', 'hr_api.admin', 'hr_api.signature.admin']

type Names = readonly string[] | null | undefined

const hasOne = (held: Names, wanted: readonly string[]) => wanted.some(name => held?.includes(name))

export const checkRoleWithUserPermission = (userPermission: Names, roles: readonly string[]) =>
  hasOne(userPermission, roles)
/** The same test for the commands of service-point grading. */
export const isCheckPermissionCDDV = (permissionCDDV: Names, commands: readonly string[]) =>
  hasOne(permissionCDDV, commands)

/** Entries of a configured menu; one that names no permissions is for everybody. */
export const filterMenuByUserPermission = <Entry extends { key: string; permissions?: string[] | null }>(
  entries: Entry[],
  userPermission: Names,
) => entries.filter(({ permissions }) => !permissions?.length || hasOne(userPermission, permissions))
