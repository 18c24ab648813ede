import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { searchASCII } from '@/core/text/foldText'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { RowList } from '@/kit/lists/RowList'
import { SearchBox } from '@/kit/lists/SearchBox'
import { BarText } from '@/kit/page/BarText'
import { EndSpace } from '@/kit/page/EndSpace'
import { Screen } from '@/kit/page/Screen'
import { settingApp } from '@/kit/settingApp'
import { StateView } from '@/kit/states/StateView'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { goBack } from '@/navigation/navigate'
import { ModalGuild } from '../shared/pickers/ModalGuild'
import type { ChoiceEntry, ChoiceParams } from './feature'

const nameOf = ({ label, department_Name }: ChoiceEntry) => label || department_Name || '--'
const keyOf = ({ value, id }: ChoiceEntry) => String(value ?? id)

/** Chooses a unit, a priority or an option of a field, and closes with the choice. */
export default function ListChoice({ route }: { route: { params: ChoiceParams } }) {
  const { title, list, itemCheck, description, onChoose } = route.params
  const [query, setQuery] = useState('')
  const [showsGuide, setShowsGuide] = useState(false)
  const [picked, setPicked] = useState<ChoiceEntry>()
  const marked = picked ?? itemCheck
  const found = list.filter(entry => searchASCII(nameOf(entry), query))
  const setItem = (entry: ChoiceEntry) => {
    // A second tap while the page slides away would close the form too.
    if (picked) return
    setPicked(entry)
    onChoose?.(entry)
    goBack()
  }
  const nothing = list.length ? (
    <StateView icon="search" />
  ) : (
    <StateView icon="search" title="Chưa có lựa chọn nào" text="Các lựa chọn tùy theo câu trả lời ở mục phía trên." />
  )
  return (
    <Screen
      title={title}
      isWhite
      right={!!description && <BarText text="Hướng dẫn" onPress={() => setShowsGuide(true)} />}
      tools={<SearchBox value={query} onSearch={setQuery} pause={0} />}
    >
      <RowList
        rows={found}
        keyOf={keyOf}
        firstCount={16}
        renderRow={entry => (
          <ItemChoice item={entry} isChosen={!!marked && keyOf(marked) === keyOf(entry)} setItem={setItem} />
        )}
        footer={found.length ? <EndSpace /> : nothing}
      />
      <ModalGuild visible={showsGuide} close={() => setShowsGuide(false)} description={description} />
    </Screen>
  )
}

type ItemChoiceProps = { item: ChoiceEntry; isChosen: boolean; setItem: (item: ChoiceEntry) => void }

const ItemChoice = ({ item, isChosen, setItem }: ItemChoiceProps) => (
  <Pressable aria-pressed={isChosen} onPress={() => setItem(item)} style={styles.row}>
    <Text preset="App/Body/16 - Regular" style={styles.name} text={nameOf(item)} />
    {isChosen && <Icon name="check" size={25} color={settingApp.color} />}
  </Pressable>
)

const styles = StyleSheet.create({
  row: {
    ...commonStyle.rowCenter,
    gap: 12,
    minHeight: 56,
    paddingHorizontal: 16,
    paddingVertical: 10,
    borderBottomWidth: 1,
    borderBottomColor: colors.separator.opaque,
  },
  name: { flex: 1 },
})
