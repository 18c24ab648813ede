import { useState } from 'react'
import { Modal, StyleSheet, View } from 'react-native'
import { durationFormat } from '@/core/time/durationFormat'
import { Screen } from '@/kit/page/Screen'
import { settingApp } from '@/kit/settingApp'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { CodePad } from './CodePad'
import { tryCode } from './code'
import { removeLock, saveCode, saveLock } from './record'
import { begin, enter, type LockMode } from './steps'
import { useWait } from './useWait'

type KeypadProps = {
  /** The `passCode` of the lock record, when there is one. */
  passCode?: string
  status: LockMode
  /** Closes without a message. */
  close: () => void
  /** Reports how it went, and closes. */
  handleCloseModal: (type: 'success' | 'error', text: string) => void
}

/** The keypad that sets, changes and removes the code. Each opening, and each closing, begins anew. */
export const ModalSetupLockScreen = ({ modalVisible, ...props }: KeypadProps & { modalVisible: boolean }) => (
  <Modal
    aria-label="Đặt mã khóa"
    visible={modalVisible}
    animationType="slide"
    statusBarTranslucent
    navigationBarTranslucent
    onRequestClose={props.close}
  >
    <View style={commonStyle.phoneFrame}>
      <Keypad key={String(modalVisible)} {...props} />
    </View>
  </Modal>
)

function Keypad({ passCode = '', status, close, handleCloseModal }: KeypadProps) {
  const [progress, setProgress] = useState(() => begin(status))
  const [secondsLeft, lookForWait] = useWait(passCode)
  const wait = progress.step.asks === 'current' ? secondsLeft : 0
  const later = wait > 0 && `Thử lại sau ${durationFormat(wait)}`

  const takeEntry = async (typed: string) => {
    try {
      const next = await enter(progress, typed, code => tryCode(passCode, code))
      if (next.isMismatch) await lookForWait()
      if (!next.isDone) return setProgress(next)
      if (status === 'deleteAutoLock') {
        await saveLock({ passCode })
        close()
      } else if (status === 'deletePassword') {
        await removeLock()
        handleCloseModal('success', 'Tắt mã khóa thành công')
      } else {
        await saveCode(next.newCode)
        const isFirst = status === 'setupPassword'
        handleCloseModal('success', isFirst ? 'Đặt mã khóa thành công' : 'Thay đổi mã khóa thành công')
      }
    } catch {
      setProgress(begin(status))
      handleCloseModal('error', 'Có lỗi xảy ra. Vui lòng thử lại')
    }
  }

  return (
    <Screen title="Đặt mã khóa" backIcon="x_close" onBack={close} isWhite>
      <View style={styles.prompt} aria-live="polite">
        {progress.isMismatch ? (
          <>
            <Text color={colors.labels.negative}>Mã khóa không khớp</Text>
            <Text>{later || 'Vui lòng thử lại'}</Text>
          </>
        ) : (
          <Text>{later || progress.step.prompt}</Text>
        )}
      </View>
      <CodePad onEntry={takeEntry} onType={() => setProgress({ ...progress, isMismatch: false })} disabled={!!later} />
    </Screen>
  )
}

const styles = StyleSheet.create({
  prompt: { height: settingApp.scale(100), alignItems: 'center', justifyContent: 'center' },
})
