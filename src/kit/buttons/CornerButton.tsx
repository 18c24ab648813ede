import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import { Footer } from '../page/Footer'
import { useInsets } from '../useInsets'
import { Pressable } from './Pressable'

type CornerButtonProps = { label: string; onPress: () => void; children: ReactNode }

/** Floats over the lower right corner of a list, which leaves `cornerSpace` under its last row. */
export function CornerButton({ label, ...button }: CornerButtonProps) {
  const insets = useInsets()
  return (
    <Footer style={[styles.corner, { paddingBottom: Math.max(16, insets.bottom) }]}>
      <Pressable {...button} aria-label={label} />
    </Footer>
  )
}
export const cornerSpace = 64

const styles = StyleSheet.create({
  corner: { position: 'absolute', right: 16, bottom: 0, pointerEvents: 'box-none' },
})
