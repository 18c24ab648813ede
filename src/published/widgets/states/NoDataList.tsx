/*
 * Draws a picture, a message, the caller's children and a hint below one another, centred in the
 * room that is left.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Svg_v2 } from '@/kit/icons/sets/Svg_v2'
import { settingApp } from '@/kit/settingApp'
import { Text } from '@/kit/text/Text'

type NoDataListProps = {
  /**
   * The standard message replaces an empty text too, not just a missing one.
   */
  text?: string
  /**
   * Only "employee" has a picture of its own; other values, or none, get the general one.
   */
  typeIcon?: string
  /** A hint, such as "Thử tìm tên khác". */
  textSearch?: string
  /**
   * Stands between the message and the hint.
   */
  children?: ReactNode
}

/** Stands where a list has nothing to show. */
export const NoDataList = ({ text, typeIcon, textSearch, children }: NoDataListProps) => (
  <View style={styles.page}>
    {typeIcon === 'employee' ? <Svg_v2.icon_empty_search_emp /> : <Svg_v2.icon_empty_data />}
    <Text style={styles.text} color={settingApp.colorTextPrimary} text={text || 'Không tìm thấy kết quả'} />
    {children}
    {!!textSearch && <Text style={styles.text} color={settingApp.colorTextSecondary} text={textSearch} />}
  </View>
)

const styles = StyleSheet.create({
  page: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: 16 },
  text: { marginTop: 20, fontSize: settingApp.txt_14, fontWeight: '500', textAlign: 'center' },
})
