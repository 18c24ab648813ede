import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { borderRadius } from '@/kit/tokens'

/** What the risk team wants of the reader. */
export const YellowBand = ({ children }: { children: ReactNode }) => <View style={styles.band}>{children}</View>

const styles = StyleSheet.create({
  band: { gap: 8, padding: 12, borderRadius: borderRadius.element, backgroundColor: '#FFF8E5' },
})
