/*
 * Lays out one row for an item: the user's own reaction, the total, the number of comments and, if
 * asked for, a share button. The reactions come in as `reactionItem`, a choice goes out through
 * `onReactItem` together with the kind of item, and the changed item returns as a new property.
 * The only state held here is whether the list of people is open, which the total opens.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { getMyReaction, getObjReaction } from '@/record/comments/core/reactions'
import { useAppState } from '@/store'
import type { CommentState } from '../useComment'
import { ReactionTotal } from './BoxReaction'
import { ReactionButton } from './ReactionButton'
import { ReactionList } from './ReactionList'

type ReactionFrameProps = CommentState['reactionFrameProps'] & {
  /** The kind of item, as in its links. */
  typeUrl?: 'forum' | 'announcements'
  /**
   * Decides alone whether the share button shows; `onShare` without it has no effect.
   */
  isShare?: boolean
  onShare?: () => void
}

/** Under an announcement or a forum thread: the reactions on the item itself, and the number of its comments. */
export function ReactionFrame({
  reactionItem,
  totalCountComment,
  onReactItem,
  typeUrl = 'forum',
  isShare,
  onShare,
}: ReactionFrameProps) {
  const zeniId = useAppState(state => state.app.colleague?.zeniId)
  const [isListOpen, setIsListOpen] = useState(false)
  // `action_count` is spread in last because `getReactionList` may first show the user's own
  // reaction alone: of 12 reactions one person is listed, yet the total already says 12. An
  // undefined comment count gives an empty text rather than no element, since its `flex: 1` holds
  // the share button at the far end. A count of 0 is shown as a number.
  return (
    <View style={styles.frame}>
      <ReactionButton
        isLarge
        myAction={getMyReaction(reactionItem, zeniId)}
        isDisable={onReactItem.isBusy}
        onRespone={name => onReactItem(typeUrl, name)}
      />
      <ReactionTotal
        objReaction={{ ...getObjReaction(reactionItem), totalCount: reactionItem.action_count }}
        onOpenReactionList={() => setIsListOpen(true)}
      />
      <Text
        preset="App/Caption/12 - Regular"
        style={styles.count}
        text={totalCountComment === undefined ? '' : `${totalCountComment} bình luận`}
      />
      {isShare && (
        <Pressable aria-label="Chia sẻ" onPress={onShare}>
          <Icon name="share" size={18} color={colors.text.secondary} />
        </Pressable>
      )}
      <ReactionList isOpen={isListOpen} onClose={() => setIsListOpen(false)} users={reactionItem.action_users} />
    </View>
  )
}

const styles = StyleSheet.create({
  frame: {
    ...commonStyle.rowCenter,
    gap: 16,
    minHeight: 41,
    paddingVertical: 11,
    paddingHorizontal: 16,
    borderTopWidth: 1,
    borderColor: colors.separator.opaque,
  },
  count: { flex: 1, textAlign: 'right', color: colors.text.secondary },
})
