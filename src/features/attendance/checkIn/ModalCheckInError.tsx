import { StyleSheet } from 'react-native'
import { Button } from '@/kit/buttons/Button'
import { Icon, type IconName } from '@/kit/icons/Icon'
import { Dialog } from '@/kit/sheets/Dialog'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import { boundActions, useAppState } from '@/store'
import type { CheckInError } from '@/store/records'

const kinds: Record<NonNullable<CheckInError['type']>, { icon: IconName; title: string; text: string }> = {
  checkInFail: {
    icon: 'face_frown',
    title: 'Chưa nhận ra khuôn mặt của bạn',
    text: 'Lần chấm công này chưa được ghi nhận. Hãy đứng ở nơi đủ sáng, bỏ khẩu trang rồi thử lại.',
  },
  notYetSetting: {
    icon: 'face_id',
    title: 'Bạn chưa thiết lập khuôn mặt',
    text: 'Công ty chấm công bằng khuôn mặt. Bạn chỉ cần thiết lập một lần.',
  },
  is403: {
    icon: 'lock',
    title: 'Không dùng được nhận diện khuôn mặt',
    text: 'Dịch vụ nhận diện từ chối truy cập, lần chấm công này chưa được ghi nhận. Vui lòng liên hệ quản lý của bạn.',
  },
  cheating: {
    icon: 'shield_off',
    title: 'Ảnh khuôn mặt không hợp lệ',
    text: 'Lần chấm công này chưa được ghi nhận. Hãy tự nhìn vào máy ảnh, không dùng ảnh chụp hay video.',
  },
}

const close = () => boundActions.setCheckInError(null)
const enrol = () => {
  close()
  open('FaceIdInfo')
}

/** Why a face check didn't lead to a check-in. Opened with `setCheckInError`. */
export default function ModalCheckInError() {
  const error = useAppState(state => state.app.checkInError)
  const { icon, title, text } = kinds[error?.type ?? 'checkInFail']
  const mayEnrol = error?.type === 'notYetSetting'
  return (
    <Dialog isOpen={!!error?.isVisible} onClose={close} label={title} style={styles.card}>
      <Icon name={icon} size={48} color={mayEnrol ? colors.blue : colors.red70} />
      <Text role="heading" preset="App/Heading/H2" style={styles.text} text={title} />
      <Text color={colors.text.secondary} style={styles.text} text={text} />
      {mayEnrol && <Button text="Thiết lập ngay" onPress={enrol} style={styles.button} />}
      <Button
        text={mayEnrol ? 'Để sau' : 'Đã hiểu'}
        hierarchy={mayEnrol ? 'secondary-gray' : 'primary'}
        onPress={close}
        style={styles.button}
      />
    </Dialog>
  )
}

const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: 12, padding: 24 },
  text: { textAlign: 'center' },
  button: { alignSelf: 'stretch' },
})
