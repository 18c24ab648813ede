/*
 * Shows a label and the name of the chosen item as one pressable line, which opens a sheet with
 * the items. The choice itself belongs to the caller: the only state here is whether the sheet is
 * open, and the title, the items, the chosen one and onChoose go to the sheet as they came.
 */
import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import type { Choice } from '@/kit/fields/ChoiceRow'
import { Icon } from '@/kit/icons/Icon'
import { ChoiceSheet } from '@/kit/sheets/ChoiceSheet'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'

type FilterLineProps = {
  label: string
  /** Of its sheet. */
  title: string
  items: Choice[]
  chosen: Choice
  onChoose: (item: Choice) => void
  /**
   * Blocks the press and takes the chevron away; the chosen name stays in view.
   */
  disabled?: boolean
}

/** "Môn học: Tất cả", above a list. */
export function FilterLine({ label, disabled, ...choice }: FilterLineProps) {
  const [isOpen, setIsOpen] = useState(false)
  return (
    <>
      <Pressable disabled={disabled} onPress={() => setIsOpen(true)} style={styles.line}>
        <Text color={colors.labels.tertiary} text={label} />
        <Text numberOfLines={1} style={styles.value} text={choice.chosen.name} />
        {!disabled && <Icon name="chevron_down" color={colors.labels.tertiary} />}
      </Pressable>
      <ChoiceSheet {...choice} isOpen={isOpen} onClose={() => setIsOpen(false)} />
    </>
  )
}

const styles = StyleSheet.create({
  line: { ...commonStyle.rowCenter, gap: 6, minHeight: 44, paddingHorizontal: 16 },
  value: { flexShrink: 1, fontWeight: '500' },
})
