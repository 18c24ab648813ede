import type { ReactNode, Ref } from 'react'
import { FlatList, type FlatListProps, View } from 'react-native'

type VirtualizedViewProps<Item> = Partial<FlatListProps<Item>> & {
  refFc?: Ref<FlatList<Item>>
  children?: ReactNode
}

/** A page that scrolls as a whole and may hold lists: its content is the header of a list of its own. */
export const VirtualizedView = <Item extends { key?: string }>({
  refFc,
  children,
  data = [],
  renderItem = () => null,
  ...rest
}: VirtualizedViewProps<Item>) => (
  <FlatList
    {...rest}
    ref={refFc}
    data={data}
    renderItem={renderItem}
    ListHeaderComponent={<View>{children}</View>}
    ListEmptyComponent={<View />}
    keyExtractor={({ key }, index) => `VirtualizedView${key}-${index}`}
    nestedScrollEnabled
    showsVerticalScrollIndicator={false}
    showsHorizontalScrollIndicator={false}
  />
)
