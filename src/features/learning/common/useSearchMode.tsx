import { useState } from 'react'
import { SearchHeader } from '@/kit/lists/SearchHeader'
import { BarButton } from '@/kit/page/TopBar'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'

/** A header that turns into a search field: `<Screen bar={search.bar} right={search.button}>`. */
export function useSearchMode(placeholder: string, { pause = 500, closesOnClear = false } = {}) {
  const [isOpen, setIsOpen] = useState(false)
  const [typed, setTyped] = useState('')
  const text = typed.trim()
  const close = () => {
    setIsOpen(false)
    setTyped('')
  }
  return {
    isOpen,
    text,
    close,
    bar: isOpen ? (
      <SearchHeader
        value={typed}
        onSearch={setTyped}
        placeholder={placeholder}
        onCancel={close}
        pause={pause}
        onClear={closesOnClear ? close : undefined}
      />
    ) : undefined,
    button: <BarButton icon="search" aria-label="Tìm kiếm" onPress={() => setIsOpen(true)} />,
    /** What an empty list says; the hint tells what it will hold. */
    empty: (hint: string, isFiltered = isOpen) =>
      isFiltered
        ? { emptyText: 'Không có kết quả', emptyHint: 'Hãy thử từ khoá hoặc bộ lọc khác.' }
        : { emptyText: 'Danh sách trống', emptyHint: hint },
    /** The line above a list in which the search has found something. */
    hits: (count: number) =>
      text && count ? (
        <Text
          color={colors.labels.tertiary}
          style={{ paddingHorizontal: 16, paddingVertical: 8 }}
          text={`${count} kết quả`}
        />
      ) : null,
  }
}
