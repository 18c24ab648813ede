import { StyleSheet, View } from 'react-native'
import { formatNumber } from '@/core/text/formatNumber'
import { dayText } from '@/core/time/formatTime'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { Screen } from '@/kit/page/Screen'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import type { SalaryTable } from '@/services/hr/salary'
import { AmountRow, page, Subject } from './parts'
import { setReportType, tableTotal } from './rules'

/** The values that one formula read on one day. */
export default function SalaryPerDay({ route }: ScreenProps<'SalaryPerDay'>) {
  const { data, parentData } = route.params
  const caption = [dayText(data.salaryDay) || '--', data.jobtitleName].filter(Boolean).join(' · ')
  return (
    <Screen title="Chi tiết trong ngày" isWhite scrolls>
      <Subject title={parentData.formulaName} caption={caption} />
      <View style={page.inset}>
        {data.values?.map(({ name, reportType, value }, index) => (
          <AmountRow key={index} title={name} caption={setReportType(reportType)} amount={value} />
        ))}
        <View style={styles.total}>
          <Text preset="App/Heading/H3" text="Thành tiền" />
          <Text preset="App/Heading/H1" text={formatNumber(data.total)} />
        </View>
        {data.tables?.map((table, index) => (
          <Item key={index} item={table} />
        ))}
      </View>
    </Screen>
  )
}

/** A table with its sum. Without columns there is nothing to open. */
function Item({ item }: { item: SalaryTable }) {
  const total = tableTotal(item)
  return (
    <Pressable
      disabled={!item.columns}
      onPress={() => open('DetailSalaryPerday', { data: item, totalSalary: total, totalColumn: item.totalColumn })}
      style={styles.table}
    >
      <View style={styles.texts}>
        <Text text={item.title} />
        {total !== undefined && <Text preset="App/Heading/H3" text={formatNumber(total)} />}
      </View>
      {item.columns && <Icon name="chevron_right" size={20} color={colors.gray50} />}
    </Pressable>
  )
}

const styles = StyleSheet.create({
  total: { ...commonStyle.flexRowCenterBetween, paddingVertical: 16 },
  table: {
    ...commonStyle.rowCenter,
    marginBottom: 12,
    padding: 16,
    borderRadius: 12,
    backgroundColor: colors.background.secondary,
  },
  texts: { flex: 1 },
})
