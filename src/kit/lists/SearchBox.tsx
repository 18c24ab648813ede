import { useState } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Pressable } from '../buttons/Pressable'
import { SearchInput } from '../fields/SearchInput'
import { useTypedText } from '../fields/useTypedText'
import { Icon } from '../icons/Icon'
import { Text } from '../text/Text'
import { borderRadius, colors, commonStyle } from '../tokens'

type SearchBoxProps = {
  value: string
  /** Gets the trimmed text when it has stood still for `pause` milliseconds. */
  onSearch: (text: string) => void
  /** The cross was pressed, and `onSearch` has got its empty text. */
  onClear?: () => void
  /** A word in place of the cross. */
  cancelText?: string
  pause?: number
  placeholder?: string
  placeholderTextColor?: string
  autoFocus?: boolean
  style?: StyleProp<ViewStyle>
}

/** `<SearchBox value={query} onSearch={setQuery} placeholder="Tìm theo tên nhân viên" />` */
export function SearchBox({
  value,
  onSearch,
  onClear,
  cancelText,
  pause = 500,
  placeholder,
  placeholderTextColor,
  autoFocus,
  style,
}: SearchBoxProps) {
  // The blank between two words must not vanish while its owner only knows the first one.
  const [typed, setTyped] = useState(value)
  const { text, type, flush } = useTypedText(
    typed.trim() === value ? typed : value,
    given => {
      // Some keyboards write accents as signs of their own, which no service finds.
      const next = given.normalize('NFC')
      setTyped(next)
      if (next.trim() !== value) onSearch(next.trim())
    },
    pause,
  )
  const clear = () => {
    setTyped('')
    type('')
    flush()
    onClear?.()
  }
  return (
    <View style={[styles.box, style]}>
      <Icon name="search" size={20} color={colors.labels.tertiary} />
      <SearchInput
        placeholder={placeholder}
        {...(placeholderTextColor && { placeholderTextColor })}
        value={text}
        onChangeText={type}
        onSubmitEditing={flush}
        onBlur={flush}
        autoFocus={autoFocus}
      />
      {!!text &&
        (cancelText ? (
          <Pressable onPress={clear}>
            <Text color={colors.blue} text={cancelText} />
          </Pressable>
        ) : (
          <Icon name="x_circle" size={20} color={colors.labels.tertiary} aria-label="Xoá" onPress={clear} />
        ))}
    </View>
  )
}

const styles = StyleSheet.create({
  box: {
    ...commonStyle.rowCenter,
    gap: 10,
    minHeight: 44,
    paddingHorizontal: 14,
    marginHorizontal: 16,
    marginVertical: 8,
    borderRadius: borderRadius.input,
    backgroundColor: colors.background.secondary,
  },
})
