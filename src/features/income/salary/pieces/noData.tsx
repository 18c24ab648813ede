import { StyleSheet, View } from 'react-native'
import { Svg_v2 } from '@/kit/icons/sets/Svg_v2'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { mainStyles } from './Money'

export const NoDataIconType = { Dashboard: 'Dashboard', Detail: 'Detail' } as const

export function NoDataSalary({ content, iconType }: { content?: string; iconType: keyof typeof NoDataIconType }) {
  const isDashboard = iconType === NoDataIconType.Dashboard
  return (
    <View style={styles.page}>
      {isDashboard ? <Svg_v2.IconNoDataSalaryDashboard /> : <Svg_v2.IconNoDataSalaryDetail />}
      <Text color={isDashboard ? colors.labels.primary : colors.labels.secondary} style={styles.text} text={content} />
    </View>
  )
}

export const NoDataField = ({ content, heightProps = 72 }: { content: string; heightProps?: number }) => (
  <View style={[mainStyles.card, commonStyle.center, { minHeight: heightProps }]}>
    <Text style={[mainStyles.small, styles.field]} text={`👋 ${content}`} />
  </View>
)

const styles = StyleSheet.create({
  page: { flexGrow: 1, alignItems: 'center', gap: 24, paddingTop: 100, paddingHorizontal: 24 },
  text: { textAlign: 'center', fontWeight: '500' },
  field: { width: 205, textAlign: 'center' },
})
