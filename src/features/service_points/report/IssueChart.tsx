import { StyleSheet, View } from 'react-native'
import { Svg_v2 } from '@/kit/icons/sets/Svg_v2'
import { Row } from '@/kit/lists/Row'
import { Ring } from '@/kit/page/Ring'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import type { ReportIssues } from '@/services/tasks/servicePoints/report'
import type { IssueFilter } from '../shared/filters'
import { RowCard } from './RowCard'
import { calculatePercent, STATUS_ARRAY_ISSUE } from './reportRules'

type IssueChartProps = {
  issues: ReportIssues
  /** The issues behind the figures. */
  toList: IssueFilter
}

/** What has become of the failed checks. */
export function IssueChart({ issues, toList }: IssueChartProps) {
  const listFailed = STATUS_ARRAY_ISSUE.map(state => ({ ...state, totalCount: issues[state.keyValue] || 0 }))
  const sum = listFailed.reduce((all, { totalCount }) => all + totalCount, 0)
  if (!sum) {
    return (
      <RowCard>
        <View style={styles.empty}>
          {Svg_v2.empty_report()}
          <Text color={colors.text.tertiary} text="Chưa có phiếu không đạt phát sinh" />
        </View>
      </RowCard>
    )
  }
  const percents = listFailed.map(({ title, totalCount }) => `${title} ${calculatePercent(totalCount, sum)}%`)
  return (
    <RowCard>
      <View style={styles.chart}>
        <Text preset="App/Body/14 - Semi Bold" text="Tỷ lệ phân bổ theo tình trạng xử lý" />
        <Ring
          size={176}
          thickness={22}
          label={`Biểu đồ: ${sum} phiếu, ${percents.join(', ')}`}
          slices={listFailed.map(({ color, totalCount }) => ({ color, amount: totalCount }))}
        >
          <Text preset="App/Heading/H1" style={commonStyle.evenDigits} text={String(sum)} />
          <Text color={colors.text.tertiary} text="Phiếu" />
        </Ring>
      </View>
      <Row title="Danh sách phiếu không đạt" onPress={() => open('ListIssue', { dataFillTerIssue: toList })}>
        {Svg_v2.icon_angle_right()}
      </Row>
      {listFailed.map(({ title, color, totalCount }, index) => (
        <Row
          key={title}
          left={<View style={[styles.dot, { backgroundColor: color }]} />}
          text={title}
          isLast={index === listFailed.length - 1}
        >
          <Text preset="App/Body/14 - Semi Bold" style={commonStyle.evenDigits} text={String(totalCount)} />
        </Row>
      ))}
    </RowCard>
  )
}

const styles = StyleSheet.create({
  empty: { alignItems: 'center', gap: 12, padding: 24 },
  chart: { alignItems: 'center', gap: 16, padding: 16 },
  dot: { width: 10, height: 10, borderRadius: 5 },
})
