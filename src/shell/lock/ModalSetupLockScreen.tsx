import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { durationFormat } from '@/core/time/durationFormat'
import { Motion } from '@/kit/Motion'
import { Spoken } from '@/kit/messages/Spoken'
import { Screen } from '@/kit/page/Screen'
import { settingApp } from '@/kit/settingApp'
import { Overlay } from '@/kit/sheets/Overlay'
import { Text } from '@/kit/text/Text'
import { colors, dimensions } from '@/kit/tokens'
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

const rising = {
  '0%': { transform: [{ translateY: dimensions.windowHeight }] },
  '100%': { transform: [{ translateY: 0 }] },
}

/** The keypad that sets, changes and removes the code. Each opening begins anew. */
export const ModalSetupLockScreen = ({ modalVisible, ...props }: KeypadProps & { modalVisible: boolean }) =>
  modalVisible && (
    <Overlay label="Đặt mã khóa" onClose={props.close}>
      <Motion frames={rising} duration={250} style={{ flex: 1 }}>
        <Keypad {...props} />
      </Motion>
    </Overlay>
  )

function Keypad({ passCode = '', status, close, handleCloseModal }: KeypadProps) {
  const [progress, setProgress] = useState(() => begin(status))
  const [secondsLeft, lookForWait] = useWait(passCode)
  const wait = progress.step.asks === 'current' ? secondsLeft : 0
  const mismatch = progress.isMismatch && 'Mã khóa không khớp'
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
        <Spoken text={progress.step.prompt} />
        <Spoken text={mismatch} />
        {mismatch ? (
          <>
            <Text color={colors.labels.negative}>{mismatch}</Text>
            <Text>{later || 'Vui lòng thử lại'}</Text>
          </>
        ) : (
          <Text>{later || progress.step.prompt}</Text>
        )}
      </View>
      <CodePad
        onEntry={takeEntry}
        onType={() => setProgress(now => ({ ...now, isMismatch: false }))}
        disabled={!!later}
      />
    </Screen>
  )
}

const styles = StyleSheet.create({
  prompt: { height: settingApp.scale(100), alignItems: 'center', justifyContent: 'center' },
})
