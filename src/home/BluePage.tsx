import { useIsFocused } from '@react-navigation/native'
import type { ReactNode } from 'react'
import { StatusBar, StyleSheet, View } from 'react-native'
import { settingApp } from '../kit/settingApp'

/** The blue behind the white cards of the home screen and of the menu. */
export function BluePage({ children }: { children: ReactNode }) {
  // The tabs stand side by side, each with a status bar of its own: the one in front counts.
  const isInFront = useIsFocused()
  return (
    <View style={styles.page}>
      {isInFront && <StatusBar barStyle="light-content" />}
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  page: {
    flex: 1,
    backgroundColor: settingApp.color,
    backgroundImage: `linear-gradient(${settingApp.color}, ${settingApp.backgroundHeader})`,
  },
})
