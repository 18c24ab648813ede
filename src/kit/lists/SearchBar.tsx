import { SearchBox } from './SearchBox'

type SearchBarProps = {
  searchText?: string
  onSearch?: (text: string) => void
  onClearSearch?: () => void
  placeHolder?: string
  placeHolderTextColor?: string
}

/** The search field of a sheet. */
export const SearchBar = ({
  searchText = '',
  onSearch,
  onClearSearch,
  placeHolder,
  placeHolderTextColor,
}: SearchBarProps) => (
  <SearchBox
    value={searchText}
    onSearch={text => (text ? onSearch?.(text) : onClearSearch?.())}
    placeholder={placeHolder}
    placeholderTextColor={placeHolderTextColor}
  />
)
