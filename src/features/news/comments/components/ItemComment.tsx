/*
 * Draws the rows of a thread, a comment or an indented reply, and the grey lines that join them.
 * `ItemComment` draws the newest reply through `ItemReply` when it is given a way to open the
 * others, and puts a link to those in between. Both are memoised, so a caller has to keep
 * `setting` and the callbacks the same objects for unchanged rows to be skipped.
 */
import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Avatar } from '@/kit/people/Avatar'
import { Text } from '@/kit/text/Text'
import { colors, dimensions } from '@/kit/tokens'
import type { Comment } from '@/record/comments/core/authors'
import { newestOf } from '@/record/comments/core/order'
import { getAvatar } from '@/services/avatars'
import type { ShownComment } from '../thread'
import { CommentBody, type RowSetting } from './CommentBody'

/**
 * Width of a comment's picture; the lines below are placed from it, so they follow the scale of
 * the screen.
 */
const column = Math.round(dimensions.scale(32))

/**
 * An empty `photo` falls back to the picture found by the author's id.
 */
const avatarOf = ({ created_By: { id, name, photo } }: Comment, size: number) => (
  <Avatar picture={photo || getAvatar(id, 'small')} name={name} size={size} />
)

type ItemCommentProps = {
  item: ShownComment
  setting: RowSetting
  /** A line leads down to the replies. */
  hasReply: boolean
  /** With it the newest reply stands under the comment, and a link leads to the others. */
  onOpenReplies?: (item: Comment) => void
}

export const ItemComment = memo(({ item, setting, hasReply, onOpenReplies }: ItemCommentProps) => {
  // Without `onOpenReplies` neither a reply nor the link is drawn.
  const reply = onOpenReplies && newestOf(item.replies?.data)
  // The reply already in view is not counted again: of 5 replies with one shown the link offers 4
  // more, and of 1 shown the link goes. When a reply follows the link, a straight line passes it
  // by; otherwise an elbow ends there.
  const others = (item.replies?.totalCount ?? 0) - (reply ? 1 : 0)
  return (
    <>
      <View style={styles.comment}>
        {avatarOf(item, column)}
        {hasReply && <View style={styles.lineDown} />}
        <CommentBody item={item} setting={setting} />
      </View>
      {onOpenReplies && others > 0 && (
        <Pressable onPress={() => onOpenReplies(item)} reach={32} style={styles.others}>
          <View style={reply ? styles.line : styles.elbow} />
          <Text
            preset="App/Caption/12 - Semi Bold"
            color={colors.text.accent}
            text={reply ? `Xem thêm ${others} phản hồi` : `Xem ${others} phản hồi`}
          />
        </Pressable>
      )}
      {reply && <ItemReply item={reply} parent={item} setting={setting} isLastComment />}
    </>
  )
})

type ItemReplyProps = { item: ShownComment; parent?: Comment; setting: RowSetting; isLastComment: boolean }

/**
 * The elbow leads to the picture. A reply that is not the last adds a line over its full height,
 * which carries on to the next.
 */
export const ItemReply = memo(({ item, parent, setting, isLastComment }: ItemReplyProps) => (
  <View style={styles.reply}>
    {!isLastComment && <View style={styles.line} />}
    <View style={styles.elbow} />
    {avatarOf(item, 28)}
    <CommentBody item={item} parent={parent} setting={setting} />
  </View>
))

/**
 * Centres a line of 2 under the picture: with a column of 32 it starts at 15 + 16 = 31, and the
 * picture's middle is at 16 + 16 = 32.
 */
const onLine = { position: 'absolute', top: 0, left: 15 + column / 2, borderColor: colors.gray30 } as const
const line = { ...onLine, bottom: 0, borderLeftWidth: 2 }
/**
 * The 25 is the elbow's width, so the elbow ends where the reply's picture begins.
 */
const indent = onLine.left + 25

/**
 * `lineDown` begins 4 below the picture, which ends at 6 + `column`. The elbow's lower border,
 * between 15 and 17, meets the middle of a reply's picture at 2 + 14 = 16; a change of either size
 * or padding moves them apart.
 */
const styles = StyleSheet.create({
  comment: { flexDirection: 'row', gap: 8, paddingHorizontal: 16, paddingTop: 6 },
  reply: { flexDirection: 'row', gap: 8, paddingLeft: indent, paddingRight: 16, paddingTop: 2 },
  others: { paddingLeft: indent + 4, paddingTop: 6, paddingBottom: 8 },
  line,
  lineDown: { ...line, top: column + 10 },
  elbow: { ...onLine, width: 25, height: 17, borderLeftWidth: 2, borderBottomWidth: 2, borderBottomLeftRadius: 20 },
})
