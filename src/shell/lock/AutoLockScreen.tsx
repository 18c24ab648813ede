import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { ToastShow } from '../../core/toast'
import { Button } from '../../kit/Button'
import { ChoiceMark } from '../../kit/ChoiceMark'
import { Pressable } from '../../kit/Pressable'
import { Screen } from '../../kit/Screen'
import { Text } from '../../kit/Text'
import { borderRadius, colors } from '../../kit/tokens'
import { open } from '../../navigation/navigate'
import { useAppState } from '../../store'
import { ModalSetupLockScreen } from './ModalSetupLockScreen'
import { autoLockTimes, saveLock } from './record'

const never = { id: 0, name: 'Không tự động khóa', time: 0 }

/** After which absence the application asks for the code again. */
export default function AutoLockScreen() {
  const record = useAppState(state => state.app.lockScreen)
  const [isTurningOff, setIsTurningOff] = useState(false)
  const close = () => setIsTurningOff(false)
  const fail = () => ToastShow('error', 'Có lỗi xảy ra. Vui lòng thử lại')

  if (!record) {
    return (
      <Screen title="Tự động khóa ứng dụng">
        <View style={styles.hint}>
          <Text>Ứng dụng chỉ tự động khóa khi bạn đã đặt mã khóa.</Text>
          <Button text="Đặt mã khóa" onPress={() => open('LockScreenStatus')} />
        </View>
      </Screen>
    )
  }
  const chosen = record.autoLockTime ?? never
  const choose = (time: typeof never) => {
    if (time.id === chosen.id) return
    if (time === never) setIsTurningOff(true)
    else saveLock({ ...record, autoLockTime: time }).catch(fail)
  }

  return (
    <Screen title="Tự động khóa ứng dụng">
      <Text style={styles.label}>Khóa khi không sử dụng trong</Text>
      <View style={styles.card} role="radiogroup">
        {[...autoLockTimes, never].map(time => (
          <Pressable
            key={time.id}
            role="radio"
            aria-checked={time.id === chosen.id}
            onPress={() => choose(time)}
            style={styles.row}
          >
            <ChoiceMark type="radio" isOn={time.id === chosen.id} />
            <Text preset="App/Body/16 - Regular">{time.name}</Text>
          </Pressable>
        ))}
      </View>
      <ModalSetupLockScreen
        modalVisible={isTurningOff}
        status="deleteAutoLock"
        passCode={record.passCode}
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
  hint: { padding: 16, gap: 16 },
  label: { margin: 16, marginBottom: 8 },
  card: {
    marginHorizontal: 16,
    paddingHorizontal: 16,
    borderRadius: borderRadius.card,
    backgroundColor: colors.baseWhite,
  },
  row: { minHeight: 56, flexDirection: 'row', alignItems: 'center', gap: 12 },
})
