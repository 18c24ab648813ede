import { type ComponentProps, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { BarText } from '../page/BarText'
import { useBeforeLeaving } from '../page/useBeforeLeaving'
import { commonStyle } from '../tokens'
import { SearchBox } from './SearchBox'

type SearchHeaderProps = ComponentProps<typeof SearchBox> & {
  /** Also what the phone's back button does. */
  onCancel: () => void
  cancelText?: string
  /** `onCancel` leaves the screen, which the back button does by itself. */
  leaves?: boolean
}

/** For the `bar` of a `Screen` while somebody searches: the field, focused, and the way back to the title. */
export function SearchHeader({ onSearch, onCancel, cancelText = 'Huỷ', leaves, ...box }: SearchHeaderProps) {
  // The field hands in its last letters when it goes. By then the search may be over.
  const isOver = useRef(false)
  const cancel = () => {
    isOver.current = true
    onCancel()
  }
  useBeforeLeaving(!leaves, cancel, { survivesClosing: true })
  return (
    <View style={commonStyle.rowCenter}>
      <View style={styles.box}>
        <SearchBox autoFocus placeholder="Nhập để tìm" {...box} onSearch={text => !isOver.current && onSearch(text)} />
      </View>
      <BarText text={cancelText} onPress={cancel} />
    </View>
  )
}

const styles = StyleSheet.create({ box: { flex: 1, marginRight: -16 } })
