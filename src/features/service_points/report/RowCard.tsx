import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { commonStyle } from '@/kit/tokens'

/** `Row`s that belong together, with the corners of one card. */
export const RowCard = ({ children }: { children: ReactNode }) => <View style={styles.card}>{children}</View>

const styles = StyleSheet.create({
  card: { ...commonStyle.card, overflow: 'hidden' },
})
