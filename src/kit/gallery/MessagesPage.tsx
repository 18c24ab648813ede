import { showAlert } from '@/core/messages/alert'
import { ToastHide, ToastShow, ToastShowLibrary } from '@/core/messages/toast'
import { Button } from '../buttons/Button'
import { Screen } from '../page/Screen'
import { Section } from './parts'

const toasts: Record<string, () => void> = {
  'Đã lưu': () => ToastShow({ type: 'success', message: 'Đã lưu phiếu nghỉ phép' }),
  'Chưa lưu được': () => ToastShow({ type: 'error', message: 'Chưa lưu được. Vui lòng thử lại.' }),
  'Cảnh báo': () => ToastShow({ type: 'warning', message: 'Ca này trùng giờ với ca tối' }),
  'Thông tin dài': () =>
    ToastShow(
      'error',
      'Có lỗi xảy ra khi gửi phiếu nghỉ phép của bạn tới trưởng bộ phận, vui lòng kiểm tra mạng.',
      true,
      8000,
    ),
  'Hoàn tác': () =>
    ToastShowLibrary({
      type: 'info',
      message: 'Đã xóa bình luận',
      isCountDown: true,
      visibilityTime: 5000,
      buttonRightTitle: 'Hoàn tác',
      onPressButtonRight: () => ToastShow({ type: 'success', message: 'Đã khôi phục', icon: 'check' }),
    }),
  'Ẩn đi': ToastHide,
}

export const ToastShowTS = () => (
  <Section title="ToastShow">
    {Object.entries(toasts).map(([name, show]) => (
      <Button key={name} text={name} size="40" hierarchy="secondary-gray" onPress={show} />
    ))}
  </Section>
)

const alerts: Record<string, () => void> = {
  'Một nút': () => showAlert('Phiên đăng nhập hết hạn. Vui lòng đăng nhập lại!'),
  'Hai nút': () =>
    showAlert(
      'Bạn có chắc muốn xoá phiếu này?',
      [{ text: 'Hủy' }, { text: 'Xoá', isDestructive: true, onPress: () => ToastShow('success', 'Đã xoá') }],
      'Xoá phiếu',
    ),
  'Ba nút': () =>
    showAlert('Chọn ảnh từ đâu?', [{ text: 'Thư viện' }, { text: 'Tệp' }, { text: 'Máy ảnh' }], 'Thêm ảnh', {
      isDismissible: true,
    }),
}

export default function MessagesPage() {
  return (
    <Screen title="Thông báo ngắn" scrolls>
      <ToastShowTS />
      <Section title="showAlert">
        {Object.entries(alerts).map(([name, show]) => (
          <Button key={name} text={name} size="40" hierarchy="secondary-gray" onPress={show} />
        ))}
      </Section>
    </Screen>
  )
}
