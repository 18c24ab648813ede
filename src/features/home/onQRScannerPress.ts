import { showAlert } from '../../core/alert'
import { askCamera } from '../../core/device/camera'
import { openSettings } from '../../core/device/links'
import { openPlace } from '../../navigation/openPlace'

/** Opens the scanner, which is of no use without the camera. */
export async function onQRScannerPress() {
  if (await askCamera().catch(() => false)) return openPlace({ route: 'QRScannerScreen' })
  showAlert('Bạn chưa cấp quyền truy cập máy ảnh.', [{ text: 'Đóng' }, { text: 'Mở cài đặt', onPress: openSettings }])
}
