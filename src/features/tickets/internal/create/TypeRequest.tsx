import { useState } from 'react'
import { ScrollView } from 'react-native'
import { ChoiceRow } from '@/kit/fields/ChoiceRow'
import { SearchBox } from '@/kit/lists/SearchBox'
import { EndSpace } from '@/kit/page/EndSpace'
import { Screen } from '@/kit/page/Screen'
import { BarButton } from '@/kit/page/TopBar'
import { StateView } from '@/kit/states/StateView'
import { goBack } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import type { TFCategory } from '@/services/tasks/requestCategory'
import { ModalGuild } from './ModalGuild'

/** Chooses what a request is about. The search minds accents. */
export default function TypeRequest({ route: { params } }: ScreenProps<'TypeRequestInternal'>) {
  const { listTFCate, itemCheck, value } = params
  const [textSearch, setTextSearch] = useState('')
  const [isGuiding, setIsGuiding] = useState(false)
  const list = listTFCate.filter(({ name }) => (name ?? '').toLowerCase().includes(textSearch.toLowerCase()))
  const setValue = (category: TFCategory) => {
    if (category.id !== itemCheck?.id) value?.(category)
    goBack()
  }
  return (
    <Screen
      isWhite
      title="Chọn chủ đề"
      right={
        listTFCate.length > 0 && (
          <BarButton icon="help_circle" aria-label="Hướng dẫn" onPress={() => setIsGuiding(true)} />
        )
      }
      tools={<SearchBox value={textSearch} onSearch={setTextSearch} pause={0} placeholder="Tìm chủ đề" />}
    >
      {list.length ? (
        <ScrollView role="radiogroup" keyboardShouldPersistTaps="handled">
          {list.map(category => (
            <ChoiceRow
              key={category.id}
              type="radio"
              item={{ id: category.id, name: category.name }}
              isChosen={category.id === itemCheck?.id}
              onPress={() => setValue(category)}
            />
          ))}
          <EndSpace />
        </ScrollView>
      ) : (
        <StateView title={textSearch ? 'Không tìm thấy chủ đề nào' : 'Chưa có chủ đề nào'} />
      )}
      <ModalGuild listTFCate={listTFCate} visible={isGuiding} close={() => setIsGuiding(false)} />
    </Screen>
  )
}
