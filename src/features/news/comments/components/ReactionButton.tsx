/*
 * Renders the control that shows and changes the user's own reaction. A tap reports `like` when
 * there is none and nothing when there is one; the picker reports a name, and picking the current
 * one again also takes it back. No reaction is held here: the choice goes out through `onRespone`,
 * and the new look comes back in with `myAction`.
 */
import { StyleSheet } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { ReactionPicker, useReactionPicker } from '@/record/comments/core/ReactionPicker'
import { isReaction, type ReactionName, reactionLabels } from '@/record/comments/core/reactions'
import { StillIcon } from '@/record/comments/core/StillIcon'

type ReactionButtonProps = {
  myAction?: string
  isDisable?: boolean
  /** Without a name the reaction is taken back. */
  onRespone: (name?: ReactionName) => void
  /** With its icon, for the item itself. */
  isLarge?: boolean
}

const inks: Record<string, string> = { like: colors.text.accent, love: colors.text.negative }

/** A tap likes or takes the reaction back; a long press offers all seven. */
export function ReactionButton({ myAction, isDisable, onRespone, isLarge }: ReactionButtonProps) {
  const picker = useReactionPicker()
  // An action that isn't a known reaction becomes undefined here, so label and icon fall back to
  // `like` and `thumbs_up`. `myAction` itself still counts as given: the next tap takes it back.
  const own = isReaction(myAction) ? myAction : undefined
  // Any action without an entry in `inks` gets the warning color, an unknown one too; only a
  // missing action is secondary.
  const color = myAction ? (inks[myAction] ?? colors.labels.warning) : colors.text.secondary
  return (
    <>
      <Pressable
        {...(!isDisable && picker.opens)}
        aria-label={myAction && `Bỏ cảm xúc ${reactionLabels[own ?? 'like']}`}
        disabled={isDisable}
        onPress={() => onRespone(myAction ? undefined : 'like')}
        style={styles.button}
      >
        {isLarge && <StillIcon name={own ?? 'thumbs_up'} size={18} color={own ? undefined : color} />}
        <Text
          preset={isLarge ? 'App/Caption/12 - Semi Bold' : 'App/Caption/10 - Semi Bold'}
          color={color}
          text={reactionLabels[own ?? 'like']}
        />
      </Pressable>
      {picker.at !== undefined && (
        <ReactionPicker
          at={picker.at}
          current={myAction}
          onPick={name => onRespone(name === myAction ? undefined : (name as ReactionName))}
          onClose={picker.close}
        />
      )}
    </>
  )
}

const styles = StyleSheet.create({ button: { ...commonStyle.rowCenter, gap: 6 } })
