import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { isOurService } from '@/core/hosts'
import { timeSince } from '@/core/time/timeAgo'
import { Pressable } from '@/kit/buttons/Pressable'
import { ColorIcons } from '@/kit/icons/ColorIcons'
import { Icons } from '@/kit/icons/Icons'
import { renditionOf } from '@/kit/media/AsyncImage'
import { CacheImage } from '@/kit/media/CacheImage'
import { AvatarCustom } from '@/kit/people/AvatarDefault'
import { settingApp } from '@/kit/settingApp'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors, commonStyle } from '@/kit/tokens'
import { convertReactionDetail, getObjReaction } from '@/record/comments/core/reactions'
import { getAvatarDefault, getNameImage } from '@/services/avatars'
import { useColleague } from '@/services/hr/useColleague'
import type { ForumThread } from '@/services/ic/thread'
import { card } from './card'

type PostCardProps = {
  post: ForumThread
  /** Of comments; nothing until it is known. */
  count?: number
  onPress: (post: ForumThread) => void
  onPressMore: (post: ForumThread) => void
}

export const PostCard = memo(({ post, count, onPress, onPressMore }: PostCardProps) => {
  const { name, groupName, banner, createdBy, createdByName, createdAt } = post
  // Most posts say who wrote them.
  const userCreate = useColleague(createdByName ? undefined : createdBy)
  const author = createdByName || userCreate?.fullName || ''
  return (
    <View style={card}>
      <Pressable onPress={() => onPress(post)} style={styles.post}>
        <View style={styles.head}>
          <AvatarCustom userInfo={{ name: author, picture: getAvatarDefault(createdBy) }} size={40} />
          <View style={styles.names}>
            <Text style={styles.medium} numberOfLines={1} text={author} />
            <View style={commonStyle.rowCenter}>
              <Text
                preset="App/Caption/12 - Regular"
                color={colors.text.secondary}
                numberOfLines={1}
                style={styles.group}
                text={groupName}
              />
              <Text preset="App/Caption/12 - Regular" color={colors.text.tertiary} style={styles.time}>
                {!!createdAt && ` · ${timeSince(createdAt)} trước`}
              </Text>
            </View>
          </View>
        </View>
        <Text preset="App/Heading/H2" numberOfLines={3} style={styles.title} text={name} />
        {!!banner && (
          <View style={styles.picture}>
            <CacheImage
              key={banner}
              isQuiet
              source={{ uri: isOurService(banner) ? renditionOf(banner, 'large') : banner }}
              cacheKey={`${post.id}-${getNameImage(banner)}-post`}
              resizeMode="cover"
              style={StyleSheet.absoluteFill}
            />
          </View>
        )}
        <View style={styles.foot}>
          <Reactions action={post.action} />
          <Text
            preset="App/Caption/12 - Regular"
            color={colors.text.tertiary}
            text={typeof count === 'number' ? `${count} bình luận` : ''}
          />
        </View>
      </Pressable>
      <Pressable aria-label="Tuỳ chọn" onPress={() => onPressMore(post)} style={styles.more}>
        {Icons.dots_horizontal(20, colors.text.tertiary)}
      </Pressable>
    </View>
  )
})

/** The most frequent reactions, and how many there are. */
function Reactions({ action }: Pick<ForumThread, 'action'>) {
  const { reactionArray } = getObjReaction({
    action_users: action?.map(({ type }) => ({ type: convertReactionDetail(type) })),
  })
  return (
    <View style={styles.reactions}>
      {reactionArray.map(name => (
        <View key={name}>{ColorIcons[name](18)}</View>
      ))}
      <Text preset="App/Caption/12 - Regular" color={colors.text.tertiary} text={String(action?.length || '')} />
    </View>
  )
}

const styles = StyleSheet.create({
  post: { paddingTop: 14, borderRadius: borderRadius.card, overflow: 'hidden' },
  head: { ...commonStyle.rowCenter, gap: 12, paddingLeft: 16, paddingRight: 48 },
  more: { position: 'absolute', top: 24, right: 16 },
  names: { flex: 1 },
  medium: { fontWeight: '500' },
  group: { fontWeight: '500', flexShrink: 1 },
  time: { flexShrink: 0 },
  title: { paddingHorizontal: 16, marginVertical: 12 },
  picture: {
    height: settingApp.scale(192),
    backgroundColor: colors.background.tertiary,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: colors.separator.opaque,
  },
  foot: { ...commonStyle.flexRowCenterBetween, minHeight: 44, paddingHorizontal: 16 },
  reactions: { ...commonStyle.rowCenter, gap: 4 },
})
