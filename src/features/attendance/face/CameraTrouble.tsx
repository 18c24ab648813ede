import { Platform, StyleSheet, View } from 'react-native'
import { openSettings } from '@/core/device/links'
import { Button } from '@/kit/buttons/Button'
import { Icon } from '@/kit/icons/Icon'
import { Spoken } from '@/kit/messages/Spoken'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import type { CameraFailure } from './camera/faceFrame'

const isBrowser = Platform.OS === 'web'

const texts: Record<CameraFailure, [what: string, advice: string]> = {
  refused: [
    'Bạn chưa cho phép truy cập máy ảnh',
    isBrowser
      ? 'Bấm vào biểu tượng bên trái thanh địa chỉ, cho phép dùng máy ảnh rồi thử lại.'
      : 'Mở cài đặt, cho phép Quorvane dùng máy ảnh rồi thử lại.',
  ],
  noCamera: ['Không mở được máy ảnh', 'Hãy kiểm tra máy ảnh và đóng các ứng dụng khác đang dùng nó.'],
  noDetector: ['Không chạy được bộ nhận diện khuôn mặt', 'Vui lòng kiểm tra mạng rồi thử lại.'],
}

/** Why there is no picture, and what to do about it. */
export function CameraTrouble({ failure, onRetry }: { failure: CameraFailure; onRetry: () => void }) {
  const [what, advice] = texts[failure]
  return (
    <View role="alert" style={styles.page}>
      <Spoken text={`${what}. ${advice}`} />
      <Icon name="face_id" size={56} color={colors.baseWhite} />
      <Text color={colors.baseWhite} style={styles.what} text={what} />
      <Text color={colors.baseWhite} style={styles.advice} text={advice} />
      {failure === 'refused' && !isBrowser && (
        <Button text="Mở cài đặt" hierarchy="secondary-gray" size="40" onPress={openSettings} />
      )}
      <Button text="Thử lại" size="40" onPress={onRetry} />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, ...commonStyle.center, gap: 12 },
  what: { fontSize: 18, lineHeight: 26, fontWeight: '600', textAlign: 'center' },
  advice: { textAlign: 'center', marginBottom: 8 },
})
