import { checkRoleWithUserPermission, LIBRARY_ROLES } from '@/services/permissions'
import { useAppState } from '@/store'

/** Whether the signed-in person may change what the library holds. */
export const useLibraryAdmin = () =>
  checkRoleWithUserPermission(
    useAppState(state => state.app.authVelmora?.userInfo?.role),
    LIBRARY_ROLES,
  )
