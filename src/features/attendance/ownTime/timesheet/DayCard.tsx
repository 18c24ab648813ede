import { memo, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { dayjs } from '@/core/time/day'
import { formatLocalTime, formatTime, formatWeekDay, readUtc } from '@/core/time/formatTime'
import { exchangeTotalTime } from '@/core/time/hoursText'
import { Icon, type IconName } from '@/kit/icons/Icon'
import { Card } from '@/kit/page/Cards'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import type { LeaveFull } from '@/services/hr/attendance/ownTime'
import { EEmployeeTimekeeping, type Timekeeping } from '@/services/hr/attendance/timekeeping'
import { EntryStatus } from '../EntryStatus'
import { frameText, handleStandardWorkHour, missedMinutes } from '../frameHours'
import type { DayGroup, Entry } from './dayGroups'
import { NoteTool } from './NoteTool'

/** One day of the timesheet. */
export const DayCard = memo(function DayCard({ item: { fromDate, list } }: { item: DayGroup }) {
  const isToday = readUtc(fromDate).isSame(dayjs(), 'day')
  return (
    <Card title={isToday ? 'Hôm nay' : `${formatWeekDay(fromDate)}, ${formatTime(fromDate, 'L', true)}`}>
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
  if (!actualWorkingHours || actualWorkingHours < 0) return '-'
  const actual = exchangeTotalTime(actualWorkingHours)
  const approved = status === EEmployeeTimekeeping.APPROVED && exchangeTotalTime(approvedWorkingHours)
  return approved && approved !== actual ? `${actual} (duyệt ${approved})` : actual
}

function TimekeepingFacts({ record }: { record: Timekeeping }) {
  const { late, early } = missedMinutes(record)
  const { timeframe, employeeNoteIn, employeeNoteOut } = record
  return (
    <>
      <Pair>
        <Fact label="Loại ca" text={record.shiftTypeName} />
        <Fact label="Đơn vị chấm công" text={record.departmentName} />
      </Pair>
      <Pair>
        <Fact
          label="Chấm công vào"
          text={formatTime(record.checkin, 'HH:mm') || '-'}
          remark={late ? ` (trễ ${late}')` : ''}
          note={record.checkinNote}
        />
        <Fact label="Duyệt công vào" text={formatLocalTime(record.approveIn, 'HH:mm') || '-'} />
      </Pair>
      <Pair>
        <Fact
          label="Chấm công ra"
          text={formatTime(record.checkout, 'HH:mm') || '-'}
          remark={early ? ` (sớm ${early}')` : ''}
          note={record.checkoutNote}
        />
        <Fact label="Duyệt công ra" text={formatLocalTime(record.approveOut, 'HH:mm') || '-'} />
      </Pair>
      <Pair>
        <Fact label="Giờ công chuẩn" text={timeframe ? exchangeTotalTime(handleStandardWorkHour(timeframe)) : '-'} />
        <Fact label="Giờ làm thực tế" text={workedText(record)} />
      </Pair>
      {!!(employeeNoteIn || employeeNoteOut) && (
        <Pair>
          {employeeNoteIn ? <Fact label="Ghi chú chấm vào" text={employeeNoteIn} /> : <View style={styles.wide} />}
          {employeeNoteOut ? <Fact label="Ghi chú chấm ra" text={employeeNoteOut} /> : <View style={styles.wide} />}
        </Pair>
      )}
    </>
  )
}

const leaveModes: Record<number, string> = { 0: 'Nghỉ nguyên ngày', 2: 'Nghỉ buổi sáng', 3: 'Nghỉ buổi chiều' }

const LeaveFacts = ({ leave }: { leave: LeaveFull }) => (
  <>
    <Pair>
      <Fact label="Lý do" text={leave.reason} />
    </Pair>
    <Pair>
      <Fact label="Ca làm việc" text={leave.shiftName} />
      <Fact label="Người duyệt" text={leave.approverName} />
    </Pair>
    <Pair>
      <Fact label="Loại phép" text={leave.leaveTypeName} />
      <Fact label="Thời gian nghỉ" text={leaveModes[leave.typeTimeLeave]} />
    </Pair>
    <Pair>
      <Fact label="Từ ngày" text={formatTime(leave.from, 'L HH:mm', true)} />
      <Fact label="Đến ngày" text={formatLocalTime(leave.to, 'L HH:mm', true)} />
    </Pair>
    <Pair>
      <Fact
        label="Tổng thời gian nghỉ"
        text={`${leave.actualLeavingTime} ${leave.leaveTypeUnit === 1 ? 'tháng' : 'ngày'}`}
      />
      {!!leave.sickName && <Fact label="Loại bệnh" text={leave.sickName} />}
    </Pair>
  </>
)

const Pair = ({ children }: { children: ReactNode }) => <View style={styles.pair}>{children}</View>

type FactProps = { label: string; text?: string; remark?: string; note?: string | null }

function Fact({ label, text, remark, note }: FactProps) {
  const value = (
    <Text style={styles.value}>
      {text}
      {!!remark && <Text color={colors.text.negative} text={remark} />}
    </Text>
  )
  return (
    <View style={styles.wide}>
      <Text preset="App/Caption/12 - Regular" color={colors.text.tertiary} text={label} />
      {note ? (
        <View style={styles.line}>
          {value}
          <NoteTool note={note} />
        </View>
      ) : (
        value
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  entry: { gap: 8, paddingBottom: 10 },
  following: { paddingTop: 12, borderTopWidth: 1, borderTopColor: colors.separator.opaque },
  line: { ...commonStyle.rowCenter, gap: 8 },
  pair: { flexDirection: 'row', gap: 12 },
  wide: { flex: 1 },
  value: { flexShrink: 1, fontWeight: '500' },
})
