import { useState } from 'react'
import { searchASCII } from '@/core/text/foldText'
import type { Choice } from '@/kit/fields/ChoiceRow'
import { ChoiceSheet } from '@/kit/sheets/ChoiceSheet'

type ModalShiftProps<Item> = {
  visible: boolean
  onCloseModal: () => void
  title: string
  listData?: Item[]
  /** The id of the chosen item. */
  value?: Choice['id'] | null
  /** Null when the choice is taken back. */
  onChangeValue: (item: Item | null) => void
  isSearch?: boolean
  placeholder?: string
  /** Offers "Bỏ chọn" while something is chosen. */
  isShowBtnRight?: boolean
}

/** One shift, reason or other named thing out of a list. */
export function ModalShift<Item extends Choice>({
  visible,
  onCloseModal,
  title,
  listData = [],
  value,
  onChangeValue,
  isSearch,
  placeholder = 'Nhập từ khóa để tìm kiếm...',
  isShowBtnRight,
}: ModalShiftProps<Item>) {
  const [query, setQuery] = useState('')
  return (
    <ChoiceSheet
      isOpen={visible}
      onClose={onCloseModal}
      title={title}
      items={listData.filter(({ name }) => searchASCII(name, query))}
      onSearch={isSearch ? setQuery : undefined}
      searchPause={0}
      searchPlaceholder={placeholder}
      emptyText="Không tìm thấy dữ liệu"
      chosen={value ? { id: value } : null}
      onChoose={onChangeValue}
      onClear={isShowBtnRight ? () => onChangeValue(null) : undefined}
    />
  )
}
