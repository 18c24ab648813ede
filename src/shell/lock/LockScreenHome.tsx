import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { whenInSight } from '@/core/device/screen/whenInSight'
import { askBiometrics } from '@/core/device/security/biometrics'
import { durationFormat } from '@/core/time/durationFormat'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { Spoken } from '@/kit/messages/Spoken'
import { settingApp } from '@/kit/settingApp'
import { ConfirmSheet } from '@/kit/sheets/ConfirmSheet'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { unlock } from '@/navigation/locked'
import { forgetSignIn } from '@/navigation/signOut'
import type { LockScreen } from '@/store/records'
import { CodePad } from './CodePad'
import { tryCode } from './code'
import { useWait } from './useWait'

/** Keeps the application closed until the user has typed the code or was recognised by the device. */
export default function LockScreenHome({ record: { passCode, isBiometric } }: { record: LockScreen }) {
  const [problem, setProblem] = useState('')
  const [hasForgotten, setHasForgotten] = useState(false)
  const [wait, lookForWait] = useWait(passCode)

  const enter = async (code: string) => {
    try {
      if (await tryCode(passCode, code)) return unlock()
      setProblem('Mã khóa không khớp')
      await lookForWait()
    } catch {
      setProblem('Có lỗi xảy ra')
    }
  }
  const recognise = async () => {
    if (await askBiometrics('Mở khóa ứng dụng').catch(() => false)) unlock()
  }
  // The lock may come up while people look at another application. No phone shows them the question there.
  useEffect(() => (isBiometric ? whenInSight(recognise) : undefined), [])

  return (
    <View style={styles.page}>
      <View style={styles.heading} aria-live={wait ? 'off' : 'polite'}>
        <Spoken text={problem} />
        <Text style={styles.title} color={problem ? colors.labels.negative : settingApp.colorText}>
          {problem || 'Nhập mã khóa'}
        </Text>
        <Text style={styles.message}>
          {wait ? `Thử lại sau ${durationFormat(wait)}` : problem ? 'Vui lòng thử lại' : 'Ứng dụng đang khóa'}
        </Text>
      </View>
      <CodePad onEntry={enter} onType={() => setProblem('')} disabled={wait > 0}>
        <Pressable onPress={() => setHasForgotten(true)}>
          <Text color={colors.blue}>Quên mã khóa?</Text>
        </Pressable>
        <View style={styles.space} />
        {isBiometric && (
          <Pressable onPress={recognise} style={styles.biometric}>
            <Icon name="face_id" size={24} color={colors.blue} />
            <Text color={colors.blue}>Dùng khuôn mặt hoặc vân tay</Text>
          </Pressable>
        )}
      </CodePad>
      {/* Whoever has forgotten the code proves with their account who they are. */}
      <ConfirmSheet
        isOpen={hasForgotten}
        onClose={() => setHasForgotten(false)}
        title="Quên mã khóa?"
        text="Đăng nhập lại để tắt mã khóa."
        confirmText="Đăng nhập lại"
        onConfirm={() => forgetSignIn()}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { ...commonStyle.phoneFrame, paddingTop: settingApp.statusBarHeight, backgroundColor: settingApp.white },
  heading: { height: settingApp.scale(100), paddingHorizontal: 15, alignItems: 'center', justifyContent: 'center' },
  title: { fontSize: settingApp.txt_18 },
  message: { fontSize: settingApp.txt_14, color: settingApp.colorText },
  space: { flex: 1 },
  biometric: { flexDirection: 'row', alignItems: 'center', gap: 8 },
})
