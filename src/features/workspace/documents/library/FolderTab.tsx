/*
 * Lists a folder's items in the chosen order, below a button that opens the sheet of orders. The
 * folder, the order and the ticked ids come from the screen; only whether the sheet is open is
 * kept here. A new order goes up through `setSort` and returns as `sort`, which sorts the list
 * anew.
 */
import { useMemo, useState } from 'react'
import { StyleSheet } from 'react-native'
import type { Load } from '@/core/load/useLoad'
import { cornerSpace } from '@/kit/buttons/CornerButton'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { PagedList } from '@/kit/lists/PagedList'
import { ChoiceSheet } from '@/kit/sheets/ChoiceSheet'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import type { DocumentItem } from '@/services/ic/documents'
import { factsOf } from '../facts'
import { Item } from '../Item'
import { type SortOption, sortListData, sortOptions } from './sorting'

type FolderTabProps = {
  folder: Load<DocumentItem[]>
  /** The file that a link means stands first. */
  fileId?: string
  /**
   * Held by the screen because it is also handed to subfolders and to the button for creating.
   */
  sort: SortOption
  setSort: (sort: SortOption) => void
  /**
   * Affects only the space at the end and the hint in an empty folder. The rows offer their menu
   * either way.
   */
  canChange: boolean
  /** Their ids, while several are being chosen. */
  chosen?: ReadonlySet<string>
  /**
   * Takes the place of `goNewPage` on a press as long as `chosen` is given, even if it is empty.
   */
  toggle: (item: DocumentItem) => void
  goNewPage: (item: DocumentItem) => void
  openModalMore: (item: DocumentItem) => void
}

/** What a folder holds, in the order that was chosen. */
export function FolderTab({
  folder,
  fileId,
  sort,
  setSort,
  canChange,
  chosen,
  toggle,
  goNewPage,
  openModalMore,
}: FolderTabProps) {
  const [isSorting, setIsSorting] = useState(false)
  const { value } = folder
  // Stays undefined as long as the folder has no value, so the list can tell that from an empty
  // folder.
  const sorted = useMemo(() => {
    const list = value && sortListData(value, sort.key, sort.direction)
    // Lifts the linked file to the top: A, B, F becomes F, A, B if F is meant. All other pairs
    // compare as 0, and as sorting is stable they keep their order. Without a `fileId` nothing
    // moves.
    return list?.sort((one, other) => Number(other.id === fileId) - Number(one.id === fileId))
  }, [value, sort, fileId])
  return (
    <>
      <Pressable onPress={() => setIsSorting(true)} style={styles.sort}>
        <Icon name="switch_vertical_01" size={16} color={colors.labels.tertiary} />
        <Text color={colors.text.tertiary} text={sort.name} />
        <Icon name="chevron_down" size={16} color={colors.labels.tertiary} />
      </Pressable>
      <PagedList
        // Another order begins at its top.
        key={sort.id}
        list={{ ...folder, value: sorted }}
        isFlush
        endSpace={canChange ? cornerSpace : 0}
        emptyText="Không có tài liệu nào"
        emptyHint={canChange ? 'Thêm tài liệu hoặc tạo thư mục mới' : undefined}
        emptyIcon="folder"
        renderItem={item => (
          <Item
            item={item}
            facts={item.id === fileId ? `Từ liên kết · ${factsOf(item)}` : undefined}
            isChosen={chosen?.has(item.id)}
            onPress={() => (chosen ? toggle : goNewPage)(item)}
            onMore={() => openModalMore(item)}
          />
        )}
      />
      <ChoiceSheet
        isOpen={isSorting}
        onClose={() => setIsSorting(false)}
        title="Sắp xếp"
        items={[...sortOptions]}
        chosen={sort}
        onChoose={setSort}
      />
    </>
  )
}

const styles = StyleSheet.create({
  sort: { ...commonStyle.rowCenter, gap: 6, minHeight: 40, paddingHorizontal: 16, alignSelf: 'flex-start' },
})
