/*
 * Draws one learning turn as a card: subject, completion time, way of learning, then result and
 * status. The result comes from learningResult and the status from its own field, each through a
 * lookup table, so either can be absent without the other. The help bubble appears only when the
 * caller asks for it.
 */
import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { rounded } from '@/core/text/rounded'
import { formatDate } from '@/core/time/formatTime'
import { Card } from '@/kit/page/Cards'
import { Fact } from '@/kit/page/Fact'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import type { SubjectReportRow } from '@/services/ic/learning/report'
import { GetTextLearningType, learningTurnResultClass, learningTurnStatusArray, statusOf } from '../common/statuses'
import { hasEnded } from './rules'
import { TooltipCustom } from './TooltipCustom'

/**
 * memo compares the props by reference, so a row changed in place would not be drawn again; pass a
 * new object.
 */
export const TurnCard = memo(({ row, hasHelp }: { row: SubjectReportRow; hasHelp?: boolean }) => {
  // hasEnded is true only for two values of learningResult, so past it the field can't be missing
  // and the `!` holds. Other turns get no result: the card shows '-' and leaves out the points.
  const result = hasEnded(row) ? learningTurnResultClass[row.learningResult!] : undefined
  // Without a matching entry, both the dot and the label are left out.
  const status = statusOf(learningTurnStatusArray, row.status)
  return (
    <Card>
      <View style={styles.top}>
        <View style={styles.fill}>
          <Text style={styles.code} text={row.subjectCode} />
          <Text color="#677187" text={row.subjectName} />
        </View>
        {hasHelp && <TooltipCustom text="Môn học đang không được gán cho học viên này." />}
      </View>
      <Fact icon="clock" label="Ngày hoàn thành" text={formatDate(row.completeDate, 'D/MM/YYYY HH:mm')} />
      <Fact icon="book_closed" label="Hình thức học" text={GetTextLearningType[row.learningType ?? 0]} />
      <Fact icon="award" label="Kết quả">
        <View style={styles.line}>
          <Text color={result?.color} style={styles.fill}>
            {result?.label ?? '-'}
            {result && <Text color={colors.labels.tertiary} text={` (${rounded(row.averagePoint)} điểm)`} />}
          </Text>
          {status && <View style={[styles.dot, { backgroundColor: status.color }]} />}
          {status && <Text text={status.label} />}
        </View>
      </Fact>
    </Card>
  )
})

const styles = StyleSheet.create({
  top: {
    ...commonStyle.rowCenter,
    gap: 8,
    paddingVertical: 8,
    borderBottomWidth: 1,
    borderColor: colors.separator.opaque,
  },
  fill: { flex: 1 },
  code: { fontSize: 16, lineHeight: 24, fontWeight: '500' },
  line: { ...commonStyle.rowCenter, gap: 6 },
  dot: { width: 8, height: 8, borderRadius: 4 },
})
