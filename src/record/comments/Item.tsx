import { memo } from 'react'
import { StyleSheet } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import { CommentRow } from './CommentRow'
import type { Comment } from './core/authors'
import { newestOf } from './core/order'
import type { ThreadSetting } from './thread'
import type { Change } from './UC'

type ItemProps = {
  item: Comment
  thread: ThreadSetting
  onChange: (id: string, change: Change) => void
  deleteItem: (comment: Comment) => void
  openCardProfile: (link: string) => void
}

/** A comment of the list, with its newest reply. */
export const Item = memo(function Item({ item, thread, onChange, deleteItem, openCardProfile }: ItemProps) {
  const { tokenID, moduleName, linkUrl, ...rest } = thread
  const openReplies = (toWrite?: { isFocus: true; type?: string }) =>
    open('ReplyComment', {
      ...rest,
      ...toWrite,
      data: { ...item, tokenID, moduleName, linkUrl },
      changeItem: changed => onChange(item.id, () => changed),
    })
  const row = {
    thread,
    onChange,
    onPressLink: openCardProfile,
    goReply: (type?: string) => openReplies({ isFocus: true, type }),
  }
  const reply = newestOf(item.replies?.data)
  const others = (item.replies?.totalCount ?? 0) - (reply ? 1 : 0)
  return (
    <CommentRow {...row} comment={item} onDeleted={deleteItem}>
      {others > 0 && (
        <Pressable onPress={() => openReplies()} style={styles.more}>
          <Text preset="App/Caption/12 - Semi Bold" color={colors.blue} text={`Xem thêm ${others} phản hồi khác`} />
        </Pressable>
      )}
      {reply && <CommentRow key={reply.id} {...row} comment={reply} isReply typeReply="replies_chill" />}
    </CommentRow>
  )
})

const styles = StyleSheet.create({
  more: { alignSelf: 'flex-start', justifyContent: 'center', minHeight: 32, paddingLeft: 12 },
})
