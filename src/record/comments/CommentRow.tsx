import { memo, type ReactNode, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { isSameId } from '@/core/isSameId'
import { useAction } from '@/core/load/useAction'
import { formatSpaceComment } from '@/core/text/html'
import { fromNowText } from '@/core/time/timeAgo'
import { Pressable } from '@/kit/buttons/Pressable'
import { SafeHtml } from '@/kit/html/SafeHtml'
import { withLinks } from '@/kit/html/withLinks'
import { Icon } from '@/kit/icons/Icon'
import { Avatar } from '@/kit/people/Avatar'
import { showPerson } from '@/kit/people/PersonRow'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors, commonStyle } from '@/kit/tokens'
import { getAvatarDefault } from '@/services/avatars'
import { useAppState } from '@/store'
import { CommentActionBar } from './CommentActionBar'
import { CommentOptions } from './CommentOptions'
import { Attachment } from './core/Attachment'
import type { Comment } from './core/authors'
import { getMyReaction, getObjReaction } from './core/reactions'
import { changedAt, deletionText } from './core/records'
import type { ThreadSetting } from './thread'
import { type Change, callApiCheckAction, getSource } from './UC'

type CommentRowProps = {
  comment: Comment
  thread: ThreadSetting
  onChange: (id: string, change: Change) => void
  /** With it, its writer may edit and delete the comment here. */
  onDeleted?: (comment: Comment) => void
  onPressLink: (link: string) => void
  goReply: (typeReply: string | undefined, answered: Comment) => void
  typeReply?: string
  isReply?: boolean
  /** Its replies. */
  children?: ReactNode
}

/** One comment or reply, with all that can be done to it. */
export const CommentRow = memo(function CommentRow({
  comment,
  thread,
  onChange,
  onDeleted,
  isReply,
  children,
  ...row
}: CommentRowProps) {
  const me = useAppState(state => state.app.colleague)
  // Until they are first asked for, a row draws no sheets.
  const [hasOptions, setHasOptions] = useState<boolean>()
  const react = useAction(async (name: string) => ({ change: await callApiCheckAction(name, comment, me!, thread) }), {
    onSaved: ({ change }) => change && onChange(comment.id, change),
  })
  const { created_By: author, isDelete, created_At, updated_At } = comment
  const position = [author.jobtitleName, author.departmentName].filter(Boolean).join(' tại ')
  const isOwn = !!onDeleted && !isDelete && isSameId(author.id, me?.zeniId)
  const file = !isDelete && getSource(comment)
  const { reactionArray, totalCount } = getObjReaction(comment)
  const isEdited = !isDelete && !!updated_At && updated_At !== created_At
  return (
    <View style={styles.row}>
      <Pressable
        aria-label={`Hồ sơ của ${author.name || 'người viết'}`}
        disabled={!author.id}
        onPress={() => showPerson(author.id)}
      >
        <Avatar size={isReply ? 28 : 36} name={author.name} picture={author.id ? getAvatarDefault(author.id) : ''} />
      </Pressable>
      <View style={styles.body}>
        <View style={[styles.bubble, isDelete && styles.deleted]}>
          <View style={isOwn && styles.besideOptions}>
            <Text preset="App/Body/14 - Semi Bold" text={author.name} />
            {!!position && (
              <Text preset="App/Caption/12 - Regular" color={colors.text.tertiary} numberOfLines={2} text={position} />
            )}
          </View>
          {isDelete ? (
            <Text preset="App/Caption/12 - Regular" color={colors.text.tertiary} text={deletionText(comment)} />
          ) : (
            <SafeHtml html={withLinks(formatSpaceComment(comment.content) ?? '')} onPressLink={row.onPressLink} />
          )}
          {isOwn && (
            <Pressable aria-label="Tùy chọn bình luận" onPress={() => setHasOptions(true)} style={styles.options}>
              <Icon name="dots_horizontal" size={20} color={colors.text.tertiary} />
            </Pressable>
          )}
        </View>
        {file && <Attachment file={file} />}
        {!isDelete && (
          <CommentActionBar
            checkTypeAction={name => react(name)}
            myActions={getMyReaction(comment, me?.zeniId)}
            isDisable={react.isBusy}
            noEditable={thread.noEditable}
            goReply={typeReply => row.goReply(typeReply, comment)}
            typeReply={row.typeReply}
            objReaction={{ listActionRender: reactionArray, countReaction: totalCount }}
            time={fromNowText(created_At)}
          />
        )}
        {isEdited && (
          <Text
            preset="App/Caption/12 - Regular"
            color={colors.text.tertiary}
            style={styles.note}
            text={`Đã chỉnh sửa lúc ${changedAt(comment)}.`}
          />
        )}
        {children}
      </View>
      {hasOptions !== undefined && onDeleted && (
        <CommentOptions
          {...{ comment, thread, onChange, onDeleted }}
          isOpen={hasOptions}
          onClose={() => setHasOptions(false)}
        />
      )}
    </View>
  )
})

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: 8, paddingTop: 8 },
  body: { flex: 1 },
  bubble: {
    gap: 4,
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderRadius: borderRadius.card,
    backgroundColor: colors.background.secondary,
  },
  deleted: { borderWidth: 1, borderStyle: 'dashed', borderColor: colors.gray40, backgroundColor: 'transparent' },
  besideOptions: { paddingRight: 28 },
  options: { ...commonStyle.center, position: 'absolute', top: 0, right: 0, width: 44, height: 40 },
  note: { paddingLeft: 12, paddingVertical: 2 },
})
