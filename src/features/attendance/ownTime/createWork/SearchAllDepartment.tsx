import { useMemo, useState } from 'react'
import { useLoad } from '@/core/load/useLoad'
import { searchASCII } from '@/core/text/foldText'
import { ChoiceRow } from '@/kit/fields/ChoiceRow'
import { PagedList } from '@/kit/lists/PagedList'
import { SearchBox } from '@/kit/lists/SearchBox'
import { BarText } from '@/kit/page/BarText'
import { Screen } from '@/kit/page/Screen'
import { Text } from '@/kit/text/Text'
import { goBack } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { allDepartments } from '@/services/hr/useGetAllDepartment'

/** One department out of all of the company. */
export default function SearchAllDepartment({ route }: ScreenProps<'SearchAllDepartment'>) {
  const { title, value, onChoose } = route.params
  const [marked, setMarked] = useState(value)
  const [query, setQuery] = useState('')
  const all = useLoad(async () => ({ data: await allDepartments() }), [])
  const found = useMemo(() => all.value?.filter(({ name }) => searchASCII(name, query)), [all.value, query])

  function done() {
    const department = all.value?.find(({ id }) => id === marked)
    onChoose?.(department ? { id: department.id, name: department.name } : null)
    goBack()
  }

  return (
    <Screen
      title={title}
      backIcon="x_close"
      isWhite
      right={marked !== undefined && <BarText isLast text="Xong" onPress={done} />}
      tools={
        <SearchBox
          value={query}
          onSearch={setQuery}
          pause={300}
          placeholder={`Nhập tên ${title.toLowerCase()} để tìm`}
          placeholderTextColor="#757575"
        />
      }
    >
      <PagedList
        list={{ ...all, value: found }}
        emptyIcon="building_01"
        renderItem={item => (
          <ChoiceRow item={item} type="radio" isChosen={item.id === marked} onPress={() => setMarked(item.id)}>
            <Text preset="App/Body/16 - Regular" numberOfLines={2} text={item.name} />
          </ChoiceRow>
        )}
      />
    </Screen>
  )
}
