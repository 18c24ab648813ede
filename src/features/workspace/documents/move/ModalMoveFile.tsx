import { useMemo, useState } from 'react'
import { failureText } from '@/core/load/result'
import { stillAs } from '@/core/load/stillAs'
import { useAction } from '@/core/load/useAction'
import { ToastShow } from '@/core/messages/toast'
import { searchASCII } from '@/core/text/foldText'
import { Button } from '@/kit/buttons/Button'
import { PagedList } from '@/kit/lists/PagedList'
import { SearchBox } from '@/kit/lists/SearchBox'
import { Screen } from '@/kit/page/Screen'
import { ConfirmSheet } from '@/kit/sheets/ConfirmSheet'
import { open, returnTo } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { type DocumentItem, ETypeDoc, mainFolder } from '@/services/ic/documents'
import { Item } from '../Item'
import { folderOf, sayChanged } from '../library/changes'
import { updateRecents } from '../library/recent'
import { searchPlaceholder } from '../library/SearchField'
import { sortListData } from '../library/sorting'
import { contentOf, useFolder } from '../library/useFolder'
import { movedText, movesTo, replaceQuestion } from './clashes'
import { moveAll } from './moveAll'

const isFolder = ({ type }: DocumentItem) => type === ETypeDoc.folder

/** Chooses the folder into which items go. Each folder that is opened on the way is a page of its own. */
export default function ModalMoveFile({ route: { params } }: ScreenProps<'ModalMoveFile'>) {
  const { listMove, originRoute, dataId = mainFolder, namePage = 'Thư viện tài liệu' } = params
  const folder = useFolder(dataId)
  const [query, setQuery] = useState('')
  const [isAsking, setIsAsking] = useState(false)
  const here = folder.value ?? []
  const moves = movesTo(here, listMove)
  const clashing = moves.filter(({ rival }) => rival).map(({ item }) => item)
  const isOnItsWay = (id: string) => listMove.some(item => item.id === id)

  const handleMoveFile = useAction(
    async () => {
      // Whatever makes room for them is deleted, so it must be what was asked about.
      const now = await stillAs(here, contentOf(dataId), list => movesTo(list, listMove).map(({ rival }) => rival?.id))
      const moves = movesTo(now, listMove)
      // All may be here already: the answer of the press before got lost.
      const outcome = moves.length ? await moveAll(moves, dataId, now) : { moved: listMove, failed: [], left: [] }
      ToastShow('success', movedText(outcome, namePage))
      return { data: outcome.moved }
    },
    {
      onSaved: ({ data }) => {
        updateRecents(
          data.map(({ id }) => id),
          { parentId: dataId === mainFolder ? null : dataId },
        )
        sayChanged([dataId, ...data.map(folderOf)])
      },
      onDone: () => returnTo('DocumentLibrary'),
      onFailed: caught => {
        ToastShow('error', failureText(caught))
        sayChanged([dataId, ...listMove.map(folderOf)])
      },
    },
  )

  const moveHere = () => {
    if (!listMove.length) ToastShow('error', 'Lỗi hệ thống. Vui lòng thử lại sau.')
    else if (dataId === mainFolder && !listMove.every(isFolder)) {
      ToastShow('error', 'Chỉ có thể di chuyển thư mục vào trang này')
    } else if (clashing.length) setIsAsking(true)
    else handleMoveFile()
  }

  // Only folders can be opened, so they come first.
  const shown = useMemo(() => {
    const found = sortListData(here, 'name', 'up').filter(({ name }) => searchASCII(name, query))
    return [...found.filter(isFolder), ...found.filter(item => !isFolder(item))]
  }, [folder.value, query])
  return (
    <Screen
      title={namePage}
      isWhite
      tools={<SearchBox value={query} onSearch={setQuery} pause={200} placeholder={searchPlaceholder} />}
      footer={
        <>
          <Button
            text="Hủy"
            hierarchy="secondary-gray"
            onPress={() => returnTo('DocumentLibrary')}
            style={{ flex: 1 }}
          />
          <Button
            text="Di chuyển đến đây"
            // Without its list nobody knows whose names are taken here.
            disabled={!folder.value || dataId === originRoute}
            isLoading={handleMoveFile.isBusy}
            onPress={moveHere}
            style={{ flex: 2 }}
          />
        </>
      }
    >
      <PagedList
        list={{ ...folder, value: folder.value && shown }}
        emptyText={query ? 'Không có kết quả' : 'Không có tài liệu nào'}
        emptyHint={query ? undefined : 'Thêm tài liệu hoặc tạo thư mục mới'}
        emptyIcon="folder"
        renderItem={item => (
          <Item
            item={item}
            facts={isOnItsWay(item.id) ? 'Đang được di chuyển' : undefined}
            // A folder can't go into itself.
            onPress={
              isFolder(item) && !isOnItsWay(item.id)
                ? () => open('ModalMoveFile', { listMove, originRoute, dataId: item.id, namePage: item.name })
                : undefined
            }
          />
        )}
      />
      <ConfirmSheet
        isOpen={isAsking && clashing.length > 0}
        onClose={() => setIsAsking(false)}
        {...replaceQuestion(clashing)}
        confirmText="Thay thế"
        onConfirm={handleMoveFile}
      />
    </Screen>
  )
}
