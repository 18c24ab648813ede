import { useState } from 'react'
import { PagedList } from '@/kit/lists/PagedList'
import { SearchBox } from '@/kit/lists/SearchBox'
import { Screen } from '@/kit/page/Screen'
import { open } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { useAppState } from '@/store'
import { useDocumentActions } from '../useDocumentActions'
import { ItemSignature, loadingItems } from './ItemSignature'
import { useDocuments } from './useDocuments'

export default function SearchScreen({ route }: ScreenProps<'searchScreen'>) {
  const keyTab = route.params?.keyTab ?? 'needSigning'
  const zeniId = useAppState(state => state.app.colleague?.zeniId)
  const [query, setQuery] = useState('')
  const list = useDocuments(keyTab, '', query)
  const work = useDocumentActions(list.rows)
  return (
    <Screen
      title={keyTab === 'sent' ? 'Tìm tài liệu đã gửi' : 'Tìm tài liệu cần ký'}
      backIcon="x_close"
      tools={<SearchBox value={query} onSearch={setQuery} placeholder="Tìm theo tên tài liệu" autoFocus />}
    >
      <PagedList
        list={list}
        waiting={loadingItems}
        emptyIcon="file_search"
        emptyText="Không tìm thấy tài liệu nào"
        emptyHint={query && 'Thử lại từ khoá khác nhé'}
        renderItem={item => (
          <ItemSignature
            {...{ item, zeniId, keyTab }}
            disableChooseMultiple
            onNavigateDetail={({ id }) => open('DetailSignatureStack', { id, keyTab })}
            onAction={(action, document) => work.start(action, [document])}
          />
        )}
      />
      {work.sheet}
    </Screen>
  )
}
