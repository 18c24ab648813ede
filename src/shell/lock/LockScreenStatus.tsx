import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { ToastShow } from '@/core/messages/toast'
import { Pressable } from '@/kit/buttons/Pressable'
import { Toggles } from '@/kit/fields/Toggles'
import { Icon } from '@/kit/icons/Icon'
import { Screen } from '@/kit/page/Screen'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors } from '@/kit/tokens'
import { useAppState } from '@/store'
import { ModalSetupLockScreen } from './ModalSetupLockScreen'
import type { LockMode } from './steps'

/** Turns the code of the app lock on and off, and changes it. */
export default function LockScreenStatus() {
  const passCode = useAppState(state => state.app.lockScreen?.passCode)
  const [mode, setMode] = useState<LockMode>()
  const close = () => setMode(undefined)

  return (
    <Screen title="Đặt mã khóa">
      <View style={styles.card}>
        <View style={styles.row}>
          <Text preset="App/Body/16 - Regular">Đặt mã khóa</Text>
          <Toggles
            aria-label="Đặt mã khóa"
            active={!!passCode}
            onChange={isOn => setMode(isOn ? 'setupPassword' : 'deletePassword')}
          />
        </View>
        {passCode && (
          <Pressable style={[styles.row, styles.next]} onPress={() => setMode('changePassword')}>
            <Text preset="App/Body/16 - Regular">Thay đổi mã khóa</Text>
            <Icon name="chevron_right" size={20} color={colors.labels.tertiary} />
          </Pressable>
        )}
      </View>
      <Text
        preset="App/Body/14 - Regular"
        color={colors.text.secondary}
        style={styles.hint}
        text="Mã gồm 4 số, để người khác cầm điện thoại của bạn không mở được ứng dụng."
      />
      <ModalSetupLockScreen
        modalVisible={!!mode}
        status={mode ?? 'setupPassword'}
        passCode={passCode}
        close={close}
        handleCloseModal={(type, text) => {
          ToastShow(type, text)
          close()
        }}
      />
    </Screen>
  )
}

const styles = StyleSheet.create({
  card: { margin: 16, paddingHorizontal: 16, borderRadius: borderRadius.card, backgroundColor: colors.baseWhite },
  hint: { marginHorizontal: 32 },
  row: { minHeight: 56, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  next: { borderTopWidth: 1, borderColor: colors.separator.opaque },
})
