import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { CacheImage } from '@/kit/media/CacheImage'
import { Card } from '@/kit/page/Cards'
import { Avatar } from '@/kit/people/Avatar'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors, commonStyle } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import { getAvatarDefault, resizeLinkImg } from '@/services/avatars'
import type { LearningSubject } from '@/services/ic/learning/subject'
import { GetTextLearningType } from '../common/statuses'
import { fixedPicture } from '../common/tables'
import { Star } from '../ratings/RatingView'
import { authorIdOf } from './subjectRules'

export const openRatings = ({ id, name }: LearningSubject, hasNoTurn?: boolean) =>
  open('SubjectRating', { subject_id: id, subject_name: name, hasNoTurn })

/** With its folders: many pictures are called "cover.png", and uploaded ones end in their version alone, "…/81/1". */
const pictureName = (uri: string) => uri.split(/[?#]/)[0]?.split('/').slice(-3).join('-')

type GeneralInfoProps = { item: LearningSubject; averageRate: string; onItemPress: () => void }

/** The subject's picture and name, who is in charge of it, and how it is rated. */
export function GeneralInfo({ item, averageRate, onItemPress }: GeneralInfoProps) {
  const uri = resizeLinkImg(item.image) || fixedPicture('subject')
  const author = item.author?.fullName || 'AB'
  const facts = [item.code, GetTextLearningType[item.learningType ?? 0], item.version && `Phiên bản ${item.version}`]
  return (
    <Card>
      <View aria-hidden style={styles.frame}>
        <CacheImage
          key={uri}
          isQuiet
          applyFor="lnd"
          source={{ uri }}
          cacheKey={`lnd-${pictureName(uri)}`}
          style={styles.picture}
        />
      </View>
      <Text style={styles.label} text={facts.filter(Boolean).join(' · ')} />
      <Text role="heading" aria-level={2} preset="App/Heading/H2" text={item.name} />
      <View style={styles.row}>
        <Avatar name={author} picture={getAvatarDefault(authorIdOf(item))} />
        <View style={styles.author}>
          <Text style={styles.label} text="Người phụ trách" />
          <Text numberOfLines={1} style={styles.value} text={author} />
        </View>
        <Pressable onPress={onItemPress} style={styles.rating}>
          <Text style={styles.label} text="Đánh giá" />
          <View style={styles.average}>
            <Text color={colors.blue} style={styles.value} text={averageRate} />
            <Star size={20} />
          </View>
        </Pressable>
      </View>
    </Card>
  )
}

const styles = StyleSheet.create({
  frame: {
    width: '100%',
    aspectRatio: 16 / 9,
    marginTop: 8,
    marginBottom: 12,
    overflow: 'hidden',
    borderRadius: borderRadius.element,
    backgroundColor: colors.gray20,
  },
  picture: { width: '100%', height: '100%' },
  row: { ...commonStyle.rowCenter, gap: 12, paddingTop: 12, paddingBottom: 8 },
  author: { flex: 7 },
  rating: { flex: 3, alignItems: 'flex-end' },
  average: { ...commonStyle.rowCenter, gap: 4 },
  label: { ...commonStyle.caption_12_Regular, color: colors.labels.tertiary },
  value: { fontWeight: '600' },
})
