import { StyleSheet, View } from 'react-native'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import type { TaskCounting } from '@/services/tasks/task'
import { statusArray } from '../../common/tables'
import { PieChart } from './PieChart'

export const ReportingArea = ({ counting }: { counting: TaskCounting }) => (
  <View style={styles.area}>
    <View style={styles.pie}>
      <PieChart counting={counting} />
    </View>
    <ChartInfo data={counting} />
  </View>
)

const legend = statusArray.filter(({ key }) => key !== 'late').sort((one, other) => one.order - other.order)

const ChartInfo = ({ data: { data, sum } }: { data: TaskCounting }) => (
  <View style={styles.legend}>
    <Text preset="App/Caption/12 - Semi Bold" text={`Tổng: ${sum ?? 0} công việc`} />
    {legend.map(({ value, label, color }) => (
      <View key={value} style={styles.line}>
        <View style={[styles.swatch, { backgroundColor: color }]} />
        <Text preset="App/Caption/12 - Regular" color={colors.text.secondary}>
          {label}:{' '}
          <Text
            preset="App/Caption/12 - Semi Bold"
            color={colors.text.primary}
            text={String(data?.find(({ status }) => status === value)?.totalCount ?? 0)}
          />
        </Text>
      </View>
    ))}
  </View>
)

const styles = StyleSheet.create({
  // With large text the legend goes under the ring.
  area: {
    ...commonStyle.rowCenter,
    flexWrap: 'wrap',
    rowGap: 16,
    paddingVertical: 16,
    backgroundColor: colors.background.primary,
  },
  pie: { flexGrow: 6, alignItems: 'center' },
  legend: { flexGrow: 4, gap: 8, paddingLeft: 16 },
  line: { ...commonStyle.rowCenter, gap: 8, paddingLeft: 4 },
  swatch: { width: 20, height: 20, borderRadius: 10 },
})
