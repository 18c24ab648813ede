import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { formatLocalTime, formatTime } from '@/core/time/formatTime'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import type { LeaveFull } from '@/services/hr/attendance/ownTime'
import { dayPartName } from '@/services/hr/leave/timeMode'
import { NoteTool } from '../page/NoteTool'

/** With `isRoomy`, shift and approver have a row each. */
export const LeaveFacts = ({ leave, isRoomy }: { leave: LeaveFull; isRoomy?: boolean }) => (
  <>
    <Pair>
      <Fact label="Lý do" text={leave.reason} />
    </Pair>
    <Pair>
      <Fact label="Ca làm việc" text={leave.shiftName} />
      {!isRoomy && <Fact label="Người duyệt" text={leave.approverName} />}
    </Pair>
    {isRoomy && (
      <Pair>
        <Fact label="Người duyệt" text={leave.approverName} />
      </Pair>
    )}
    <Pair>
      <Fact label="Loại phép" text={leave.leaveTypeName} />
      <Fact label="Thời gian nghỉ" text={dayPartName(leave.typeTimeLeave)} />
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

export const Pair = ({ children }: { children: ReactNode }) => <View style={styles.pair}>{children}</View>

type FactProps = { label: string; text?: string; remark?: string; note?: string | null }

export function Fact({ label, text, remark, note }: FactProps) {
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
  line: { ...commonStyle.rowCenter, gap: 8 },
  pair: { flexDirection: 'row', gap: 12 },
  wide: { flex: 1 },
  value: { flexShrink: 1, fontWeight: '500' },
})
