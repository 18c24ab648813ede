/*
 * Wraps the tag picker for documents: it colours the tags, turns on search once there are some,
 * and decides what to show when the list is empty. The tags and their loading state come from the
 * parent, and the choice goes back through `onChange`.
 */
import type { Ref } from 'react'
import type { Load } from '@/core/load/useLoad'
import { searchASCII } from '@/core/text/foldText'
import { TagPicker } from '@/kit/labels/TagPicker'
import { RowPlaceholders } from '@/kit/lists/RowPlaceholders'
import type { SheetHandle } from '@/kit/sheets/useSheetHandle'
import { NoData } from '@/kit/states/NoData'
import { StateView } from '@/kit/states/StateView'
import type { SignatureTag } from '@/services/hr/signatureDocument'
import { mappingDataColorTag } from '../looks'

type ModalTagProps = {
  /**
   * The parent opens the sheet through this handle; there is no open flag among the props.
   */
  ref: Ref<SheetHandle>
  listTag: Load<SignatureTag[]>
  listTagSelected: SignatureTag[]
  onChange: (tags: SignatureTag[]) => void
}

const coloured = (tags: SignatureTag[]) => tags.map(tag => ({ ...tag, color: mappingDataColorTag(tag.typeColor) }))

export function ModalTag({ ref, listTag, listTagSelected, onChange }: ModalTagProps) {
  const { value, failure, reload } = listTag
  const renderEmpty = (isSearching: boolean) => {
    // Without a value, a failure offers a retry and anything else means still loading. Once tags
    // have loaded, an empty list gets words of its own.
    if (!value) return failure ? <StateView failure={failure} onRetry={reload} /> : <RowPlaceholders count={3} />
    const text = isSearching ? 'Chưa có nhãn tài liệu nào được tìm thấy' : 'Chưa có nhãn tài liệu nào được quản lý tạo'
    return <NoData icon="empty_tag" content={text} containerStyle={{ paddingVertical: 48 }} />
  }
  return (
    <TagPicker
      ref={ref}
      labelString="Gán nhãn"
      multiple
      enableSearch={!!value?.length}
      placeholderSearch="Tìm kiếm"
      tags={coloured(value ?? [])}
      chosen={coloured(listTagSelected)}
      matches={searchASCII}
      onConfirm={onChange}
      renderEmpty={renderEmpty}
    />
  )
}
