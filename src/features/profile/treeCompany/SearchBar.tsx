/*
 * Draws the search field, a pill that names the tab being searched, a sheet for changing that tab
 * and a button that goes back. `useTypedText` holds the typed text and passes it to `onKeyword`,
 * at once when it is flushed by submitting or clearing. The tab belongs to the caller: the sheet
 * reports a choice through `onTab`, and the new one comes back as `tabActive`.
 */
import { memo, useState } from 'react'
import { Keyboard, StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { SearchInput } from '@/kit/fields/SearchInput'
import { useTypedText } from '@/kit/fields/useTypedText'
import { Icon } from '@/kit/icons/Icon'
import { Row } from '@/kit/lists/Row'
import { BarText } from '@/kit/page/BarText'
import { Sheet } from '@/kit/sheets/Sheet'
import type { StructureTab } from '@/kit/structure/chooser'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors, commonStyle } from '@/kit/tokens'
import { goBack } from '@/navigation/navigate'

type SearchBarProps = {
  /**
   * With none, a magnifying glass stands in place of the pill; with one, the pill is shown but
   * can't be pressed; with more, it opens the sheet.
   */
  tabs: { id: StructureTab; name: string }[]
  tabActive: StructureTab
  onTab: (tab: StructureTab) => void
  onKeyword: (keyword: string) => void
}

/**
 * A longer pause means fewer searches while someone types, but later results.
 */
const pause = 500

/** It keeps the typed text to itself, so that a letter draws nothing but the field, and the results don't draw it. */
export const SearchBar = memo(({ tabs, tabActive, onTab, onKeyword }: SearchBarProps) => {
  // Text of spaces only becomes "", for which the search page shows its hint again. Other text
  // goes up untrimmed, so "An " keeps its space. NFC joins a letter and its separate accent marks
  // into one character, so that the same Vietnamese word is sent alike however the keyboard wrote
  // it.
  const { text, type, flush } = useTypedText(
    undefined,
    typed => onKeyword(typed.trim() && typed.normalize('NFC')),
    pause,
  )
  const [isSheetOpen, setIsSheetOpen] = useState(false)
  const name = tabs.find(({ id }) => id === tabActive)?.name
  // `type` alone would leave the old results standing until the pause is over; `flush` sends the
  // empty text right away.
  const clear = () => {
    type('')
    flush()
  }
  // The field takes the focus from the start, so the keyboard may be up and is put away before the
  // sheet needs the room.
  const openSheet = () => {
    Keyboard.dismiss()
    setIsSheetOpen(true)
  }
  return (
    <View style={styles.bar}>
      <View style={styles.field}>
        {tabs.length ? (
          <Pressable
            aria-label={`Tìm trong: ${name ?? ''}`}
            disabled={tabs.length === 1}
            onPress={openSheet}
            style={styles.pill}
          >
            <Text preset="App/Caption/12 - Semi Bold" text={name} />
            {tabs.length > 1 && <Icon name="chevron_down" size={16} color={colors.labels.tertiary} />}
          </Pressable>
        ) : (
          <Icon name="search" size={20} color={colors.labels.tertiary} containerStyle={styles.glass} />
        )}
        <SearchInput value={text} onChangeText={type} onSubmitEditing={flush} autoFocus />
        {!!text && (
          <Icon name="x_circle_fill" size={20} color={colors.labels.tertiary} aria-label="Xoá" onPress={clear} />
        )}
      </View>
      <BarText text="Hủy" onPress={goBack} />
      <Sheet isOpen={isSheetOpen} onClose={() => setIsSheetOpen(false)} title="Tìm trong" pull="nowhere">
        {tabs.map(tab => (
          <Row
            key={tab.id}
            role="radio"
            aria-checked={tab.id === tabActive}
            title={<Text preset="App/Body/16 - Regular" text={tab.name} />}
            onPress={() => {
              onTab(tab.id)
              setIsSheetOpen(false)
            }}
          >
            {tab.id === tabActive && <Icon name="check" size={22} color={colors.blue} />}
          </Row>
        ))}
      </Sheet>
    </View>
  )
})

const styles = StyleSheet.create({
  bar: { ...commonStyle.rowCenter, paddingTop: 16, paddingBottom: 8, paddingLeft: 16 },
  field: {
    ...commonStyle.rowCenter,
    flex: 1,
    gap: 8,
    paddingLeft: 6,
    paddingRight: 12,
    borderRadius: borderRadius.input,
    backgroundColor: colors.background.secondary,
  },
  pill: {
    ...commonStyle.rowCenter,
    gap: 2,
    minHeight: 32,
    paddingHorizontal: 8,
    borderRadius: borderRadius.element,
    backgroundColor: colors.background.primary,
  },
  glass: { marginLeft: 8 },
})
