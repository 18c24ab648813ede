import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { goBack } from '@/navigation/navigate'
import { Button } from '../buttons/Button'
import { BarText } from '../page/BarText'
import { Screen } from '../page/Screen'
import { FilterFields, type FilterFieldsProps } from './FilterForm'
import { countOfFilter, type FilterLines } from './filterLines'

type FilterScreenProps<Lines> = FilterFieldsProps<Lines> & {
  /** The page has closed by then. */
  onApply: () => void
  /** All lines were emptied. The page stays open. */
  onClear?: () => void
  /** Where something else than a chosen value decides that there is something to clear. */
  canClear?: boolean
  /** Further fields, under the lines. */
  children?: ReactNode
}

/**
 * A filter as a route of its own, from the same table as `FilterForm`:
 *
 *     <FilterScreen lines={lines} value={filter} onChange={setFilter} onPick={pick => open('Picker', pick)}
 *       onApply={() => getSubmit(filter)} onClear={clearFill} />
 */
export function FilterScreen<Lines extends FilterLines>(props: FilterScreenProps<Lines>) {
  const { onApply, onClear, canClear = countOfFilter(props.lines, props.value) > 0, children, ...fields } = props
  const clear = () => {
    fields.onChange(() => ({}))
    onClear?.()
  }
  const apply = () => {
    goBack()
    onApply()
  }
  return (
    <Screen
      title="Bộ lọc"
      scrolls
      right={<BarText text="Xoá lọc" isDestructive disabled={!canClear} onPress={clear} />}
      footer={<Button text="Áp dụng" onPress={apply} />}
    >
      <View style={styles.page}>
        <View>
          <FilterFields {...fields} />
        </View>
        {children}
      </View>
    </Screen>
  )
}

const styles = StyleSheet.create({ page: { paddingHorizontal: 16, gap: 12 } })
