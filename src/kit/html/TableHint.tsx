import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { lazily } from '@/core/load/lazily'
import { Pressable } from '../buttons/Pressable'
import { Text } from '../text/Text'
import { colors } from '../tokens'

const ContentViewer = lazily(() => import('./ContentViewer'))

type TableHintProps = {
  html: string | null | undefined
  /** The words before the link, where the text is no letter. */
  hint?: string
}

/** Stands over a `SafeHtml` and offers the same text as a whole page. Nothing shows unless it has a table. */
export function TableHint({ html, hint = '* Nếu bảng dữ liệu trong nội dung thư bị che, nhấn vào ' }: TableHintProps) {
  const [isOpen, setIsOpen] = useState(false)
  if (!html?.includes('</table>')) return null
  return (
    <>
      <Pressable onPress={() => setIsOpen(true)} style={styles.hint}>
        <Text preset="App/Caption/12 - Regular" color={colors.labels.secondary} numberOfLines={5}>
          {hint}
          <Text preset="App/Caption/12 - Semi Bold" color={colors.labels.accent} text="đây" />
          {' để xem đầy đủ'}
        </Text>
      </Pressable>
      {isOpen && <ContentViewer html={html} onClose={() => setIsOpen(false)} />}
    </>
  )
}

const styles = StyleSheet.create({
  hint: { minHeight: 44, justifyContent: 'center', padding: 8, borderRadius: 8, backgroundColor: colors.blue10 },
})
