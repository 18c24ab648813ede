import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { ELNDAndSubjectTabType as Tab } from '@/services/ic/learning/codes'
import type { SubjectEntry } from '@/services/ic/learning/subject'
import { ProgressBar } from '../../common/ProgressBar'
import { GetTextLearningType } from '../../common/statuses'
import { cardLook, cardOf } from '../items/cardLook'
import { standingOf } from '../items/standing'
import { openSubject } from '../openEntry'
import { checkPercent } from '../rules'

const endings: Record<number, { icon: 'check_circle' | 'clock'; text: string } | undefined> = {
  [Tab.Complete]: { icon: 'check_circle', text: 'Đạt hoàn thành môn học' },
  [Tab.NotAchieved]: { icon: 'clock', text: 'Không đạt môn học' },
}

/** The card is one button: what looks like a second one at its foot does the same. */
export const MySubjectCard = memo(({ item }: { item: SubjectEntry }) => {
  const standing = standingOf(item)
  if (!standing) return null
  const ending = endings[item.tabType ?? 0]
  const isStudying = item.tabType === Tab.Studying
  const facts = [GetTextLearningType[item.learningType ?? 0], `${item.totalMember ?? 0} Lượt học`]
  return (
    <Pressable onPress={() => openSubject(item)} style={[cardLook.body, cardOf()]}>
      {ending && (
        <View style={[styles.ending, { backgroundColor: standing.backgroundColor }]}>
          <Icon name={ending.icon} size={16} color={standing.color} />
          <Text preset="App/Caption/12 - Semi Bold" color={standing.color} text={ending.text} />
        </View>
      )}
      <Text numberOfLines={isStudying ? undefined : 2} style={cardLook.title} text={item.name} />
      <Text style={cardLook.fact} text={facts.filter(Boolean).join(' • ')} />
      {isStudying ? <LessonsDone {...item} /> : <RatingLine {...item} />}
      <View style={ending ? styles.link : styles.button}>
        <Text preset="App/Body/14 - Semi Bold" color={ending ? '#2161CC' : colors.baseWhite} text={standing.action} />
      </View>
    </Pressable>
  )
})

const LessonsDone = ({ totalLessonCompleted, totalLesson }: SubjectEntry) => (
  <View style={styles.done}>
    <ProgressBar share={checkPercent(totalLessonCompleted, totalLesson) / 100} height={3} track="#E8EAED" />
    <View style={cardLook.ends}>
      <Text style={cardLook.fact} text="Hoàn thành" />
      <Text text={`${totalLessonCompleted ?? 0}/${totalLesson ?? 0} bài`} />
    </View>
  </View>
)

function RatingLine({ scoreRating = 0, totalRating }: SubjectEntry) {
  const isRated = scoreRating > 0
  return (
    <View style={cardLook.line}>
      <Icon name="star_01_fill" size={20} color={isRated ? '#FDBD41' : colors.gray40} />
      <Text text={isRated ? `${scoreRating.toFixed(1)} (${totalRating ?? 0} đánh giá)` : '0.0 (Chưa đánh giá)'} />
    </View>
  )
}

const styles = StyleSheet.create({
  ending: { ...cardLook.line, alignSelf: 'flex-start', paddingHorizontal: 8, paddingVertical: 4, borderRadius: 6 },
  done: { gap: 6, marginTop: 6 },
  button: { ...commonStyle.center, minHeight: 40, marginTop: 6, borderRadius: 10, backgroundColor: colors.blue },
  link: { alignItems: 'center', marginTop: 6, paddingTop: 12, borderTopWidth: 1, borderColor: colors.separator.opaque },
})
