import { StyleSheet } from 'react-native'
import { Input, type InputProps } from './Input'

/** The field inside a `SearchBox`, for a bar that draws another frame round it. */
export const SearchInput = ({ placeholder = 'Tìm kiếm', ...rest }: Omit<InputProps, 'style'>) => (
  <Input
    role="searchbox"
    aria-label={placeholder}
    placeholder={placeholder}
    autoCorrect={false}
    returnKeyType="search"
    {...rest}
    style={styles.input}
  />
)

const styles = StyleSheet.create({ input: { flex: 1, minHeight: 44 } })
