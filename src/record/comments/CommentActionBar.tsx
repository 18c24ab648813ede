import { memo } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Labelled } from '@/kit/icons/Labelled'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { BT_Action } from './BT_Action'
import type { ReactionName } from './core/reactions'
import { StillIcon } from './core/StillIcon'

type Summary = { listActionRender?: ReactionName[]; countReaction: number }

/** The most used reactions, the first on top, and how many people reacted. */
export const Reaction_view = ({
  listActionRender = [],
  countReaction,
  style,
}: Summary & { style?: StyleProp<ViewStyle> }) => (
  <Labelled aria-label={`${countReaction} cảm xúc`} style={[commonStyle.rowCenter, style]}>
    {listActionRender.map((name, place) => (
      <View key={name} style={[styles.face, { zIndex: 3 - place }, place > 0 && styles.under]}>
        <StillIcon name={name} size={20} />
      </View>
    ))}
    {Number(countReaction) !== 0 && (
      <Text preset="App/Caption/12 - Regular" color={colors.text.tertiary} text={` ${countReaction}`} />
    )}
  </Labelled>
)

type BarProps = {
  checkTypeAction: (chosen: string, current: string) => void
  myActions?: string
  isDisable?: boolean
  noEditable?: boolean
  goReply: (typeReply?: string) => void
  objReaction: Summary
  time: string
  extraStylesReaction?: StyleProp<ViewStyle>
  /** "replies_chill" for the reply that stands under a comment. */
  typeReply?: string
}

/** Under every comment and reply. */
export const CommentActionBar = memo(function CommentActionBar({ myActions = '', objReaction, ...bar }: BarProps) {
  return (
    <View style={styles.bar}>
      <BT_Action
        myActions={myActions}
        isDisable={bar.isDisable}
        onRespone={chosen => bar.checkTypeAction(chosen, myActions)}
      />
      {!bar.noEditable && (
        <Pressable onPress={() => bar.goReply(bar.typeReply)} style={styles.reply}>
          <Text preset="App/Caption/12 - Semi Bold" color={colors.text.disabled} text="Trả lời" />
        </Pressable>
      )}
      <Text preset="App/Caption/12 - Regular" color={colors.text.tertiary} text={bar.time} />
      {objReaction.countReaction !== 0 && (
        <Reaction_view {...objReaction} style={[styles.summary, bar.extraStylesReaction]} />
      )}
    </View>
  )
})

const styles = StyleSheet.create({
  bar: { ...commonStyle.rowCenter, flexWrap: 'wrap', columnGap: 10, paddingLeft: 12 },
  reply: { minHeight: 32, justifyContent: 'center' },
  summary: { marginLeft: 'auto' },
  face: { padding: 1, borderRadius: 11, backgroundColor: colors.background.primary },
  under: { marginLeft: -3 },
})
