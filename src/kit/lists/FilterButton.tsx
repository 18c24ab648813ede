import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { BarButton } from '../page/TopBar'
import { Sheet } from '../sheets/Sheet'
import { Text } from '../text/Text'
import { colors, commonStyle } from '../tokens'
import { FilterForm } from './FilterForm'
import { countOfFilter, type Filter, type FilterLines } from './filterLines'

type FilterButtonProps<Lines> = {
  lines: Lines
  value: Filter<Lines>
  onApply: (filter: Filter<Lines>) => void
  title?: string
}

/**
 * For the `right` of a `Screen`: `<FilterButton lines={lines} value={filter} onApply={setFilter} />`. It counts the
 * lines that filter something, and opens their `FilterForm` in a sheet.
 */
export function FilterButton<Lines extends FilterLines>({
  lines,
  value,
  onApply,
  title = 'Bộ lọc',
}: FilterButtonProps<Lines>) {
  const [isOpen, setIsOpen] = useState(false)
  return (
    <View>
      <FilterIcon title={title} count={countOfFilter(lines, value)} onPress={() => setIsOpen(true)} />
      <Sheet isOpen={isOpen} onClose={() => setIsOpen(false)} title={title} style={styles.sheet}>
        <FilterForm
          lines={lines}
          value={value}
          onApply={filter => {
            setIsOpen(false)
            onApply(filter)
          }}
        />
      </Sheet>
    </View>
  )
}

type FilterIconProps = { count: number; onPress: () => void; title?: string; color?: string }

/** The button alone, for a filter that is a route of its own. */
export const FilterIcon = ({ count, onPress, title = 'Bộ lọc', color = colors.blue }: FilterIconProps) => (
  <View>
    <BarButton
      icon="settings_04"
      aria-label={count ? `${title} (${count})` : title}
      color={count ? colors.blue : undefined}
      onPress={onPress}
    />
    {count > 0 && (
      <View aria-hidden style={[styles.count, { backgroundColor: color }]}>
        <Text preset="App/Caption/10 - Semi Bold" color={colors.baseWhite} text={String(count)} />
      </View>
    )}
  </View>
)

const styles = StyleSheet.create({
  count: {
    ...commonStyle.center,
    position: 'absolute',
    top: 4,
    right: 4,
    minWidth: 16,
    minHeight: 16,
    borderRadius: 999,
    pointerEvents: 'none',
  },
  sheet: { backgroundColor: colors.background.secondary },
})
