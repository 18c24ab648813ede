import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { FormSheet } from '@/record/page/FormSheet'

export type Shown = { visible: boolean; close: () => void }

/** `Block`s to read, over the page. They bring their own margins. */
export const BlocksSheet = ({ title, visible, close, children }: Shown & { title: string; children: ReactNode }) => (
  <FormSheet title={title} isOpen={visible} onClose={close}>
    <View style={styles.blocks}>{children}</View>
  </FormSheet>
)

const styles = StyleSheet.create({ blocks: { marginHorizontal: -16 } })
