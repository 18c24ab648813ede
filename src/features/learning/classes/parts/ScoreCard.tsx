/*
 * Lays out a card with an element and two texts on top, and a score and a status chip below. The
 * content is one Pressable, which gets onPress and onLongPress through the rest of the props. The
 * corner is drawn after it as a sibling, not a child, so it lies over the content and its presses
 * stay its own.
 */
import type { ReactElement, ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors, commonStyle, topShadow } from '@/kit/tokens'
import { StatusChip } from '../../common/StatusChip'
import type { Status } from '../../common/statuses'

type ScoreCardProps = {
  left: ReactElement
  title?: string
  text?: string
  /**
   * May be a string, so that a caller can give '-' where there is no number.
   */
  score: string | number
  statusLabel: string
  status?: Status
  onPress: () => void
  /**
   * LearningResultScreen leaves it undefined for those who may not suspend.
   */
  onLongPress?: () => void
  /** A button of its own in the lower right corner. */
  corner?: ReactNode
}

/** Who or what, over a score and a status. */
export const ScoreCard = ({ left, title, text, score, statusLabel, status, corner, ...presses }: ScoreCardProps) => (
  <View style={styles.card}>
    <Pressable {...presses} style={styles.content}>
      <View style={styles.line}>
        {left}
        <View style={styles.texts}>
          <Text preset="App/Body/14 - Semi Bold" text={title} />
          <Text color={colors.labels.secondary} text={text} />
        </View>
      </View>
      <View style={styles.columns}>
        <View style={styles.score}>
          <Text style={styles.label} text="Điểm" />
          <Text style={styles.figure} text={String(score)} />
        </View>
        <View style={styles.texts}>
          <Text style={styles.label} text={statusLabel} />
          <StatusChip status={status} />
        </View>
      </View>
    </Pressable>
    {!!corner && <View style={styles.corner}>{corner}</View>}
  </View>
)

/**
 * The 42 before the columns is a left element of 30, as LearningResultScreen passes, plus the gap
 * of 12 in the line, so the score starts right under the title. Change them together.
 */
const styles = StyleSheet.create({
  card: {
    marginHorizontal: 16,
    marginBottom: 12,
    borderRadius: borderRadius.card,
    backgroundColor: colors.baseWhite,
    ...topShadow.sm,
  },
  content: { gap: 10, paddingHorizontal: 16, paddingVertical: 12 },
  line: { ...commonStyle.rowCenter, gap: 12 },
  texts: { flex: 1, gap: 2 },
  columns: { flexDirection: 'row', paddingLeft: 42 },
  score: { width: 80, gap: 2 },
  label: { ...commonStyle.caption_12_Regular, color: colors.labels.tertiary },
  figure: { ...commonStyle.evenDigits, fontSize: 16, lineHeight: 24, fontWeight: '600' },
  corner: { position: 'absolute', right: 4, bottom: 4 },
})
