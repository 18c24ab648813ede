import { useCallback, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { SvgCP } from '@/kit/icons/sets/SvgCP'
import { Card } from '@/kit/page/Cards'
import { Loading } from '@/kit/states/Loading'
import { StateView } from '@/kit/states/StateView'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import type { Comment } from './core/authors'
import { EFilterComment } from './core/filter'
import { Item } from './Item'
import { KeepPlace } from './KeepPlace'
import { useCommentLink } from './links'
import { MoreComments } from './MoreComments'
import { ThreadChoices } from './ThreadChoices'
import { ESortComment, type Thread } from './useComments'

/** The card "Bình luận" at the end of an item's page. It scrolls with the page: it is no list of its own. */
export function Comments({ thread }: { thread: Thread }) {
  if (!thread.setting.tokenID) return null
  return (
    <Card title="Bình luận" right={<WriteLink thread={thread} />}>
      <ListComment thread={thread} />
    </Card>
  )
}

/** Brings up the input of a thread that is folded, and puts it away. */
export const WriteLink = ({ thread: { fold } }: { thread: Thread }) =>
  fold ? (
    <Pressable onPress={() => fold.setIsOpen(!fold.isOpen)}>
      <Text color={colors.blue} text={fold.isOpen ? 'Ẩn viết bình luận' : 'Viết bình luận'} />
    </Pressable>
  ) : null

/** The thread without its card. */
export function ListComment({ thread }: { thread: Thread }) {
  const { list, setting, sort } = thread
  const openLink = useCommentLink()
  // The same functions at every drawing, so that a change draws one row anew.
  const onLink = useRef<(link: string) => unknown>(openLink)
  onLink.current = thread.handlePressLink ?? openLink
  const openCardProfile = useCallback((link: string) => onLink.current(link), [])
  const deleteItem = useCallback(
    ({ id }: Comment) => list.remove(id, setting.filter === EFilterComment.fullList),
    [list.remove, setting.filter],
  )
  const isEmpty = !list.rows.length && !list.isLoading
  const isNewestFirst = sort === ESortComment.newest
  return (
    <View>
      <ThreadChoices thread={thread} />
      {isEmpty && list.failure ? (
        <StateView title="Chưa tải được bình luận" failure={list.failure} onRetry={list.reload} />
      ) : isEmpty ? (
        <View style={styles.empty}>
          <SvgCP.icon_no_comment />
          <Text color={colors.text.tertiary} text="Chưa có bình luận nào" />
        </View>
      ) : (
        <>
          {isNewestFirst && <MoreComments list={list} />}
          <KeepPlace pages={isNewestFirst ? list.pages : 0} scrollRef={thread.scrollRef}>
            {list.rows.map(item => (
              <Item
                key={item.id}
                item={item}
                thread={setting}
                onChange={list.change}
                {...{ deleteItem, openCardProfile }}
              />
            ))}
          </KeepPlace>
          {!isNewestFirst && <MoreComments list={list} text="Xem các bình luận sau" />}
        </>
      )}
      {openLink.isBusy && <Loading />}
    </View>
  )
}

const styles = StyleSheet.create({ empty: { ...commonStyle.center, gap: 8, minHeight: 150, paddingVertical: 12 } })
