/*
 * Draws one entry of a day as a coloured card. `EntryCard` picks the texts and the look by the
 * entry's kind and hands them to `Plate`, which lays them out; a holiday has a plain card of its
 * own. A timekeeping clocked away from the allowed places may also get a mark, for which
 * `OutsideMark` asks the service.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { useLoad } from '@/core/load/useLoad'
import { clockedAt, formatLocalTime, formatTime } from '@/core/time/formatTime'
import { exchangeTotalTime } from '@/core/time/hoursText'
import { Icon } from '@/kit/icons/Icon'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors, commonStyle } from '@/kit/tokens'
import { VelmoraHr } from '@/services/hr'
import type { AllowedPlace } from '@/services/hr/attendance/checkIn'
import { checkLocationTimeKeeping } from '@/services/hr/attendance/outsideIp'
import type { RequestedWork, Timekeeping } from '@/services/hr/attendance/timekeeping'
import type { EmployeeRequest } from '@/services/hr/employeeRequest'
import { leaveLook } from '@/services/hr/leave/leaveStatus'
import { shownTimes } from '@/services/hr/leave/shownTimes'
import { EntryStatus } from '../EntryStatus'
import { frameOf, frameText } from '../frameHours'
import type { DayEntry } from './dayEntries'

const Approved = () => <Icon name="check_circle_fill" size={22} color={colors.blue} aria-label="Đã duyệt" />

/** Work without a shift has its times for a name. */
function requested({ requestShiftName, requestData }: EmployeeRequest) {
  // `requestData` is JSON text. Should it not parse, or hold null, the destructuring or the parse
  // throws, and the card still appears with the request's own name.
  try {
    const { shiftName, checkinTime, checkoutTime }: RequestedWork = JSON.parse(requestData)
    return {
      title: requestShiftName || shiftName,
      time: frameText({ checkInTime: checkinTime, checkOutTime: checkoutTime }),
    }
  } catch {
    // With an empty time `Plate` leaves out the line with the brackets.
    return { title: requestShiftName, time: '' }
  }
}

/** One thing of a day. `places` are those allowed for the own department. */
export function EntryCard({ entry: { kind, record }, places }: { entry: DayEntry; places?: AllowedPlace[] }) {
  // `kind` and `record` come from the same union, so each case knows the type of its record. There
  // is no default: a new kind needs a case here to be drawn.
  switch (kind) {
    // A denied leave has a lighter title and a red cross, an approved one a tick; any other status
    // shows neither.
    case 'leave':
      return (
        <Plate
          kind="Nghỉ phép"
          title={record.leaveTypeName}
          time={`${formatTime(shownTimes(record).from, 'L HH:mm', true)} - ${formatLocalTime(shownTimes(record).to, 'L HH:mm', true)}`}
          look={styles.leave}
          isMedium={leaveLook(record.status)?.calendar === 'denied'}
        >
          {leaveLook(record.status)?.calendar === 'approved' && <Approved />}
          {leaveLook(record.status)?.calendar === 'denied' && (
            <Icon name="x_circle_fill" size={22} color={colors.red} aria-label="Từ chối" />
          )}
        </Plate>
      )
    // A `typeDistribution` of 0 marks time registered as busy, which shares the look of a shift.
    case 'shift':
      return (
        <Plate
          kind={record.typeDistribution === 0 ? 'Đăng ký bận' : 'Ca làm việc'}
          title={record.shiftName}
          time={frameText(frameOf(record))}
          look={styles.shift}
        >
          {record.status === 2 && <Approved />}
        </Plate>
      )
    case 'request':
      return <Plate kind="Yêu cầu tạo công" {...requested(record)} look={styles.request} />
    case 'holiday':
      return (
        <View style={[styles.card, styles.holiday]}>
          <Text preset="App/Heading/H3" color={colors.baseWhite} numberOfLines={1} text={record.name} />
        </View>
      )
    // Hours of 0 are left out of the heading like missing ones. A missing time becomes dashes, so
    // a day with only a check-in at 07:55 reads 07:55 - --:--. `OutsideMark` is mounted only when
    // the local check of the places calls for it, which spares the other cards a request.
    case 'timekeeping':
      return (
        <Plate
          kind={record.actualWorkingHours ? `Chấm công · ${exchangeTotalTime(record.actualWorkingHours)}` : 'Chấm công'}
          title={record.shiftName ?? record.shift?.name}
          time={[record.checkin, record.checkout]
            .map(time => formatTime(clockedAt(time), 'HH:mm') || '--:--')
            .join(' - ')}
          look={styles.timekeeping}
          remark={checkLocationTimeKeeping(places, record.checkinTrace) && <OutsideMark record={record} />}
        >
          <View>
            <EntryStatus status={record.status} />
          </View>
        </Plate>
      )
  }
}

/** An address that the own department doesn't have may be that of the store worked for: the service knows. */
function OutsideMark({ record: { checkinTrace, departmentId } }: { record: Timekeeping }) {
  const address = checkinTrace?.ipAddress ?? ''
  // Asked again when the address or the department changes, as the answer depends on both.
  const { value } = useLoad(() => VelmoraHr.getisIp(address, departmentId), [address, departmentId])
  // Nothing is shown until an answer is there, so the warning doesn't flash up while loading.
  if (!value || value.isIp) return null
  return (
    <View style={styles.outside}>
      <Icon name="wifi_off" size={16} color={colors.text.negative} />
      <Text preset="App/Caption/12 - Regular" color={colors.text.negative} text="Ngoài IP cho phép" />
    </View>
  )
}

type PlateProps = {
  kind: string
  title?: string
  time: string
  /**
   * Comes last in the style list of `Plate`, so its colours win over the shared styles.
   */
  look: ViewStyle
  isMedium?: boolean
  /**
   * Stands under the time. A false value draws nothing, so callers can pass a condition with `&&`.
   */
  remark?: ReactNode
  /** At the right end. */
  children?: ReactNode
}

const Plate = ({ kind, title, time, look, isMedium, remark, children }: PlateProps) => (
  <View style={[styles.card, styles.plate, look]}>
    <View style={styles.texts}>
      <Text preset="App/Caption/12 - Regular" color={colors.text.tertiary} text={kind} />
      <Text preset="App/Heading/H3" numberOfLines={1} style={isMedium && styles.medium} text={title} />
      {!!time && <Text color={colors.text.secondary} text={`(${time})`} />}
      {remark}
    </View>
    {children}
  </View>
)

/**
 * The left border of 5 overrides the general 1 and forms the coloured bar. A holiday has no
 * border, and its horizontal padding of 17 equals that bar plus the usual 12, so its text starts
 * in line with the other cards. Leaves and timekeepings set no background and show what lies
 * behind them.
 */
const styles = StyleSheet.create({
  card: { marginHorizontal: 16, marginBottom: 12, padding: 12, borderRadius: borderRadius.element },
  plate: { ...commonStyle.rowCenter, gap: 12, borderWidth: 1, borderLeftWidth: 5 },
  texts: { flex: 1 },
  medium: { fontWeight: '500' },
  outside: { ...commonStyle.rowCenter, gap: 6, paddingTop: 4 },
  shift: { backgroundColor: '#EAF2FF', borderColor: '#007AFF' },
  request: { backgroundColor: '#EAF9F4', borderColor: '#30C894' },
  holiday: { backgroundColor: '#71CACD', paddingHorizontal: 17 },
  leave: { borderColor: colors.purple50 },
  timekeeping: { borderColor: colors.gray40 },
})
