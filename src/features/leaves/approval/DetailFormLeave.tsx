/*
 * Lays out the read-only facts of one leave: the employee, the status, a waiting plea if there is
 * one, the details and the followers. Everything comes from the props, and nothing is loaded or
 * changed here. The isRequestLeave flag turns the page towards a cancellation: it picks the plea
 * and its title, and it is passed on to Status for the label and colour.
 */
import { StyleSheet, View } from 'react-native'
import { formatLocalTime, formatTime } from '@/core/time/formatTime'
import { Card } from '@/kit/page/Cards'
import { Fact } from '@/kit/page/Fact'
import { LongFact } from '@/kit/page/LongFact'
import { PersonRow } from '@/kit/people/PersonRow'
import { Text } from '@/kit/text/Text'
import { ERequestType } from '@/services/hr/employeeRequest'
import type { Leave } from '@/services/hr/leave/leave'
import { leaveAmountText } from '@/services/hr/leave/leaveAmount'
import { ELeaveStatus } from '@/services/hr/leave/leaveStatus'
import { shownTimes } from '@/services/hr/leave/shownTimes'
import { pendingCancellation, pendingRequest } from '../shared/requests'
import { getAboutTime } from './leaveTexts'
import { Status } from './Status'

/**
 * requestNote is used only while isRequestLeave is set. A given timeMode replaces the wording that
 * getAboutTime derives from the leave's typeTimeLeave.
 */
type DetailFormLeaveProps = { leave: Leave; isRequestLeave: boolean; requestNote?: string; timeMode?: string }

const pattern = 'DD/MM/YYYY HH:mm'

/** Whose leave it is, how far it has come, and what it asks for. */
export function DetailFormLeave({ leave, isRequestLeave, requestNote, timeMode }: DetailFormLeaveProps) {
  const { employee, follower } = leave
  // The raw from and to of the leave are not shown directly. Both pass through shownTimes, as they
  // do in the comparison that guards a decision, so approvers read the same times that are
  // checked.
  const { from, to } = shownTimes(leave)
  // On a cancellation the note of the waiting request wins, and the note given by the opener fills
  // in when there is none. Otherwise only a denied leave with a waiting approval request has a
  // plea. The other cases end as false, undefined or an empty text, and the card is left out.
  const plea = isRequestLeave
    ? (pendingCancellation(leave)?.requestNote ?? requestNote)
    : leave.status === ELeaveStatus.DENIED && pendingRequest(leave, ERequestType.APPROVE_LEAVE)?.requestNote
  return (
    <>
      <PersonRow
        isCard
        zeniId={employee?.zeniId}
        name={employee?.fullName}
        text={[employee?.userId, leave.employeeJobTitleName].filter(Boolean).join(' · ')}
        note={leave.employeeDepartmentName}
      />
      <Status leave={leave} isRequestLeave={isRequestLeave} />
      {!!plea && (
        <Card title={isRequestLeave ? 'Lý do đề nghị huỷ' : 'Lý do đề nghị duyệt'}>
          <Text style={styles.plea} text={plea} />
        </Card>
      )}
      <Card>
        <Fact isBeside label="Loại phép" text={leave.leaveTypeName} />
        {!!leave.sickName && <Fact isBeside label="Loại bệnh" text={leave.sickName} />}
        <Fact isBeside label="Thời gian nghỉ" text={timeMode ?? getAboutTime(leave.typeTimeLeave)} />
        <Fact isBeside label="Từ ngày" text={formatTime(from, pattern, true)} />
        <Fact isBeside label="Đến ngày" text={formatLocalTime(to, pattern, true)} />
        <Fact isBeside label="Tổng thời gian nghỉ" text={leaveAmountText(leave)} />
        <Fact isBeside label="Ca làm việc" text={leave.shiftName} />
        <LongFact label="Lý do" text={leave.reason} />
        <Fact isBeside label="Người duyệt" text={leave.approver?.fullName ?? leave.approverName} />
      </Card>
      <Card title="Người theo dõi">
        <View style={styles.followers}>
          {follower?.map((one, index) => (
            <View key={index} style={styles.follower}>
              <Text preset="App/Caption/12 - Regular" text={one.employeeName || one.employee?.fullName} />
            </View>
          ))}
          {!follower?.length && <Text color="#9E9E9E" text="Hiện tại không có người theo dõi" />}
        </View>
      </Card>
    </>
  )
}

/**
 * The maxWidth holds a long follower name within the card, where the row wraps.
 */
const styles = StyleSheet.create({
  plea: { paddingBottom: 8 },
  followers: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, paddingBottom: 8 },
  follower: {
    maxWidth: '100%',
    paddingHorizontal: 10,
    paddingVertical: 5,
    borderRadius: 14,
    backgroundColor: '#D4E4FF',
  },
})
