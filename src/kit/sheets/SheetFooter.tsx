import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { IsInFooter } from '../buttons/lastPress'
import { shareWidth } from '../buttons/shareWidth'

/** The buttons of a sheet, side by side. They share the width. */
export const SheetFooter = ({ children }: { children: ReactNode }) => (
  <View style={styles.row}>
    <IsInFooter value>{shareWidth(children)}</IsInFooter>
  </View>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: 16, paddingHorizontal: 16, paddingVertical: 10 },
})
