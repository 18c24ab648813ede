/*
 * Draws the reactions of a comment in two forms: a full bar with time, reaction button and reply,
 * and a bare total. Both take the same summary, show its faces through one helper, and leave the
 * count out when nobody has reacted. Nothing is kept here: presses go to the handlers that the
 * parent passes in.
 */
import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import type { ReactionName, ReactionSummary } from '../core/reactions'
import { StillIcon } from '../core/StillIcon'
import { ReactionButton } from './ReactionButton'

export type ReplyMode = 'goReplyPageFocus' | 'reply'

type Summary = { objReaction: ReactionSummary; onOpenReactionList: () => void }

type BoxReactionProps = Summary & {
  myAction?: string
  time?: string
  typeReply?: ReplyMode
  noEditable?: boolean
  isDisable?: boolean
  /**
   * The second argument is the reaction the row was drawn with, so the handler can tell what the
   * new value replaces.
   */
  onReaction: (value: string | undefined, myAction: string | undefined) => void
  onReply: (typeReply: ReplyMode) => void
}

/**
 * The first place is 0, which is falsy, so the first face gets the plain ring and the later ones
 * the overlapping ring. Names serve as keys, so a summary must not list one twice.
 */
const faces = (names: ReactionName[]) =>
  names.map((name, place) => (
    <View key={name} style={place ? styles.nextRing : styles.ring}>
      <StillIcon name={name} size={14} />
    </View>
  ))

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
  // The count decides whether the summary shows, not the list of names. The reply button stays
  // visible without a `typeReply`, but a press then does nothing.
  const { totalCount, reactionArray } = objReaction
  return (
    <View style={styles.bar}>
      <Text preset="App/Caption/10 - Regular" color={colors.text.secondary} text={time} />
      <ReactionButton myAction={myAction} isDisable={isDisable} onRespone={value => on.onReaction(value, myAction)} />
      {!noEditable && (
        <Pressable disabled={isDisable} onPress={() => typeReply && on.onReply(typeReply)}>
          <Text preset="App/Caption/10 - Semi Bold" color={colors.text.secondary} text="Trả lời" />
        </Pressable>
      )}
      {totalCount > 0 && (
        <Pressable
          aria-label={`${totalCount} cảm xúc`}
          disabled={isDisable}
          onPress={on.onOpenReactionList}
          style={styles.count}
        >
          <Text preset="App/Caption/10 - Regular" style={styles.number} text={String(totalCount)} />
          {faces(reactionArray)}
        </Pressable>
      )}
    </View>
  )
}

/** The summary alone. */
export const ReactionTotal = ({ objReaction: { totalCount, reactionArray }, onOpenReactionList }: Summary) =>
  totalCount > 0 ? (
    <Pressable aria-label={`${totalCount} cảm xúc`} onPress={onOpenReactionList} style={styles.total}>
      <View style={commonStyle.rowCenter}>{faces(reactionArray)}</View>
      <Text preset="App/Caption/12 - Regular" color={colors.text.secondary} text={String(totalCount)} />
    </Pressable>
  ) : (
    <View />
  )

/**
 * A 14-point face plus a 1-point border on both sides is 16 across, so a radius of 8 makes a
 * circle. The white edge keeps overlapping faces apart.
 */
const ring = { borderWidth: 1, borderColor: colors.baseWhite, borderRadius: 8, backgroundColor: colors.baseWhite }
/**
 * The automatic left margin of `count` pushes the summary to the far end of the bar.
 */
const styles = StyleSheet.create({
  bar: { ...commonStyle.rowCenter, gap: 20, minHeight: 26, paddingLeft: 12 },
  count: { ...commonStyle.rowCenter, marginLeft: 'auto' },
  number: { marginRight: 4, color: colors.text.secondary },
  total: { ...commonStyle.rowCenter, gap: 8 },
  ring,
  nextRing: { ...ring, marginLeft: -4 },
})
