import type { ReactElement, ReactNode } from 'react'
import { FlatList, type FlatListProps, View } from 'react-native'

type Item = { key: string; view?: ReactElement }
type VirtualizedViewProps = Pick<
  FlatListProps<Item>,
  'onScroll' | 'bounces' | 'overScrollMode' | 'style' | 'contentContainerStyle'
> & {
  data?: Item[]
  /** Stands above the items. */
  children?: ReactNode
  refFc?: (list: FlatList<Item> | null) => void
}

/** A page that scrolls and may hold lists: screens give their whole content as one item. */
export const VirtualizedView = ({ data = [], children, refFc, ...rest }: VirtualizedViewProps) => (
  <FlatList
    {...rest}
    ref={refFc}
    data={data}
    renderItem={({ item }) => item.view ?? null}
    keyExtractor={({ key }, index) => `${key}${index}`}
    ListHeaderComponent={<View>{children}</View>}
    showsVerticalScrollIndicator={false}
    showsHorizontalScrollIndicator={false}
    nestedScrollEnabled
  />
)
