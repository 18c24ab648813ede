/*
 * Lists the files of one cell in a sheet, for download. Closing takes two steps: isOpen turns
 * false first, and the owner hears through onClosed when the sheet has closed.
 */
import { useState } from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import { Sheet } from '@/kit/sheets/Sheet'
import { dimensions } from '@/kit/tokens'
import { AttachmentList } from '../controls/AttachmentList'
import type { CellFiles } from './useFilesSheet'

export default function FilesSheet({ files, onClosed }: { files: CellFiles; onClosed: () => void }) {
  const [isOpen, setIsOpen] = useState(true)
  const close = () => setIsOpen(false)
  return (
    <Sheet isOpen={isOpen} onClose={close} onClosed={onClosed} title={files.name}>
      <ScrollView style={styles.list} contentContainerStyle={styles.content}>
        <AttachmentList listFile={files.data} action="download" onAction={close} />
      </ScrollView>
    </Sheet>
  )
}

/**
 * Longer lists scroll: a width of 400 allows a height of 250.
 */
const styles = StyleSheet.create({
  list: { maxHeight: dimensions.width / 1.6 },
  content: { paddingHorizontal: 15, paddingBottom: 12 },
})
