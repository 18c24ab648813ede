import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { SvgCP } from '@/kit/icons/sets/SvgCP'
import { AvatarGroup } from '@/kit/people/AvatarGroup'
import { settingApp } from '@/kit/settingApp'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import { getAvatar } from '@/services/avatars'
import type { ThreadVote } from '@/services/ic/threadPoll'
import { IconTrue, IconWrong } from './marks'
import { percentOf, percentText, votersOf } from './tally'

const MAX_AVATAR_SHOW = 2
const AVATAR_SIZE = 16
const radius = 12

/** The frame of a poll or of a card of questions; `note` says when it ends. */
export const BallotCard = ({ title, note, children }: { title: string; note: string; children: ReactNode }) => (
  <View role="group" aria-label={title} style={styles.card}>
    <Text role="heading" level={2} preset="App/Heading/H3" text={title} />
    {children}
    {!!note && <Text preset="App/Caption/12 - Regular" color={colors.text.secondary} text={note} />}
  </View>
)

type OptionRowProps = {
  name: string
  isMultiple?: boolean
  isChecked: boolean
  disabled?: boolean
  onPress: () => void
}

function markOf(isMultiple: boolean | undefined, isChecked: boolean) {
  const color = settingApp.blueSky
  if (isMultiple) return isChecked ? SvgCP.iconCheckBox2({ size: 24, color }) : SvgCP.iconUnCheckBox2({ size: 24 })
  return isChecked ? SvgCP.iconRadioChecked({ size: 20, color }) : SvgCP.iconRadioNew({ size: 20 })
}

/** Something to choose. */
export const OptionRow = ({ name, isMultiple, isChecked, ...press }: OptionRowProps) => (
  <Pressable
    role={isMultiple ? 'checkbox' : 'radio'}
    aria-checked={isChecked}
    {...press}
    style={styles.row}
    pressedStyle={styles.pressed}
  >
    {markOf(isMultiple, isChecked)}
    <Text style={styles.name} text={name || '-'} />
  </Pressable>
)

type ResultRowProps = {
  name: string
  votes: ThreadVote[] | null
  count: number
  totalVote: number
  isMine: boolean
  isAnonymous?: boolean
  /** Left out where no answer is the right one. */
  isCorrect?: boolean
}

const getIndicateStyles = (percent: number, isMine: boolean) => ({
  width: `${percent}%` as const,
  backgroundColor: isMine ? colors.blue10 : colors.gray20,
  ...(percent === 100 && { borderRadius: radius }),
})

/** How many chose it, and who. */
export function ResultRow({ name, votes, count, totalVote, isMine, isAnonymous, isCorrect }: ResultRowProps) {
  const percent = percentOf(count, totalVote)
  const share = percentText(percent)
  const voters = votersOf(votes)
  const hasResult = isCorrect !== undefined
  const label = [name, share, isMine && 'bạn đã chọn', isCorrect && 'đáp án đúng'].filter(Boolean).join(', ')
  const content = (
    <>
      {count > 0 && <View style={[styles.bar, getIndicateStyles(percent, isMine)]} />}
      <View style={styles.result}>
        {isCorrect ? <IconTrue /> : hasResult && isMine && <IconWrong />}
        {/* The blank parts it from the share, as the label does: people who speak to their device say what they read. */}
        <Text preset={isMine ? 'App/Body/14 - Semi Bold' : undefined} style={styles.name} text={`${name || '-'} `} />
        {!isAnonymous && voters.length > 0 && (
          <AvatarGroup
            listAvatar={voters.slice(0, MAX_AVATAR_SHOW)}
            amountOfAvatar={MAX_AVATAR_SHOW}
            size={AVATAR_SIZE}
            fontSize={10}
            isHideAddButton
            getAvatar={getAvatar}
          />
        )}
        <Text preset="App/Body/14 - Semi Bold" color={colors.text.accent} text={share} />
        {!isAnonymous && <Icon name="chevron_right" size={20} color={colors.text.tertiary} />}
      </View>
    </>
  )
  if (isAnonymous) return <View style={styles.frame}>{content}</View>
  const showVoters = () =>
    open('DetailVoteResult', {
      votes: voters,
      title: name,
      subTitle: `${share}・${count} người trả lời`,
      ...(hasResult && { hasResult, isCorrectResult: isCorrect }),
    })
  return (
    <Pressable aria-label={label} onPress={showVoters} style={styles.frame}>
      {content}
    </Pressable>
  )
}

const frame = { borderWidth: 1, borderColor: colors.separator.opaque, borderRadius: radius }
const line = { ...commonStyle.rowCenter, gap: 8, minHeight: 44, paddingHorizontal: 12, paddingVertical: 8 }
const styles = StyleSheet.create({
  card: { ...frame, gap: 8, padding: 12 },
  frame: { ...frame, overflow: 'hidden' },
  row: { ...frame, ...line, minHeight: 46, backgroundColor: colors.background.primary },
  result: line,
  pressed: { backgroundColor: colors.background.secondary },
  name: { flex: 1 },
  bar: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: 0,
    borderTopLeftRadius: radius,
    borderBottomLeftRadius: radius,
  },
})
