/*
 * Shows one folder with its uploads, the recently opened items and the search as three pages of
 * one screen, and holds the state they share. Rows report presses to `goNewPage`, which opens the
 * item, or to `setMenuItem`, which opens the menu. Deleting from the menu and from the bar of
 * chosen items both pass through `deleting`, so one question serves both. Choosing several items
 * is a mode of its own: it changes title, buttons and lower bar, and blocks the search field. Each
 * subfolder opens as a further screen of this same kind.
 */
import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { useSelection } from '@/core/load/useSelection'
import { SearchHeader } from '@/kit/lists/SearchHeader'
import { MediaViewer } from '@/kit/media/MediaViewer'
import { BarText } from '@/kit/page/BarText'
import { Screen } from '@/kit/page/Screen'
import { TabPages } from '@/kit/page/TabPages'
import { BarButton } from '@/kit/page/TopBar'
import { useBeforeLeaving } from '@/kit/page/useBeforeLeaving'
import { ConfirmSheet } from '@/kit/sheets/ConfirmSheet'
import { Text } from '@/kit/text/Text'
import { open } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { checkTypeUrl } from '@/services/ic/documentKinds'
import { type DocumentItem, ETypeDoc, mainFolder } from '@/services/ic/documents'
import { ButtonCreate } from '../upload/ButtonCreate'
import { FileProcess } from '../upload/FileProcess'
import { useUploads } from '../upload/useUploads'
import { BottomBar } from './BottomBar'
import { questionFor, useCopying, useRemoval } from './changes'
import { FolderTab } from './FolderTab'
import { ItemMenu } from './ItemMenu'
import { addressFor, downloadFile, goToLink } from './opening'
import { RecentTab } from './RecentTab'
import { storeListRecent } from './recent'
import { SearchContent } from './SearchContent'
import { SearchField, searchPlaceholder } from './SearchField'
import { type SortOption, sortOptions } from './sorting'
import { useFolder } from './useFolder'
import { useLibraryAdmin } from './useLibraryAdmin'

const tabs = [
  { key: 'folder', title: 'Thư mục', icon: 'folder' },
  { key: 'recent', title: 'Gần đây', icon: 'clock' },
] as const
/**
 * The search is a page but no tab: it takes the place of the others without appearing in the lower
 * bar, which is built from `tabs` alone.
 */
const pages = [...tabs, { key: 'search', title: 'Tìm kiếm' }] as const
const multiActions = [
  { key: 'duplicate', title: 'Sao chép', icon: 'copy' },
  { key: 'move', title: 'Di chuyển', icon: 'corner_up_right' },
  { key: 'delete', title: 'Xóa', icon: 'trash' },
] as const

/** One folder of the company's drive, and what the person has opened lately. */
export default function DocumentLibrary_Main({ route: { params } }: ScreenProps<'DocumentLibrary'>) {
  const folderId = params?.dataId ?? mainFolder
  const isAdmin = useLibraryAdmin()
  const folder = useFolder(folderId, params?.fileId)
  const uploads = useUploads(folderId)
  // Only the starting value comes from the folder above; from then on this screen keeps its own
  // order. An unknown or missing id gives the first option.
  const [sort, setSort] = useState<SortOption>(sortOptions.find(({ id }) => id === params?.sort) ?? sortOptions[0])
  // Stays as it is during a search, so cancelling returns to the tab that was open before.
  const [typeTab, setTypeTab] = useState<'folder' | 'recent'>('folder')
  // Undefined means that no search is open, while an empty text is an open search with nothing
  // typed yet. A plain truth test would close the search as soon as the field is emptied.
  const [query, setQuery] = useState<string>()
  const isSearching = query !== undefined

  const [isCheckBox, setIsCheckBox] = useState(false)
  const selection = useSelection<string>([isCheckBox])
  const chosen = new Set(selection.ids)
  const listDoc = folder.value ?? []
  // Taken from the folder's present list, not from the ids. If two are ticked and one of them is
  // gone after a reload, the title says "1 mục" and the actions get that one alone.
  const listChosen = isCheckBox ? listDoc.filter(({ id }) => chosen.has(id)) : []
  // The first condition is for an empty folder, where 0 of 0 would otherwise count as everything
  // chosen.
  const hasAll = listChosen.length > 0 && listChosen.length === listDoc.length

  const [menuItem, setMenuItem] = useState<DocumentItem>()
  // `isMultiple` tells where the deletion came from, which the number of items cannot: a single
  // ticked item is still a deletion from the bar.
  const [deleting, setDeleting] = useState<{ items: DocumentItem[]; isMultiple: boolean }>()
  const [picture, setPicture] = useState<{ url: string; name: string }>()
  const leaveCheckBox = () => setIsCheckBox(false)
  // While items are being chosen, going back ends the choice first and leaves the folder only the
  // next time.
  useBeforeLeaving(isCheckBox, leaveCheckBox, { survivesClosing: true })
  const remove = useRemoval(leaveCheckBox)
  const duplicate = useCopying(leaveCheckBox)

  // Opens an item from any of the three pages. Folders go on with the present order and return
  // early, so they are not noted as recently opened.
  const goNewPage = async (item: DocumentItem) => {
    if (item.type === ETypeDoc.folder) {
      return open('DocumentLibrary', { dataId: item.id, namePage: item.name, sort: sort.id })
    }
    // Noted before the opening, so an item is listed even if its address cannot be fetched. The
    // link is tested before the picture because a link may well be named "plan.png".
    storeListRecent(item)
    if (item.type === ETypeDoc.link) await goToLink(item.path)
    else if (checkTypeUrl(item.name) === 'image') setPicture({ url: await addressFor(item), name: item.name })
    else await downloadFile(item)
  }

  // Copying starts at once, and deleting asks first with the choice still standing. Moving takes
  // place on another screen.
  const clickTabCheckBox = (action: (typeof multiActions)[number]['key']) => {
    if (action === 'duplicate') duplicate(listChosen)
    else if (action === 'delete') setDeleting({ items: listChosen, isMultiple: true })
    else {
      // The items travel along in the params, so the choice can end here without the move losing
      // them.
      open('ModalMoveFile', { listMove: listChosen, originRoute: folderId })
      leaveCheckBox()
    }
  }

  // The same two handlers for all three pages, so a row behaves alike wherever it is listed.
  const rowActions = { goNewPage, openModalMore: setMenuItem }
  return (
    <Screen
      isWhite
      title={
        !isCheckBox
          ? (params?.namePage ?? (folderId === mainFolder ? 'Thư viện tài liệu' : 'Thư mục'))
          : listChosen.length
            ? `${listChosen.length} mục`
            : 'Chọn mục'
      }
      left={
        isCheckBox ? (
          <BarText
            text={hasAll ? 'Bỏ chọn tất cả' : 'Chọn tất cả'}
            onPress={() => selection.set(hasAll ? [] : listDoc.map(({ id }) => id))}
          />
        ) : undefined
      }
      right={
        isAdmin &&
        typeTab === 'folder' &&
        (isCheckBox ? (
          <BarText text="Hủy" onPress={leaveCheckBox} />
        ) : (
          <BarButton icon="check_square" aria-label="Chọn nhiều mục" onPress={() => setIsCheckBox(true)} />
        ))
      }
      bar={
        isSearching ? (
          <SearchHeader
            value={query}
            onSearch={setQuery}
            onCancel={() => setQuery(undefined)}
            placeholder={searchPlaceholder}
          />
        ) : undefined
      }
      tools={!isSearching && <SearchField onPress={() => setQuery('')} disabled={isCheckBox} />}
    >
      <TabPages
        tabs={pages}
        value={isSearching ? 'search' : typeTab}
        isBarBelow
        renderBar={() =>
          isSearching ? null : isCheckBox ? (
            <BottomBar
              entries={multiActions}
              onPress={clickTabCheckBox}
              disabled={!listChosen.length || duplicate.isBusy}
            />
          ) : (
            <BottomBar
              entries={tabs}
              value={typeTab}
              onPress={tab => {
                setTypeTab(tab)
                // Fetches the folder again on every press of its tab, also when it is already
                // showing, so changes by others appear.
                if (tab === 'folder') folder.reload()
              }}
            />
          )
        }
      >
        {page =>
          page === 'search' ? (
            <SearchContent query={query ?? ''} {...rowActions} />
          ) : page === 'recent' ? (
            <RecentTab {...rowActions} />
          ) : (
            <>
              <FileProcess uploads={uploads} />
              <FolderTab
                folder={folder}
                fileId={params?.fileId}
                sort={sort}
                setSort={setSort}
                canChange={isAdmin}
                chosen={isCheckBox ? chosen : undefined}
                toggle={({ id }) => selection.toggle(id)}
                {...rowActions}
              />
              {isAdmin && !isCheckBox && (
                <ButtonCreate parentId={folderId} listDoc={listDoc} sort={sort} uploads={uploads} />
              )}
            </>
          )
        }
      </TabPages>
      <ItemMenu
        item={menuItem}
        onClose={() => setMenuItem(undefined)}
        canChange={isAdmin}
        onDelete={item => setDeleting({ items: [item], isMultiple: false })}
      />
      <ConfirmSheet
        isOpen={!!deleting}
        onClose={() => setDeleting(undefined)}
        {...questionFor(deleting?.items ?? [], !!deleting?.isMultiple)}
        confirmText="Xóa"
        isDestructive
        onConfirm={() => deleting && remove(deleting.items, deleting.isMultiple)}
      >
        {deleting?.items.length === 1 && (
          <Text preset="App/Body/14 - Semi Bold" style={styles.name} text={deleting.items[0]?.name} />
        )}
      </ConfirmSheet>
      {picture && <MediaViewer items={[picture]} onClose={() => setPicture(undefined)} />}
    </Screen>
  )
}

/**
 * Only for the name under the question, which is shown when exactly one item is to be deleted.
 */
const styles = StyleSheet.create({ name: { textAlign: 'center' } })
