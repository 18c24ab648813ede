import { usePermission } from '../usePermission'
import { askPhotoLibrary } from './photoLibrary'

const refusal = 'Bạn chưa cho phép truy cập thư viện ảnh, vui lòng cho phép truy cập và khởi động lại ứng dụng'

export function usePermissionMedia(initial?: boolean, skips?: boolean) {
  const { ask: getPermissionMedia, ...state } = usePermission(askPhotoLibrary, refusal, initial, skips)
  return { ...state, getPermissionMedia }
}
