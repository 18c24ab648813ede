import { type ReactNode, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { SearchBox } from '@/kit/lists/SearchBox'
import { Motion } from '@/kit/Motion'
import { BarText } from '@/kit/page/BarText'
import { Screen } from '@/kit/page/Screen'
import { BarButton } from '@/kit/page/TopBar'
import { useBeforeLeaving } from '@/kit/page/useBeforeLeaving'
import { StateView } from '@/kit/states/StateView'
import { commonStyle } from '@/kit/tokens'
import { emptyText } from './TabTaskContent'

export const searchHint = 'Hãy thử tìm bằng một phần khác của tên phiếu.'

const fromRight = {
  '0%': { opacity: 0, transform: [{ translateX: 80 }] },
  '100%': { opacity: 1, transform: [{ translateX: 0 }] },
}

type Props = {
  title: string
  /** What a search finds. */
  results: (name: string) => ReactNode
  /** Stays while somebody searches. */
  sheets?: ReactNode
  children: ReactNode
}

/** The page of both lists. A search takes the place of the title and of the tabs, which load afresh after it. */
export function ListScreen({ title, results, sheets, children }: Props) {
  const [search, setSearch] = useState<{ name?: string }>()
  // The phone's back button ends the search, as "Hủy" does.
  useBeforeLeaving(!!search, () => setSearch(undefined), { survivesClosing: true })
  const bar = search && (
    <Motion frames={fromRight} duration={120} style={commonStyle.rowCenter}>
      <View style={styles.box}>
        <SearchBox value={search.name ?? ''} onSearch={name => setSearch(now => now && { name })} autoFocus />
      </View>
      <BarText text="Hủy" onPress={() => setSearch(undefined)} />
    </Motion>
  )
  return (
    <Screen
      title={title}
      right={<BarButton icon="search" aria-label="Tìm phiếu" onPress={() => setSearch({})} />}
      bar={bar}
    >
      {!search
        ? children
        : search.name
          ? results(search.name)
          : search.name === '' && <StateView icon="file_search" title={emptyText} />}
      {sheets}
    </Screen>
  )
}

const styles = StyleSheet.create({
  box: { flex: 1, marginRight: -16 },
})
