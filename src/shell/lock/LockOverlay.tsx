import { type ReactNode, useEffect, useState } from 'react'
import { Modal, Platform, StatusBar, StyleSheet, View } from 'react-native'
import { FullWindowOverlay } from 'react-native-screens'
import { onAbsence } from '@/core/device/screen/absence'
import { useIsPushedAway } from '@/core/device/screen/appVisibility'
import { lazily } from '@/core/load/lazily'
import { useNoSecondTap } from '@/kit/buttons/useNoSecondTap'
import { hideKeyboard } from '@/kit/page/hideKeyboard'
import { settingApp } from '@/kit/settingApp'
import { LockContext, lock, useIsLocked } from '@/navigation/locked'
import { useAppState } from '@/store'
import type { LockScreen } from '@/store/records'

const LockScreenHome = lazily(() => import('./LockScreenHome'))

/** Whether an absence was long enough to lock. A clock that was turned back makes it no shorter. */
export const isOver = (seconds: number, leftAt: number, now: number) => now < leftAt || now - leftAt >= seconds * 1000

/** Locks when the user comes back too late; true as long as they are away. */
function useAutoLock(record: LockScreen | null, isLocked: boolean) {
  const [isAway, setIsAway] = useState(false)
  const passCode = record?.passCode
  const seconds = record?.autoLockTime?.time
  useEffect(() => {
    if (!passCode || seconds === undefined || isLocked) return
    const stop = onAbsence((isAway, leftAt) => {
      if (!isAway && isOver(seconds, leftAt, Date.now())) lock(passCode)
      setIsAway(isAway)
    })
    return () => {
      stop()
      setIsAway(false)
    }
  }, [passCode, seconds, isLocked])
  return isAway
}

/** Above everything, open sheets too. On iOS a second modal wouldn't open over the first. */
function Cover({ isPassing, children }: { isPassing: boolean; children: ReactNode }) {
  useEffect(() => {
    if (!isPassing) hideKeyboard()
  }, [isPassing])
  useNoSecondTap()
  const page = (
    <LockContext value={true}>
      <StatusBar barStyle="dark-content" />
      <View style={styles.page}>{children}</View>
    </LockContext>
  )
  if (Platform.OS === 'ios') return <FullWindowOverlay>{page}</FullWindowOverlay>
  return (
    <Modal aria-label="Khóa ứng dụng" statusBarTranslucent navigationBarTranslucent onRequestClose={() => {}}>
      {page}
    </Modal>
  )
}

/** Covers the application while it is locked or out of sight, so that nobody reads it in passing. */
export default function LockOverlay() {
  const record = useAppState(state => state.app.lockScreen)
  const isLocked = useIsLocked()
  const isAway = useAutoLock(record, isLocked)
  const isPushedAway = useIsPushedAway(!!record?.autoLockTime && !isLocked)
  if (!record || !(isLocked || isAway || isPushedAway)) return null
  return <Cover isPassing={!isLocked && !isAway}>{isLocked && <LockScreenHome record={record} />}</Cover>
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: settingApp.white } })
