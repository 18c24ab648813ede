import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { Load } from '@/core/load/useLoad'
import { searchASCII } from '@/core/text/foldText'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { ChoiceSheet } from '@/kit/sheets/ChoiceSheet'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'

export type Entry = { id: number; name: string; description?: string }

type SearchDataCommonProps = {
  caption: string
  list: Load<Entry[]>
  chosen?: Entry
  onChoose: (entry: Entry) => void
  disabled?: boolean
}

/** A row of the form with the list that it opens. */
export function SearchDataCommon({ caption, list, chosen, onChoose, disabled }: SearchDataCommonProps) {
  const [isOpen, setIsOpen] = useState(false)
  const [query, setQuery] = useState('')
  return (
    <>
      <Pressable disabled={disabled} onPress={() => setIsOpen(true)} style={[styles.row, disabled && styles.disabled]}>
        <View style={styles.texts}>
          <Text preset="App/Caption/12 - Regular" color={colors.text.tertiary} text={caption} />
          {chosen && <Text preset="App/Body/16 - Regular" numberOfLines={1} text={chosen.name} />}
        </View>
        <Icon name="chevron_down" size={20} color={disabled ? colors.gray40 : colors.labels.tertiary} />
      </Pressable>
      <ChoiceSheet
        isOpen={isOpen}
        onClose={() => setIsOpen(false)}
        title={`Chọn ${caption.toLowerCase()}`}
        load={list}
        items={list.value?.filter(({ name }) => searchASCII(name, query))}
        onSearch={setQuery}
        searchPause={0}
        emptyText="Không tìm thấy dữ liệu"
        chosen={chosen}
        onChoose={onChoose}
      />
    </>
  )
}

const styles = StyleSheet.create({
  row: {
    ...commonStyle.rowCenter,
    gap: 12,
    minHeight: 64,
    paddingHorizontal: 16,
    backgroundColor: '#FFFFFF',
    borderBottomWidth: 1,
    borderBottomColor: colors.separator.opaque,
  },
  disabled: { backgroundColor: '#F7F8F9' },
  texts: { flex: 1, gap: 4 },
})
