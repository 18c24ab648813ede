import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { dayTitle, formatLocalTime, formatTime } from '@/core/time/formatTime'
import { exchangeTotalTime } from '@/core/time/hoursText'
import { Icon, type IconName } from '@/kit/icons/Icon'
import { Card } from '@/kit/page/Cards'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { Fact, LeaveFacts, Pair } from '@/record/leave/LeaveFacts'
import { NoteTool } from '@/record/page/NoteTool'
import { EEmployeeTimekeeping, type Timekeeping } from '@/services/hr/attendance/timekeeping'
import { EntryStatus } from '../EntryStatus'
import { frameText, handleStandardWorkHour, missedMinutes } from '../frameHours'
import type { DayGroup, Entry } from './dayGroups'

/** One day of the timesheet. */
export const DayCard = memo(function DayCard({ item: { fromDate, list } }: { item: DayGroup }) {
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

const styles = StyleSheet.create({
  entry: { gap: 8, paddingBottom: 10 },
  following: { paddingTop: 12, borderTopWidth: 1, borderTopColor: colors.separator.opaque },
  line: { ...commonStyle.rowCenter, gap: 8 },
  wide: { flex: 1 },
})
