/*
 * Shows how far a quick approval has come, as a count and a bar. It holds no state: useQuickJob
 * polls the log and passes new numbers in.
 */
import { StyleSheet, View } from 'react-native'
import { Card } from '@/kit/page/Cards'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import type { Progress } from './useQuickJob'

/**
 * The bar's width is the share done: 3 of 12 gives 25%. A total of 0 gives 0%, as dividing by it
 * would yield NaN.
 */
export const JobProgress = ({ totalRun, totalRuned, isStale, isRejection }: Progress) => (
  <Card>
    <View style={styles.content}>
      <Text
        role="heading"
        aria-level={2}
        preset="App/Heading/H3"
        text={isRejection ? 'Đang từ chối công' : 'Đang duyệt công'}
      />
      <Text
        preset="App/Heading/H1"
        aria-live="polite"
        style={commonStyle.evenDigits}
        text={`${totalRuned}/${totalRun}`}
      />
      <View aria-hidden style={styles.track}>
        <View style={[styles.done, { width: `${totalRun ? (100 * totalRuned) / totalRun : 0}%` }]} />
      </View>
      {isStale && (
        <Text
          role="alert"
          color={colors.labels.warning}
          style={styles.text}
          text="Chưa cập nhật được tiến độ. Đang thử lại…"
        />
      )}
      <Text
        color={colors.text.tertiary}
        style={styles.text}
        text="Bạn có thể rời màn hình này, hệ thống vẫn tiếp tục."
      />
    </View>
  </Card>
)

/**
 * The track hides its overflow, so the filled part stays within the rounded ends.
 */
const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: 12, paddingVertical: 16 },
  track: { alignSelf: 'stretch', height: 8, borderRadius: 4, overflow: 'hidden', backgroundColor: colors.blue20 },
  done: { height: 8, borderRadius: 4, backgroundColor: colors.blue },
  text: { textAlign: 'center' },
})
