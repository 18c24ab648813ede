import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import type { Choice } from '@/kit/fields/ChoiceRow'
import { Icon } from '@/kit/icons/Icon'
import { ChoiceSheet } from '@/kit/sheets/ChoiceSheet'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'

type ChoiceBarProps<Item> = { title: string; items: Item[]; chosen?: Item; onChoose: (item: Item) => void }

/** What a report is about. Only a project can be missing. */
export function ChoiceBar<Item extends Choice>(props: ChoiceBarProps<Item>) {
  const [isOpen, setIsOpen] = useState(false)
  return (
    <>
      <Pressable onPress={() => setIsOpen(true)} style={styles.bar}>
        <Text
          preset="App/Body/16 - Semi Bold"
          numberOfLines={1}
          style={styles.name}
          text={props.chosen?.name ?? 'Chưa có dự án'}
        />
        <Icon name="chevron_down" size={20} color={colors.text.tertiary} />
      </Pressable>
      <ChoiceSheet {...props} isOpen={isOpen} onClose={() => setIsOpen(false)} />
    </>
  )
}

const styles = StyleSheet.create({
  bar: {
    ...commonStyle.rowCenter,
    gap: 8,
    minHeight: 48,
    paddingHorizontal: 16,
    backgroundColor: colors.background.primary,
  },
  name: { flexShrink: 1 },
})
