/*
 * Draws the bar under a comment, with its time, reaction button, reply word and total of
 * reactions, and offers the total by itself as a second component. Neither keeps state: the counts
 * arrive ready in `objReaction` and presses go out through callbacks. At a total of zero both
 * leave out faces and number, but `ReactionTotal` still puts an empty `View` there, so its parent
 * goes on laying out a child in that place.
 */
import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import type { ReactionSummary } from '@/record/comments/core/reactions'
import { Faces } from './Faces'
import { ReactionButton } from './ReactionButton'

export type ReplyMode = 'goReplyPageFocus' | 'reply'

type Summary = { objReaction: ReactionSummary; onOpenReactionList: () => void }

type BoxReactionProps = Summary & {
  /**
   * Marks the button and is handed back as the second argument of `onReaction`.
   */
  myAction?: string
  time?: string
  /**
   * Without it the reply word is still drawn, but a press on it does nothing.
   */
  typeReply?: ReplyMode
  noEditable?: boolean
  isDisable?: boolean
  /**
   * Gets the new reaction first and the one held before the press second, so the receiver sees the
   * whole change.
   */
  onReaction: (value: string | undefined, myAction: string | undefined) => void
  onReply: (typeReply: ReplyMode) => void
}

/** Under a comment: its time, the user's reaction, the way to reply, and how others reacted. */
export function BoxReaction({
  objReaction,
  myAction,
  time,
  typeReply,
  noEditable,
  isDisable,
  ...on
}: BoxReactionProps) {
  const { totalCount, reactionArray } = objReaction
  return (
    <View style={styles.bar}>
      <Text preset="App/Caption/10 - Regular" color={colors.text.secondary} text={time} />
      <ReactionButton myAction={myAction} isDisable={isDisable} onRespone={value => on.onReaction(value, myAction)} />
      {!noEditable && (
        <Text
          role="button"
          preset="App/Caption/10 - Semi Bold"
          aria-disabled={isDisable}
          onPress={() => !isDisable && typeReply && on.onReply(typeReply)}
          style={styles.reply}
          text="Trả lời"
        />
      )}
      {totalCount > 0 && (
        <Pressable
          aria-label={`${totalCount} cảm xúc`}
          disabled={isDisable}
          onPress={on.onOpenReactionList}
          style={styles.count}
        >
          <Text preset="App/Caption/10 - Regular" style={styles.number} text={String(totalCount)} />
          <Faces names={reactionArray} />
        </Pressable>
      )}
    </View>
  )
}

/** The summary alone. */
export const ReactionTotal = ({ objReaction: { totalCount, reactionArray }, onOpenReactionList }: Summary) =>
  totalCount > 0 ? (
    <Pressable aria-label={`${totalCount} cảm xúc`} onPress={onOpenReactionList} style={styles.total}>
      <Faces names={reactionArray} />
      <Text preset="App/Caption/12 - Regular" color={colors.text.secondary} text={String(totalCount)} />
    </Pressable>
  ) : (
    <View />
  )

/**
 * The negative margins of `reply` cancel its paddings, 15 against -15 and 8 against -8: the area
 * to press grows while the bar keeps its height and gaps. The automatic margin of `count` pushes
 * the total to the far right of its line.
 */
const styles = StyleSheet.create({
  bar: { ...commonStyle.rowCenter, flexWrap: 'wrap', columnGap: 20, minHeight: 26, paddingLeft: 12 },
  // A word alone is lighter than a button around it; its padding gives the finger its 44 points.
  reply: {
    paddingVertical: 15,
    marginVertical: -15,
    paddingHorizontal: 8,
    marginHorizontal: -8,
    color: colors.text.secondary,
  },
  count: { ...commonStyle.rowCenter, marginLeft: 'auto' },
  number: { marginRight: 4, color: colors.text.secondary },
  total: { ...commonStyle.rowCenter, gap: 8 },
})
