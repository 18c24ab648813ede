import { useIsFocused } from '@react-navigation/native'
import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { afterSeen } from '@/core/device/screen/whenInSight'
import { RowPlaceholders } from '@/kit/lists/RowPlaceholders'
import { Spoken } from '@/kit/messages/Spoken'
import { Screen } from '@/kit/page/Screen'
import { StateView } from '@/kit/states/StateView'
import { finish } from '@/navigation/navigate'
import { useGetListReason } from '../face/useGetListReason'
import { CheckInForm } from './CheckInForm'
import { CheckInResult } from './CheckInNotice'
import { resultOf } from './checkInRules'
import { LiveClock } from './LiveClock'
import { MapBlock } from './MapBlock'
import { QuoteView } from './QuoteView'
import { useCheckIn } from './useCheckIn'

export default function CheckInScreen() {
  const state = useCheckIn()
  const reasons = useGetListReason()
  const { checkInData, send, failure, alertUserNotAccount } = state
  const isRecorded = send.step === 'recorded'
  const isCheckOutSuccess = isRecorded && !!send.isCheckout
  const result = checkInData && resultOf(checkInData, isCheckOutSuccess)

  // Whoever has opened the map meanwhile keeps it.
  const isFocused = useIsFocused()
  useEffect(() => {
    if (isRecorded && isFocused) return afterSeen(2000, finish)
  }, [isRecorded, isFocused])

  return (
    <Screen title="Chấm công" isWhite scrolls onRefresh={state.retry} renewsItself>
      <View style={styles.page}>
        <View style={styles.head}>
          <LiveClock checkInStatus={checkInData} isCheckOutSuccess={isCheckOutSuccess} />
          {result && <CheckInResult {...result} />}
          {result && isRecorded && <Spoken isOutcome text={`${result.title}, ${result.line}`} />}
        </View>
        {checkInData ? (
          <>
            <MapBlock record={checkInData} position={state.position} isLoading={state.isLoading} />
            <CheckInForm state={state} record={checkInData} {...reasons} />
          </>
        ) : failure ? (
          <StateView failure={failure} onRetry={state.retry} />
        ) : alertUserNotAccount ? (
          <StateView icon="clock" title={alertUserNotAccount} />
        ) : (
          <RowPlaceholders count={5} />
        )}
        <QuoteView />
      </View>
    </Screen>
  )
}

const styles = StyleSheet.create({
  page: { paddingHorizontal: 15, gap: 12 },
  head: { paddingTop: 2, paddingBottom: 4, gap: 4 },
})
