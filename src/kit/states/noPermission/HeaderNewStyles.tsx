import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { useAppState } from '@/store'
import { settingApp } from '../../settingApp'
import { type BackNavigation, HeaderBar, HeaderButton, useLast } from './HeaderBar'

type HeaderNewStylesProps = {
  navigation?: BackNavigation
  title?: ReactNode
  buttonRight?: ReactNode
  isModal?: boolean
}

/** A menu button, then the last title that was given, or the organisation's name. */
export function HeaderNewStyles({ navigation, title, buttonRight, isModal }: HeaderNewStylesProps) {
  const orgname = useAppState(state => state.app.authVelmora?.userInfo?.orgname)
  return (
    <HeaderBar
      height={44}
      left={<HeaderButton icon={<Bars />} onPress={navigation?.goBack} width={55} />}
      title={useLast(title) || orgname || ''}
      titleStyle={{ fontSize: settingApp.txt_16, fontWeight: '600', color: '#000000' }}
      right={buttonRight}
      side={55}
      isInSheet={isModal}
    />
  )
}

const Bars = () => (
  <View style={styles.bars}>
    <View style={styles.bar} />
    <View style={styles.bar} />
    <View style={[styles.bar, { width: 13.5 }]} />
  </View>
)

const styles = StyleSheet.create({
  bars: { width: 24, height: 18, justifyContent: 'space-between' },
  bar: { width: 24, height: 3, borderRadius: 1.5, backgroundColor: '#4D4D4D' },
})
