import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { formatDate } from '@/core/time/formatTime'
import { Button } from '@/kit/buttons/Button'
import { Pressable } from '@/kit/buttons/Pressable'
import { StatusBadge } from '@/kit/labels/StatusBadge'
import { Picture } from '@/kit/media/Picture'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import type { SubjectEntry } from '@/services/ic/learning/subject'
import { StatusChip } from '../../common/StatusChip'
import { GetTextLearningType } from '../../common/statuses'
import { fixedPicture } from '../../common/tables'
import { RatingView } from '../../ratings/RatingView'
import { cardLook, cardOf } from './cardLook'
import { standingOf } from './standing'

type ItemSubjectProps = {
  item: SubjectEntry
  width?: number
  /** For its lecturer, to whom their own standing as a learner means nothing here. */
  isTaught?: boolean
  onItemPress: (item: SubjectEntry) => void
  onQuickAction: (item: SubjectEntry) => void
}

function dateLine({ completeDate, expiredDate, publicationDate }: SubjectEntry, isTaught?: boolean) {
  const dated = (label: string, date?: string) => date && `${label} ${formatDate(date, 'DD/MM/YYYY')}`
  const own = dated('Kết thúc', completeDate) || dated('Hạn học', expiredDate)
  return (!isTaught && own) || dated('Phát hành', publicationDate)
}

export const ItemSubject = memo(({ item, width, isTaught, onItemPress, onQuickAction }: ItemSubjectProps) => {
  const standing = isTaught ? undefined : standingOf(item)
  const action = standing?.action ?? 'Xem chi tiết'
  const learningType = GetTextLearningType[item.learningType ?? 0]
  return (
    <View style={cardOf(width)}>
      <Pressable onPress={() => onItemPress(item)} style={cardLook.body}>
        <View>
          <Picture from={[item.image, fixedPicture('subject')]} style={styles.picture} />
          <View style={styles.badge}>
            {isTaught ? <StatusBadge text="Phụ trách" color="Blue" /> : <StatusChip status={standing} />}
          </View>
        </View>
        <Text numberOfLines={2} style={[cardLook.name, styles.name]} text={item.name} />
        <View style={cardLook.ends}>
          {!!learningType && (
            <StatusBadge text={learningType} color={colors.separator.opaque} textColor={colors.labels.secondary} />
          )}
          <Text style={cardLook.note} text={dateLine(item, isTaught)} />
        </View>
        <View style={cardLook.line}>
          <RatingView readonly halfStar starSize={16} rating={item.scoreRating ?? 0} />
          <Text style={cardLook.note} text={item.totalRating ? `${item.totalRating} đánh giá` : 'Chưa đánh giá'} />
        </View>
      </Pressable>
      <View style={cardLook.foot}>
        <Button
          text={action}
          aria-label={`${action}: ${item.name}`}
          size="32"
          hierarchy="secondary-color"
          onPress={() => onQuickAction(item)}
        />
      </View>
    </View>
  )
})

const styles = StyleSheet.create({
  picture: { aspectRatio: 2.2, borderRadius: 10 },
  badge: { position: 'absolute', top: 5, right: 5 },
  name: { flexGrow: 1, marginTop: 4 },
})
