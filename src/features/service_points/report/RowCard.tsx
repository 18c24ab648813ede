import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { borderRadius, colors, topShadow } from '@/kit/tokens'

/** `Row`s that belong together, with the corners of one card. */
export const RowCard = ({ children }: { children: ReactNode }) => <View style={styles.card}>{children}</View>

const styles = StyleSheet.create({
  card: {
    marginHorizontal: 16,
    marginBottom: 12,
    borderRadius: borderRadius.card,
    backgroundColor: colors.background.primary,
    overflow: 'hidden',
    ...topShadow.sm,
  },
})
