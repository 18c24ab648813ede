import { useState } from 'react'
import { Keyboard, StyleSheet, View } from 'react-native'
import { useAction } from '@/core/load/useAction'
import { useLoad } from '@/core/load/useLoad'
import { Button } from '@/kit/buttons/Button'
import { CountDown } from '@/kit/labels/CountDown'
import { Screen } from '@/kit/page/Screen'
import { LoadView } from '@/kit/states/LoadView'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { replaceWith } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { VelmoraHr } from '@/services/hr'
import { type IdentityRecord, maxLengthOtp, otpSeconds } from '@/services/hr/signature'
import { boundActions, useAppState } from '@/store'
import { CodeInput } from './CodeInput'
import { StepHeading } from './StepHeading'

/** Another code may be asked for once no more than so many seconds are left. */
const resendFrom = 150

export default function VertificationCode({ route }: ScreenProps<'vertificationCode'>) {
  const { signature, isEdit } = route.params
  const identity = useAppState(state => state.signature.dataCreate) as IdentityRecord | null
  const [round, setRound] = useState(0)
  const sent = useLoad(() => VelmoraHr.sendSignatureCode(), [round])
  const [code, setCode] = useState('')
  const [secondsLeft, setSecondsLeft] = useState(otpSeconds)

  const confirm = useAction(
    async () => {
      if (isEdit) return VelmoraHr.replaceSignature(code, signature)
      if (identity) return VelmoraHr.createSignature(code, signature, identity)
      return { error: true, message: 'Vui lòng xác nhận thông tin giấy tờ trước.' } as const
    },
    {
      onSaved({ data }) {
        boundActions.signature.setSignatureInformation(data)
        boundActions.signature.setIsReloadInformation(true)
      },
      // It may be in force, and its code is spent.
      onLost: () => boundActions.signature.setIsReloadInformation(true),
      onDone() {
        Keyboard.dismiss()
        replaceWith('createSuccess')
      },
    },
  )
  const askAgain = () => {
    setCode('')
    setRound(round + 1)
  }

  const isComplete = !!sent.value && secondsLeft > 0 && code.length === maxLengthOtp
  return (
    <Screen
      isWhite
      scrolls
      footer={<Button text="Xác nhận" disabled={!isComplete} isLoading={confirm.isBusy} onPress={() => confirm()} />}
    >
      <LoadView load={sent}>
        {({ sentTo }) => (
          <>
            <StepHeading
              title="Nhập mã xác thực"
              text={`Mã gồm ${maxLengthOtp} chữ số đã được gửi qua SMS tới số ${sentTo ?? 'của bạn'}`}
            />
            <CodeInput value={code} onChange={setCode} />
            <View style={styles.clock}>
              {secondsLeft > 0 ? (
                <Text preset="App/Body/14 - Regular" color={colors.labels.secondary} text="Mã còn hiệu lực trong" />
              ) : (
                <Text role="alert" preset="App/Body/14 - Regular" color={colors.red70} text="Mã đã hết hạn" />
              )}
              {/* Anew for each code: one may come so quickly that nothing else is drawn between. */}
              <CountDown key={round} defaultTime={otpSeconds} onChangeTime={setSecondsLeft} />
            </View>
            <Button
              text={secondsLeft > resendFrom ? `Gửi lại mã sau ${secondsLeft - resendFrom} giây` : 'Gửi lại mã'}
              hierarchy="tertiary-color"
              disabled={secondsLeft > resendFrom || confirm.isBusy}
              onPress={askAgain}
              style={styles.again}
            />
          </>
        )}
      </LoadView>
    </Screen>
  )
}

const styles = StyleSheet.create({
  clock: { ...commonStyle.flexRowCenter, paddingTop: 20, paddingBottom: 8 },
  again: { alignSelf: 'center' },
})
