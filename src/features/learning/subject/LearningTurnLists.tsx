/*
 * Renders learning turns as a column of blocks, or a single line of text when there are none.
 * Status and result codes go through the shared status tables to get their labels and colours, and
 * each block links to the detail screen of its own turn. It loads nothing and keeps no state: the
 * rows are shown as they are handed in, in the same order.
 */
import { StyleSheet, View } from 'react-native'
import { rounded } from '@/core/text/rounded'
import { Pressable } from '@/kit/buttons/Pressable'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import type { SubjectVersionTurn } from '@/services/ic/learning/subject'
import { onFormatDateHour } from '../common/rules'
import { StatusChip } from '../common/StatusChip'
import { learningTurnResultClass, learningTurnStatusArray, statusOf } from '../common/statuses'

/** The learner's turns in all versions of a subject, each under the time at which its version came out. */
export function LearningTurnLists({ data, subjectId }: { data?: SubjectVersionTurn[] | null; subjectId: string }) {
  // Null, undefined and an empty list all end here.
  if (!data?.length) {
    return <Text color={colors.labels.tertiary} style={styles.empty} text="Bạn chưa có lượt học nào." />
  }
  // The turn's id is the React key, so a list must not hold the same turn twice.
  return data.map(({ learningTurnId, publicationDate, status, learningResult, averagePoint }) => {
    // A code missing from the table leaves the caption without a value. Result 0 shows '-' as the
    // average even when a number came with it; with another result an average of 0 is still shown,
    // since only null and undefined count as missing.
    const result = statusOf(learningTurnResultClass, learningResult)
    return (
      <View key={learningTurnId} style={styles.block}>
        <View style={styles.head}>
          <Text preset="App/Heading/H3" text={onFormatDateHour(publicationDate) || '-'} />
          <StatusChip status={statusOf(learningTurnStatusArray, status)} />
        </View>
        <Text color={colors.labels.secondary}>
          Kết quả: <Text color={result?.color} text={result?.label} />
        </Text>
        <Text
          color={colors.labels.secondary}
          text={`Điểm trung bình: ${learningResult === 0 || averagePoint == null ? '-' : rounded(averagePoint)}`}
        />
        <Pressable
          onPress={() => open('SubjectDetailScreen', { learningTurnId, subject_id: subjectId })}
          style={styles.link}
        >
          <Text preset="App/Body/14 - Semi Bold" color={colors.blue} text="Xem chi tiết" />
        </Pressable>
      </View>
    )
  })
}

const styles = StyleSheet.create({
  block: { gap: 2, minHeight: 110, paddingVertical: 12, borderTopWidth: 1, borderTopColor: colors.separator.opaque },
  head: { ...commonStyle.flexRowCenterBetween, flexWrap: 'wrap', columnGap: 8 },
  link: { alignSelf: 'flex-start', marginTop: 4 },
  empty: { paddingVertical: 12 },
})
