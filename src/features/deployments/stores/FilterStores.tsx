import { useState } from 'react'
import { View } from 'react-native'
import { Button } from '@/kit/buttons/Button'
import { FilterFields } from '@/kit/lists/FilterForm'
import { countOfFilter } from '@/kit/lists/filterLines'
import { BarText } from '@/kit/page/BarText'
import { Screen } from '@/kit/page/Screen'
import { finish } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { type StoreFilter, storeFilterLines } from './filter'

export default function FilterStores({ route: { params } }: ScreenProps<'FilterDeployDetailStore'>) {
  const { submitFromFillTer, paramsFilter = {} } = params
  const [filter, setFilter] = useState<StoreFilter>(paramsFilter)
  const hasChoice = countOfFilter(storeFilterLines, filter) > 0
  // Emptied line by line, a filter is taken back like a cleared one.
  const wasSet = countOfFilter(storeFilterLines, paramsFilter) > 0
  const submit = (choice: StoreFilter, isCleared: boolean) => {
    finish()
    submitFromFillTer?.(choice, isCleared)
  }
  return (
    <Screen
      title="Bộ lọc"
      scrolls
      right={hasChoice && <BarText text="Xóa lọc" isDestructive onPress={() => submit({}, true)} />}
      footer={<Button text="Áp dụng" disabled={!hasChoice && !wasSet} onPress={() => submit(filter, !hasChoice)} />}
    >
      <View style={{ paddingHorizontal: 16 }}>
        <FilterFields lines={storeFilterLines} value={filter} onChange={setFilter} />
      </View>
    </Screen>
  )
}
