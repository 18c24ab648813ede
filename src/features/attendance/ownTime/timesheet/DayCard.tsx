/*
 * Draws one day of the timesheet as a card with its leaves and timekeepings in the order of the
 * group's list. The isLeave flag of an entry decides its branch: a leave goes to LeaveFacts, a
 * timekeeping to TimekeepingFacts, and both get the same Top line with status and approver's note.
 * Nothing here holds state; lateness and standard hours are worked out from the record on each
 * render.
 */
import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { clockedAt, dayTitle, formatLocalTime, formatTime } from '@/core/time/formatTime'
import { exchangeTotalTime } from '@/core/time/hoursText'
import { Icon, type IconName } from '@/kit/icons/Icon'
import { Card } from '@/kit/page/Cards'
import { Fact, Facts } from '@/kit/page/Fact'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { LeaveFacts } from '@/record/leave/LeaveFacts'
import { NoteTool } from '@/record/page/NoteTool'
import { EEmployeeTimekeeping, type Timekeeping } from '@/services/hr/attendance/timekeeping'
import { EntryStatus } from '../EntryStatus'
import { frameText, handleStandardWorkHour, missedMinutes } from '../frameHours'
import type { DayGroup, Entry } from './dayGroups'

/** One day of the timesheet. */
export const DayCard = memo(function DayCard({ item: { fromDate, list } }: { item: DayGroup }) {
  // A leave and a timekeeping can carry the same id, so the key joins isLeave to it. The dividing
  // line belongs to entries after the first.
  return (
    <Card title={dayTitle(fromDate)}>
      {list.map((entry, index) => (
        <View key={`${entry.isLeave} ${entry.id}`} style={[styles.entry, index > 0 && styles.following]}>
          {entry.isLeave ? (
            <>
              <Top entry={entry} icon="umbrella_beach" title="Bạn có lịch nghỉ phép" />
              <LeaveFacts leave={entry} />
            </>
          ) : (
            <>
              <Top entry={entry} icon="clock" title={frameText(entry.timeframe)} />
              <TimekeepingFacts record={entry} />
            </>
          )}
        </View>
      ))}
    </Card>
  )
})

/**
 * An empty title drops the icon too, but its Text stays, because its flex keeps the status and
 * note at the right end.
 */
const Top = ({ entry, icon, title }: { entry: Entry; icon: IconName; title: string }) => (
  <View style={styles.line}>
    {!!title && <Icon name={icon} color={colors.text.tertiary} />}
    <Text preset="App/Body/14 - Semi Bold" style={styles.wide} text={title} />
    <EntryStatus status={entry.status} isLeave={entry.isLeave} />
    <NoteTool note={entry.approverNote} />
  </View>
)

/** "8h10", and what was approved of it where that differs. */
function workedText({ actualWorkingHours, approvedWorkingHours, status }: Timekeeping) {
  // Missing, zero or negative hours give a dash, whatever was approved. The two amounts are
  // compared as formatted text, so a difference too small for the format to show adds no brackets.
  if (!actualWorkingHours || actualWorkingHours < 0) return '-'
  const actual = exchangeTotalTime(actualWorkingHours)
  const approved = status === EEmployeeTimekeeping.APPROVED && exchangeTotalTime(approvedWorkingHours)
  return approved && approved !== actual ? `${actual} (duyệt ${approved})` : actual
}

/**
 * Being 10 minutes late puts " (trễ 10')" behind the clock-in time; zero minutes give an empty
 * remark, which Clocked leaves out. The standard hours need a timeframe to be worked out from.
 */
function TimekeepingFacts({ record }: { record: Timekeeping }) {
  const { late, early } = missedMinutes(record)
  const { timeframe, employeeNoteIn, employeeNoteOut } = record
  return (
    <Facts>
      <Fact isHalf label="Loại ca" text={record.shiftTypeName} />
      <Fact isHalf label="Đơn vị chấm công" text={record.departmentName} />
      <Fact isHalf label="Chấm công vào">
        <Clocked time={record.checkin} remark={late ? ` (trễ ${late}')` : ''} note={record.checkinNote} />
      </Fact>
      <Fact isHalf label="Duyệt công vào" text={formatLocalTime(record.approveIn, 'HH:mm')} />
      <Fact isHalf label="Chấm công ra">
        <Clocked time={record.checkout} remark={early ? ` (sớm ${early}')` : ''} note={record.checkoutNote} />
      </Fact>
      <Fact isHalf label="Duyệt công ra" text={formatLocalTime(record.approveOut, 'HH:mm')} />
      <Fact isHalf label="Giờ công chuẩn" text={timeframe && exchangeTotalTime(handleStandardWorkHour(timeframe))} />
      <Fact isHalf label="Giờ làm thực tế" text={workedText(record)} />
      {!!employeeNoteIn && <Fact isHalf label="Ghi chú chấm vào" text={employeeNoteIn} />}
      {!!employeeNoteOut && <Fact isHalf label="Ghi chú chấm ra" text={employeeNoteOut} />}
    </Facts>
  )
}

type ClockedProps = { time: string | null | undefined; remark: string; note: string | null | undefined }

/**
 * The remark is nested in the Text of the time, so the two wrap together as one run. A time that
 * formats to nothing becomes a dash.
 */
const Clocked = ({ time, remark, note }: ClockedProps) => (
  <View style={styles.line}>
    <Text style={styles.time}>
      {formatTime(clockedAt(time), 'HH:mm') || '-'}
      {!!remark && <Text color={colors.text.negative} text={remark} />}
    </Text>
    <NoteTool note={note} />
  </View>
)

const styles = StyleSheet.create({
  entry: { gap: 8, paddingBottom: 10 },
  following: { paddingTop: 12, borderTopWidth: 1, borderTopColor: colors.separator.opaque },
  line: { ...commonStyle.rowCenter, gap: 8 },
  wide: { flex: 1 },
  time: { flexShrink: 1 },
})
