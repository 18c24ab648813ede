import type { ReactElement, ReactNode } from 'react'
import type { FlatList, FlatListProps } from 'react-native'
import { VirtualizedView as KitView } from '../../kit/page/VirtualizedView'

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

/** The kit's for older screens, which give their whole content as one item. */
export const VirtualizedView = (props: VirtualizedViewProps) => (
  <KitView {...props} renderItem={({ item }) => item.view ?? null} />
)
