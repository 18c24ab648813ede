import { useIsFocused } from '@react-navigation/native'
import type { ReactNode } from 'react'
import { StatusBar, StyleSheet, View } from 'react-native'
import { TopBar } from '../kit/TopBar'
import { colors } from '../kit/tokens'
import { useInsets } from '../kit/useInsets'

/** A tab with a white header. There is nowhere to go back to. */
export function TabPage({ title, children }: { title: string; children: ReactNode }) {
  const insets = useInsets()
  // The tabs stand side by side, each with a status bar of its own: the one in front counts.
  const isInFront = useIsFocused()
  return (
    <View style={styles.page}>
      {isInFront && <StatusBar barStyle="dark-content" />}
      <View style={[styles.header, { paddingTop: insets.top }]}>
        <TopBar title={title} />
      </View>
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.background.secondary },
  header: {
    backgroundColor: colors.background.primary,
    borderBottomWidth: 1,
    borderBottomColor: colors.separator.opaque,
  },
})
