import type { ComponentProps } from 'react'
import { StyleSheet, View } from 'react-native'
import { BarText } from '../page/BarText'
import { commonStyle } from '../tokens'
import { SearchBox } from './SearchBox'

type SearchHeaderProps = ComponentProps<typeof SearchBox> & { onCancel: () => void; cancelText?: string }

/** For the `bar` of a `Screen` while somebody searches: the field, focused, and the way back to the title. */
export const SearchHeader = ({ onCancel, cancelText = 'Huỷ', ...box }: SearchHeaderProps) => (
  <View style={commonStyle.rowCenter}>
    <View style={styles.box}>
      <SearchBox autoFocus placeholder="Nhập để tìm" {...box} />
    </View>
    <BarText text={cancelText} onPress={onCancel} />
  </View>
)

const styles = StyleSheet.create({ box: { flex: 1, marginRight: -16 } })
