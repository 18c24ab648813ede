import { SearchBox } from './SearchBox'

type SearchBarProps = {
  searchText?: string
  onSearch?: (text: string) => void
  onClearSearch?: () => void
  placeHolder?: string
  placeHolderTextColor?: string
}

const pill = { minHeight: 40, marginBottom: 10, borderRadius: 999, backgroundColor: 'rgba(16, 24, 40, 0.07)' }

/** The search field of the older sheets. */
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
    style={pill}
  />
)
