/*
 * Lays out items as round buttons in a row that scrolls sideways and acts as a radio group. It
 * knows nothing of the items: the caller's functions give key, name, colours and content, and the
 * caller keeps the choice.
 */
import type { ReactNode } from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { commonStyle } from '@/kit/tokens'

type PickerRowProps<Item> = {
  items: readonly Item[]
  /**
   * Has to be unique in the list; the index helps where items can repeat.
   */
  keyOf: (item: Item, index: number) => string | number
  /**
   * Spoken by screen readers, as the disc may show no text.
   */
  nameOf: (item: Item) => string
  isSelected: (item: Item) => boolean
  onSelect: (item: Item) => void
  colorsOf: (item: Item) => { backgroundColor?: string; borderColor?: string; borderWidth?: number }
  children: (item: Item) => ReactNode
}

/** Discs to choose one from, side by side. */
export const PickerRow = <Item,>(props: PickerRowProps<Item>) => (
  <ScrollView horizontal role="radiogroup" keyboardShouldPersistTaps="handled" style={styles.row}>
    {props.items.map((item, index) => (
      <Pressable
        key={props.keyOf(item, index)}
        role="radio"
        aria-label={props.nameOf(item)}
        aria-checked={props.isSelected(item)}
        onPress={() => props.onSelect(item)}
        style={[styles.item, props.colorsOf(item)]}
      >
        {props.children(item)}
      </Pressable>
    ))}
  </ScrollView>
)

/**
 * A disc takes 50 plus 10 above and below, 70 in all, within the 75 allowed. Radius 25 is half its
 * size, hence round.
 */
const styles = StyleSheet.create({
  row: { flexGrow: 0, maxHeight: 75 },
  item: { ...commonStyle.center, width: 50, height: 50, margin: 10, borderRadius: 25 },
})
