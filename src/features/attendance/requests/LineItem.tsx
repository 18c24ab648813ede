/*
 * Draws a title with its value to the right and an optional remark beneath. Where readMore is set,
 * a long value is cut to two lines and a link opens the whole text in a NoteSheet. The cut is
 * estimated from the length of the text and the measured width, not from the lines really drawn.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { NoteSheet } from './sheets'

type LineItemProps = {
  title: string
  content?: string | null
  contentColor?: string
  /** A long text is cut to two lines, and read in a sheet. */
  readMore?: boolean
  handleClickText?: () => void
  /** A remark under the value. */
  extraInfo?: string | false
}

export function LineItem({ title, content, contentColor, readMore, handleClickText, extraInfo }: LineItemProps) {
  // Serves until the first layout has been measured. A measured width of 0 is ignored and the old
  // one kept.
  const [width, setWidth] = useState(200)
  const [isOpen, setIsOpen] = useState(false)
  // Reckons 12 units of width per character against two lines. At a width of 200, 33 characters
  // stay whole (396 against 400) and 34 are cut (408).
  const isCut = !!readMore && !!content && 12 * content.length > 2 * width
  const Box = handleClickText ? Pressable : View
  return (
    <View style={styles.row}>
      <Text color={colors.text.secondary} style={styles.title} text={title} />
      <View
        style={styles.value}
        onLayout={readMore ? ({ nativeEvent }) => setWidth(old => nativeEvent.layout.width || old) : undefined}
      >
        <Box {...(handleClickText && { onPress: handleClickText })}>
          <Text
            preset="App/Body/16 - Regular"
            color={contentColor}
            numberOfLines={isCut ? 2 : undefined}
            style={styles.right}
            text={content || '-'}
          />
        </Box>
        {isCut && (
          <Pressable onPress={() => setIsOpen(true)}>
            <Text color={colors.blue} style={styles.right} text="Xem thêm" />
          </Pressable>
        )}
        {!!extraInfo && <Text color="#987127" style={styles.right} text={extraInfo} />}
      </View>
      {isCut && <NoteSheet title={title} note={isOpen ? content : undefined} onClose={() => setIsOpen(false)} />}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 16, paddingVertical: 8 },
  title: { paddingTop: 2 },
  value: { flex: 1 },
  right: { textAlign: 'right' },
})
