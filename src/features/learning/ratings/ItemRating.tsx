import { memo } from 'react'
import { Image, StyleSheet, View } from 'react-native'
import { fromNowText } from '@/core/time/timeAgo'
import { Pressable } from '@/kit/buttons/Pressable'
import { Avatar } from '@/kit/people/Avatar'
import { imageApp } from '@/kit/pictures/imageApp'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { getAvatarDefault } from '@/services/avatars'
import type { LndRating } from '@/services/ic/learning/rating'
import { RatingView } from './RatingView'

type ItemRatingProps = {
  item: LndRating
  /** It is about a lecturer, and names the subject. */
  lecturerType?: boolean
  enableTouch?: boolean
  onLongPress?: (item: LndRating) => void
}

/** One rating: a row from edge to edge of a white page. */
export const ItemRating = memo(({ item, lecturerType, enableTouch, onLongPress }: ItemRatingProps) => {
  const author = item.createByInfo?.zeniId ? item.createByInfo : undefined
  const time = item.updatedAt || item.createdAt
  const Box = enableTouch ? Pressable : View
  return (
    <Box {...(enableTouch && { onLongPress: () => onLongPress?.(item) })} style={styles.row}>
      {author ? (
        <Avatar name={author.fullName} picture={getAvatarDefault(author.zeniId)} />
      ) : (
        <Image aria-hidden source={imageApp.anonymousAvatar} style={styles.anonymous} />
      )}
      <View style={styles.content}>
        <View style={styles.top}>
          <Text numberOfLines={1} style={styles.name} text={author ? author.fullName : 'Đánh giá ẩn danh'} />
          {!!time && <Text style={styles.time} text={fromNowText(time)} />}
        </View>
        <RatingView readonly starSize={22} rating={item.rating} />
        {lecturerType && !!item.subject?.name && <Text style={styles.tag} text={item.subject.name} />}
        {!!item.description && <Text color={colors.labels.secondary} text={item.description} />}
      </View>
    </Box>
  )
})

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12, paddingHorizontal: 16, paddingVertical: 12 },
  anonymous: { width: 40, height: 40, borderRadius: 20 },
  content: { flex: 1, gap: 4 },
  top: { ...commonStyle.rowCenter, gap: 8 },
  name: { flex: 1, fontWeight: '600' },
  time: { ...commonStyle.caption_12_Regular, color: colors.labels.tertiary },
  tag: {
    ...commonStyle.caption_12_Regular,
    alignSelf: 'flex-start',
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: 6,
    color: colors.gray70,
    backgroundColor: colors.gray20,
  },
})
