import { useEffect, useState } from 'react'
import { Image, ScrollView, StyleSheet, View } from 'react-native'
import { forgetFile } from '@/core/device/media/files'
import { Button } from '@/kit/buttons/Button'
import { Icon } from '@/kit/icons/Icon'
import { settingApp } from '@/kit/settingApp'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { goBack } from '@/navigation/navigate'
import { Confetti } from './Confetti'
import { DarkPage, veil } from './DarkPage'
import { FaceDetectorCheckIn } from './FaceDetectorCheckIn'
import { ETypeCheckFaceMovement } from './kinds'

const tips = [
  ['flower', 'Đảm bảo bản thân ở giao diện thường ngày xinh đẹp'],
  ['sun', 'Không chụp quá mờ, lóe sáng'],
  ['face_mask', 'Không dùng khuôn mặt của người khác'],
] as const

/** Enrols the face with which somebody checks in. */
export default function FaceIdSetting() {
  const [isCameraOpen, setIsCameraOpen] = useState(false)
  // The device's own copy: the uploaded one, once shown, would stay in the picture cache for whoever comes next.
  const [photo, setPhoto] = useState<string>()
  useEffect(() => (photo ? () => forgetFile(photo) : undefined), [photo])
  return (
    <View role="main" style={styles.page}>
      <DarkPage onClose={goBack}>
        <ScrollView contentContainerStyle={styles.body}>{photo ? <Success photo={photo} /> : <Start />}</ScrollView>
        <Button
          text={photo ? 'Hoàn tất' : 'Bắt đầu'}
          onPress={() => (photo ? goBack() : setIsCameraOpen(true))}
          style={styles.button}
        />
      </DarkPage>
      {isCameraOpen && (
        <FaceDetectorCheckIn
          type={ETypeCheckFaceMovement.setup}
          onPhoto={setPhoto}
          onClose={() => setIsCameraOpen(false)}
        />
      )}
    </View>
  )
}

const Start = () => (
  <>
    <View style={styles.emblem}>
      <Icon name="face_id" size={72} color={settingApp.blue400} />
    </View>
    <Text role="heading" color={colors.baseWhite} style={styles.title} text="Thiết lập khuôn mặt để chấm công" />
    {tips.map(([icon, tip]) => (
      <View key={icon} style={styles.tip}>
        <Icon name={icon} size={24} color={settingApp.blue400} />
        <Text color={colors.baseWhite} style={styles.tipText} text={tip} />
      </View>
    ))}
  </>
)

const Success = ({ photo }: { photo: string }) => (
  <>
    <View style={styles.portrait}>
      <Confetti />
      <View style={styles.ring}>
        <Image source={{ uri: photo }} accessible accessibilityLabel="Khuôn mặt đã thiết lập" style={styles.photo} />
      </View>
    </View>
    <Text role="heading" color={settingApp.blue400} style={styles.title} text="Thiết lập thành công" />
    <Text color={colors.baseWhite} style={styles.line} text="Từ giờ bạn có thể chấm công bằng khuôn mặt của mình." />
  </>
)

const styles = StyleSheet.create({
  page: { flex: 1 },
  body: { flexGrow: 1, justifyContent: 'center', gap: 12, paddingHorizontal: 24, paddingBottom: 24 },
  emblem: {
    ...commonStyle.center,
    alignSelf: 'center',
    width: 128,
    height: 128,
    borderRadius: 64,
    backgroundColor: veil,
  },
  title: { fontSize: 24, lineHeight: 32, fontWeight: '600', textAlign: 'center', marginVertical: 12 },
  tip: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 16, borderRadius: 12, backgroundColor: veil },
  tipText: { flex: 1, fontSize: 14, lineHeight: 20 },
  portrait: { alignSelf: 'center' },
  ring: {
    ...commonStyle.center,
    width: 174,
    height: 174,
    borderRadius: 87,
    borderWidth: 3,
    borderColor: settingApp.blue400,
  },
  photo: { width: 162, height: 162, borderRadius: 81, backgroundColor: veil },
  line: { fontSize: 14, lineHeight: 20, textAlign: 'center', marginTop: -12 },
  button: { marginHorizontal: 24, marginBottom: 24 },
})
