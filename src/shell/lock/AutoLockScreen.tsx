import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { ToastShow } from '@/core/messages/toast'
import { Button } from '@/kit/buttons/Button'
import { RadioCard } from '@/kit/fields/RadioCard'
import { Screen } from '@/kit/page/Screen'
import { StateView } from '@/kit/states/StateView'
import { Text } from '@/kit/text/Text'
import { open } from '@/navigation/navigate'
import { useAppState } from '@/store'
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
      <Screen title="Tự động khóa ứng dụng" isWhite>
        <StateView icon="lock" title="Ứng dụng chỉ tự động khóa khi bạn đã đặt mã khóa.">
          <Button text="Đặt mã khóa" onPress={() => open('LockScreenStatus')} />
        </StateView>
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
      <RadioCard items={[...autoLockTimes, never]} chosen={chosen.id} onChoose={choose} />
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
  label: { margin: 16, marginBottom: 8 },
})
