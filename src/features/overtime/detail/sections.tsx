/*
 * Holds the sections that `DetailFrame` stacks into a ticket page, from the status line down to
 * the followers. Each takes the same loaded ticket and reads its own fields from it, without
 * loading or changing the ticket. Registration and approval are parallel cards: one shows the
 * period asked for, the other the period granted, and both share the schedule and the break.
 * Sections and rows with nothing to tell mostly leave themselves out.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { dayText, formatDate } from '@/core/time/formatTime'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { Row } from '@/kit/lists/Row'
import { MediaStrip } from '@/kit/media/MediaStrip'
import { Card } from '@/kit/page/Cards'
import { Fact } from '@/kit/page/Fact'
import { LongFact } from '@/kit/page/LongFact'
import { Avatar } from '@/kit/people/Avatar'
import { PersonRow } from '@/kit/people/PersonRow'
import { ReadingSheet } from '@/kit/sheets/ReadingSheet'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { getAvatar } from '@/services/avatars'
import {
  type ApproveRound,
  EOvertimeStatus,
  type OvertimePerson,
  type OvertimeTicket,
  SCHEDULE_ARRAY,
} from '@/services/hr/overtime'
import { useColleague } from '@/services/hr/useColleague'
import { StandingText } from '../shared/InfoUser'
import { clockText, hoursText, reasonOf } from '../shared/period'
import { ownerOf, type Standing } from '../shared/stages'
import { StepIcon } from './StepIcon'

type Props = { ticket: OvertimeTicket }

const timeText = (time?: string | null) => clockText(time, 'DD/MM/YYYY HH:mm')
/**
 * Filtering before joining avoids a stray dash: "An" with "E12" gives "An - E12", "An" alone stays
 * "An", and a null person gives an empty string.
 */
const nameOf = (person: OvertimePerson | null) => [person?.fullName, person?.userId].filter(Boolean).join(' - ')
const isRefused = ({ status }: ApproveRound) => status === EOvertimeStatus.rejected
/**
 * An id that isn't in the list falls back to the first schedule. The form's choice field does the
 * same, so both show one name for the same ticket.
 */
const scheduleOf = ({ scheduleId }: OvertimeTicket) =>
  (SCHEDULE_ARRAY.find(({ id }) => id === scheduleId) ?? SCHEDULE_ARRAY[0])?.name

/**
 * The standing comes from outside because owner and approver word the same ticket differently; the
 * reason for a refusal is read here, as it is the same for both.
 */
export function StatusLine({ ticket, standing, onPress }: Props & { standing: Standing; onPress: () => void }) {
  // Takes the last refusing round in list order: if rounds 1 and 3 refused, the note of round 3 is
  // shown. An earlier refusal in a ticket that isn't rejected now stays hidden, and a missing or
  // empty note leaves the line out.
  const refusal = ticket.status === EOvertimeStatus.rejected && ticket.approveRounds?.findLast(isRefused)?.approverNote
  return (
    <Row
      isCard
      left={<StepIcon look={standing.look} />}
      title={standing.title}
      text={<StandingText {...standing} />}
      note={refusal && `Lý do: ${refusal}`}
      onPress={onPress}
    >
      <Icon name="chevron_right" size={20} color={colors.labels.tertiary} />
    </Row>
  )
}

export function Creator({ ticket }: Props) {
  const zeniId = ownerOf(ticket)
  // May be undefined, in which case both parts are filtered out and the text is an empty string;
  // name and creation time don't depend on it.
  const position = useColleague(zeniId)?.mainPosition
  return (
    <PersonRow
      isCard
      zeniId={zeniId}
      name={nameOf(ticket.employee)}
      text={[position?.jobtitleName, position?.departmentName].filter(Boolean).join(' - ')}
      note={`Thời gian tạo: ${formatDate(ticket.createdAt, 'DD/MM/YYYY HH:mm')}`}
    />
  )
}

/**
 * Shows `from`, `to` and `actualTotal`, the values as registered, even after an approval has
 * changed the period. The `!!` before the file count matters: a bare 0 would be rendered as a
 * child, and React Native throws on text outside a `Text`.
 */
export const Registration = ({ ticket }: Props) => (
  <Card title="Thông tin đăng ký">
    <Fact isBeside label="Lịch làm thêm" text={scheduleOf(ticket)} />
    <Fact isBeside label="Ngày đăng ký" text={dayText(ticket.signDate)} />
    <Fact isBeside label="Làm thêm từ" text={timeText(ticket.from)} />
    <Fact isBeside label="Làm thêm đến" text={timeText(ticket.to)} />
    <Fact isBeside label="Trừ TG nghỉ giữa ca" text={hoursText(ticket.relaxTime)} />
    <Fact isBeside label="Tổng TG làm thêm giờ" text={hoursText(ticket.actualTotal)} />
    <Fact isBeside label="Loại lý do" text={reasonOf(ticket)} />
    <Fact isBeside label="Chi tiết lý do" text={ticket.reasonDetail} />
    {!!ticket.note && <LongFact label="Ghi chú" text={ticket.note} />}
    {!!ticket.files?.length && (
      <View style={styles.files}>
        <Text color={colors.text.secondary} text="File đính kèm" />
        <MediaStrip wraps items={ticket.files} />
      </View>
    )}
  </Card>
)

/** Once a stage has approved, and until the ticket is rejected or cancelled. */
export const Approved = ({ ticket }: Props) =>
  !!ticket.approvedFrom &&
  ![EOvertimeStatus.rejected, EOvertimeStatus.cancelled].includes(ticket.status) && (
    <Card title="Thông tin được duyệt">
      <Fact isBeside label="Lịch làm thêm" text={scheduleOf(ticket)} />
      <Fact isBeside label="Ngày duyệt" text={formatDate(ticket.approvedDate, 'DD/MM/YYYY')} />
      <Fact isBeside label="Làm thêm từ" text={timeText(ticket.approvedFrom)} />
      <Fact isBeside label="Làm thêm đến" text={timeText(ticket.approvedTo)} />
      <Fact isBeside label="Trừ TG nghỉ giữa ca" text={hoursText(ticket.relaxTime)} />
      <Fact isBeside label="Tổng TG làm thêm giờ" text={hoursText(ticket.approvedTotal)} />
      {!!ticket.approveNote && <LongFact label="Lý do duyệt" text={ticket.approveNote} />}
    </Card>
  )

/**
 * The most followers listed in the card itself. Three fit without a link; with four, the card
 * shows three and the link opens a sheet with all four.
 */
const mostShown = 3

export function Followers({ ticket }: Props) {
  const [isOpen, setIsOpen] = useState(false)
  // `flatMap` flattens the empty array away, so a follower without an employee record vanishes
  // from the rows and from the count in the label.
  const people = (ticket.followers ?? []).flatMap(({ employee }) => employee ?? [])
  // Must stay below `useState`: hooks have to run in the same order on each render, also when
  // followers appear after a reload.
  if (!people.length) return null
  // Used for the card and for the sheet, so a follower looks the same in both.
  const line = (person: OvertimePerson) => (
    <View key={person.id} style={styles.follower}>
      <Avatar picture={getAvatar(person.zeniId, 'small')} name={person.fullName} />
      <Text numberOfLines={1} style={styles.name} text={nameOf(person)} />
    </View>
  )
  const more = (
    <Pressable aria-label={`Xem thêm: ${people.length} người theo dõi`} onPress={() => setIsOpen(true)}>
      <Text color={colors.text.accent} text="Xem thêm" />
    </Pressable>
  )
  return (
    <Card title="Người theo dõi" right={people.length > mostShown && more}>
      {people.slice(0, mostShown).map(line)}
      <ReadingSheet title="Người theo dõi" isOpen={isOpen} onClose={() => setIsOpen(false)}>
        <View style={styles.all}>{people.map(line)}</View>
      </ReadingSheet>
    </Card>
  )
}

const styles = StyleSheet.create({
  files: { gap: 8, paddingVertical: 8 },
  follower: { ...commonStyle.rowCenter, gap: 12, paddingVertical: 6 },
  name: { flex: 1 },
  all: { paddingHorizontal: 16 },
})
