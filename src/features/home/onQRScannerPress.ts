import { openSettings } from '@/core/device/links'
import { askCamera } from '@/core/device/media/camera'
import { showAlert } from '@/core/messages/alert'
import { openPlace } from '@/navigation/openPlace'

/** Opens the scanner, which is of no use without the camera. */
export async function onQRScannerPress() {
  if (await askCamera().catch(() => false)) return openPlace({ route: 'QRScannerScreen' })
  showAlert('Bạn chưa cấp quyền truy cập máy ảnh.', [{ text: 'Đóng' }, { text: 'Mở cài đặt', onPress: openSettings }])
}
