import { StyleSheet } from 'react-native'
import { useLoad } from '@/core/load/useLoad'
import { PagedList } from '@/kit/lists/PagedList'
import { StateView } from '@/kit/states/StateView'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { VelmoraIc } from '@/services/ic'
import type { DocumentItem } from '@/services/ic/documents'
import { actions } from '@/store'
import { useSignal } from '@/store/useSignal'
import { factsOf } from '../facts'
import { Item } from '../Item'

type SearchContentProps = {
  query: string
  goNewPage: (item: DocumentItem) => void
  openModalMore: (item: DocumentItem) => void
}

/** What the whole drive has under a name. */
export function SearchContent({ query, goNewPage, openModalMore }: SearchContentProps) {
  const found = useLoad(async () => (query ? VelmoraIc.searchDocument(query) : { data: [] }), [query])
  useSignal(actions.documentLibrary.getReloadPageObject, found.reload)
  if (!query) {
    return <StateView icon="search" title="Tìm trong mọi thư mục" text="Nhập một phần của tên, có dấu hay không dấu." />
  }
  return (
    <PagedList
      list={found}
      header={
        !!found.value?.length && (
          <Text color={colors.text.tertiary} style={styles.count} text={`${found.value.length} kết quả`} />
        )
      }
      emptyText="Không có kết quả"
      emptyIcon="search"
      renderItem={item => (
        <Item
          item={item}
          facts={item.parentName ?? factsOf(item)}
          onPress={() => goNewPage(item)}
          onMore={() => openModalMore(item)}
        />
      )}
    />
  )
}

const styles = StyleSheet.create({ count: { paddingHorizontal: 16, paddingBottom: 4 } })
