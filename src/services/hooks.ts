/** The hooks that any screen may use. What shows before the sign-in imports the files themselves. */

export { usePermissionCamera } from '@/core/device/media/usePermissionCamera'
export { usePermissionMedia } from '@/core/device/media/usePermissionMedia'
export { useHeaderScroll } from '@/core/device/screen/useHeaderScroll'
export { useKeyboard } from '@/core/device/screen/useKeyboard'
export { useCheckVersionApp } from '@/core/device/useCheckVersionApp'
export { useGetLocationPermission } from '@/core/device/useGetLocationPermission'
export { useDidMount } from '@/core/load/useDidMount'
export { useLoadDataByPage } from '@/core/load/useLoadDataByPage'
export { useColleague } from './hr/useColleague'
export { useGetAllDepartment } from './hr/useGetAllDepartment'
export { useRegisterNotification } from './ic/useRegisterNotification'
