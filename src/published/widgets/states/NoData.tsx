/*
 * Fills an empty list's place with a centred picture and one line of text.
 */
import { StyleSheet, View } from 'react-native'
import { SvgCP } from '@/kit/icons/sets/SvgCP'
import { settingApp } from '@/kit/settingApp'
import { Text } from '@/kit/text/Text'

/**
 * The defaults step in only for undefined, so an empty `text` is drawn as it is.
 */
type NoDataProps = { text?: string; color?: string }

/** The older picture for an empty list. */
export const NoData = ({ text = 'Không tìm thấy kết quả', color = settingApp.colorText }: NoDataProps) => (
  <View style={styles.page}>
    <SvgCP.no_data />
    <Text style={styles.text} color={color} text={text} />
  </View>
)

/**
 * `flexGrow` lets the page take up spare height, within which it centres its content.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingTop: 100 },
  text: { marginTop: 20, fontSize: settingApp.txt_14, fontWeight: '500', textAlign: 'center' },
})
