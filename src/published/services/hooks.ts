/** The hooks that any screen may use. What shows before the sign-in imports the files themselves. */

export { usePermissionCamera } from '@/core/device/media/usePermissionCamera'
export { usePermissionMedia } from '@/core/device/media/usePermissionMedia'
export { useKeyboard } from '@/core/device/screen/useKeyboard'
export { useCheckVersionApp } from '@/core/device/useCheckVersionApp'
export { useGetLocationPermission } from '@/core/device/useGetLocationPermission'
export { useDidMount } from '@/core/load/useDidMount'
export { useColleague } from '@/services/hr/useColleague'
export { useGetAllDepartment } from '@/services/hr/useGetAllDepartment'
export { useRegisterNotification } from '@/services/ic/useRegisterNotification'
export { useHeaderScroll } from '../core/device/screen/useHeaderScroll'
export { useLoadDataByPage } from '../core/load/useLoadDataByPage'
