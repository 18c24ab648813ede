/*
 * Draws one ticket as a card for both lists: number and status, the employee unless it's the
 * reader's own, then date, period and reason. An own ticket shows the stage of its approval
 * instead of a person. The list decides what a press does and which buttons stand below, so the
 * card itself changes no ticket.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Fact, Facts } from '@/kit/page/Fact'
import { Avatar } from '@/kit/people/Avatar'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors, commonStyle } from '@/kit/tokens'
import { getAvatar } from '@/services/avatars'
import { EOvertimeStatus, type OvertimeTicket } from '@/services/hr/overtime'
import { useColleague } from '@/services/hr/useColleague'
import { StandingText } from '../shared/InfoUser'
import { clockText, dayOf, hoursText, reasonOf } from '../shared/period'
import { ARRAY_STATUS, ownerOf, ownStanding } from '../shared/stages'

type ItemListProps = {
  ticket: OvertimeTicket
  /** The reader's own: it shows its stage instead of its employee. */
  isOwn?: boolean
  onPress: () => void
  /** Buttons. */
  children?: ReactNode
}

/** The card of a ticket. Its period is the approved one, once there is one. */
export function ItemList({ ticket, isOwn, onPress, children }: ItemListProps) {
  // A status without an entry of its own takes the look of the first, so the card still draws.
  const chip = ARRAY_STATUS[ticket.status] ?? ARRAY_STATUS[0]!
  const { approvedFrom, approvedTo } = ticket
  // Period and total switch together, and only when both approved ends exist. Asked for 22:00 to
  // 02:00 with 3.5 hours and approved until 01:00 with 3, the card shows 22:00 to 01:00 and 3,
  // never a mix of the two.
  const [from, to, total] =
    approvedFrom && approvedTo
      ? [approvedFrom, approvedTo, ticket.approvedTotal]
      : [ticket.from, ticket.to, ticket.actualTotal]
  // An end on another day than the sign-up date gets its date added. Signed for 28/02, a night
  // reads "22:00 - 01:00 01/03"; an evening within one day shows times alone.
  const clock = (time: string) => clockText(time, dayOf(time) === dayOf(ticket.signDate) ? 'HH:mm' : 'HH:mm DD/MM')
  // The buttons stand outside the pressable part, so pressing one doesn't open the ticket too. The
  // `!!` before the rounds' length matters: a bare 0 would be rendered as text outside a Text,
  // which React Native refuses.
  return (
    <View style={styles.card}>
      <Pressable onPress={onPress} style={styles.main}>
        <View style={commonStyle.flexRowCenterBetween}>
          <Text preset="App/Body/14 - Semi Bold" text={`#${ticket.id}`} />
          <View style={[styles.chip, { borderColor: chip.borderColor, backgroundColor: chip.bgColor }]}>
            <Text preset="App/Caption/12 - Semi Bold" color={chip.textColor} text={chip.title} />
          </View>
        </View>
        {!isOwn && <Employee ticket={ticket} />}
        <Facts>
          <Fact isHalf label="Ngày đăng ký" text={clockText(ticket.signDate, 'DD/MM/YYYY')} />
          <Fact isHalf label={`Làm thêm ${hoursText(total)}`} text={`${clock(from)} - ${clock(to)}`} />
        </Facts>
        <Text color={colors.text.secondary} numberOfLines={1} text={ticket.reasonDetail || reasonOf(ticket)} />
        {isOwn && ticket.status !== EOvertimeStatus.cancelled && !!ticket.approveRounds?.length && (
          <View style={styles.stage}>
            <StandingText {...ownStanding(ticket)} />
          </View>
        )}
      </Pressable>
      {!!children && <View style={styles.buttons}>{children}</View>}
    </View>
  )
}

/**
 * A component of its own so that its hook runs only for cards that show a person; a hook can't be
 * called conditionally inside ItemList.
 */
function Employee({ ticket }: Pick<ItemListProps, 'ticket'>) {
  const zeniId = ownerOf(ticket)
  const known = useColleague(zeniId)
  // The name on the ticket comes first; the looked-up colleague fills in when it is absent or
  // empty.
  const name = ticket.employee?.fullName || known?.fullName
  return (
    <View style={styles.employee}>
      <Avatar picture={getAvatar(zeniId, 'small')} name={name} />
      <View style={styles.wide}>
        <Text preset="App/Body/14 - Semi Bold" text={name} />
        <Text
          preset="App/Caption/12 - Regular"
          color={colors.text.tertiary}
          text={[ticket.employee?.userId, known?.mainPosition?.jobtitleName].filter(Boolean).join(' · ')}
        />
      </View>
    </View>
  )
}

/**
 * `wide` gives name and job the width the picture leaves, so long text stays within the card.
 */
const styles = StyleSheet.create({
  card: { marginHorizontal: 16, marginBottom: 12, borderRadius: borderRadius.card, backgroundColor: colors.baseWhite },
  main: { gap: 8, padding: 14 },
  chip: { paddingHorizontal: 8, paddingVertical: 2, borderWidth: 1.5, borderRadius: 4 },
  employee: { ...commonStyle.rowCenter, gap: 12 },
  wide: { flex: 1 },
  stage: { paddingTop: 8, borderTopWidth: 1, borderTopColor: colors.separator.opaque },
  buttons: { ...commonStyle.rowCenter, justifyContent: 'flex-end', gap: 8, paddingHorizontal: 14, paddingBottom: 12 },
})
