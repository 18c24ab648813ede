import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { finish, goBack } from '@/navigation/navigate'
import { Button } from '../buttons/Button'
import { BarText } from '../page/BarText'
import { Screen } from '../page/Screen'

type FilterScreenProps = {
  /** The page stays open, unless this closes it. */
  onReset: () => void
  canReset?: boolean
  resetText?: string
  /** The page has closed by then. */
  onApply: () => void
  canApply?: boolean
  /** The lines: `FilterFields` draws them from a table, `FilterRow` one by one. */
  children: ReactNode
}

/**
 * Every filter that is a route of its own:
 *
 *     <FilterScreen onApply={() => onApply(filter)} onReset={() => setFilter({})}>
 *       <FilterFields lines={lines} value={filter} onChange={setFilter} />
 *     </FilterScreen>
 */
export function FilterScreen({
  onReset,
  canReset = true,
  resetText = 'Đặt lại',
  onApply,
  canApply = true,
  children,
}: FilterScreenProps) {
  const apply = () => {
    finish()
    onApply()
  }
  return (
    <Screen
      title="Bộ lọc"
      scrolls
      left={<BarText text="Hủy" onPress={goBack} />}
      right={<BarText text={resetText} disabled={!canReset} onPress={onReset} />}
      footer={<Button text="Áp dụng" disabled={!canApply} onPress={apply} />}
    >
      <View style={styles.page}>{children}</View>
    </Screen>
  )
}

const styles = StyleSheet.create({ page: { paddingHorizontal: 16, gap: 12 } })
