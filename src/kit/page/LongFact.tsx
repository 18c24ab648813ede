import { useState } from 'react'
import { Pressable } from '../buttons/Pressable'
import { NoteSheet } from '../sheets/ReadingSheet'
import { useFontScale } from '../text/fontScale'
import { Text } from '../text/Text'
import { colors, commonStyle } from '../tokens'
import { Fact, type FactProps } from './Fact'

const twoAndAHalfLines = 2.5 * commonStyle.body_16_Regular.lineHeight

/** What people write at length: two lines beside or under its label, and the whole in a sheet. */
export function LongFact({ text, ...fact }: Pick<FactProps, 'label' | 'icon'> & { text?: string | null }) {
  /** It may be changed to a short one while the page is open. */
  const [longText, setLongText] = useState<string>()
  const [isOpen, setIsOpen] = useState(false)
  const longest = twoAndAHalfLines * useFontScale()
  const isLong = longText === text
  if (!text?.trim()) return <Fact isBeside {...fact} />
  return (
    <Fact isBeside {...fact}>
      <Text
        preset="App/Body/16 - Regular"
        numberOfLines={isLong ? 2 : 3}
        onLayout={({ nativeEvent }) => {
          if (nativeEvent.layout.height > longest) setLongText(text)
        }}
        text={text}
      />
      {isLong && (
        <Pressable onPress={() => setIsOpen(true)} style={{ alignSelf: 'flex-start' }}>
          <Text color={colors.text.accent} text="Xem thêm" />
        </Pressable>
      )}
      <NoteSheet title={fact.label} note={isOpen ? text : undefined} onClose={() => setIsOpen(false)} />
    </Fact>
  )
}
