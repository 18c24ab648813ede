import { type ComponentProps, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { BarText } from '../page/BarText'
import { commonStyle } from '../tokens'
import { SearchBox } from './SearchBox'

type SearchHeaderProps = ComponentProps<typeof SearchBox> & { onCancel: () => void; cancelText?: string }

/** For the `bar` of a `Screen` while somebody searches: the field, focused, and the way back to the title. */
export function SearchHeader({ onSearch, onCancel, cancelText = 'Huỷ', ...box }: SearchHeaderProps) {
  // The field hands in its last letters when it goes. By then the search may be over.
  const isOver = useRef(false)
  return (
    <View style={commonStyle.rowCenter}>
      <View style={styles.box}>
        <SearchBox autoFocus placeholder="Nhập để tìm" {...box} onSearch={text => !isOver.current && onSearch(text)} />
      </View>
      <BarText
        text={cancelText}
        onPress={() => {
          isOver.current = true
          onCancel()
        }}
      />
    </View>
  )
}

const styles = StyleSheet.create({ box: { flex: 1, marginRight: -16 } })
