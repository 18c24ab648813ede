import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

/** The buttons of a sheet, side by side. Give each `style={{ flex: 1 }}` to share the width. */
export const SheetFooter = ({ children }: { children: ReactNode }) => <View style={styles.row}>{children}</View>

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: 16, paddingHorizontal: 16, paddingVertical: 10 },
})
