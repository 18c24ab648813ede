import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { TopBar } from '@/kit/page/TopBar'
import { colors } from '@/kit/tokens'
import { useInsets } from '@/kit/useInsets'
import { TabFrame } from './TabFrame'

/** A tab with a white header. There is nowhere to go back to. */
export function TabPage({ title, children }: { title: string; children: ReactNode }) {
  const insets = useInsets()
  return (
    <TabFrame style={styles.page}>
      <View style={[styles.header, { paddingTop: insets.top }]}>
        <TopBar title={title} />
      </View>
      {children}
    </TabFrame>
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
