import { View } from 'react-native'
import { doubleToHoursText } from '@/core/time/hoursText'
import { Icon } from '@/kit/icons/Icon'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { EApproveStatus } from '@/services/hr/attendance/approval'
import { ApprovalCard } from '../../shared/ApprovalCard'
import { ApproveItem } from '../../shared/ApproveItem'
import { getOutSideTime } from '../../shared/approvalTimes'
import type { Draft, Edits } from '../../shared/draft'
import { Reason, type Reasons } from '../../shared/Reason'
import type { LoadedRecord } from './loadRecord'

type RecordApprovalProps = LoadedRecord & {
  draft: Draft
  onEdit: (more: Partial<Edits>) => void
  reasons: Reasons
  reason: string | null
  onReason: (name: string | null) => void
}

/** What the manager approves of a timekeeping record: times, total, reason and note. */
export default function RecordApproval({ draft, onEdit, reasons, reason, onReason, ...shown }: RecordApprovalProps) {
  return (
    <ApprovalCard clocked={shown.clocked} draft={draft} onEdit={onEdit}>
      <Total {...shown} draft={draft} />
      {shown.record.status !== EApproveStatus.approve ? (
        <Reason {...reasons} reason={reason} onChoose={onReason} />
      ) : (
        !!shown.record.checkinNote && (
          <ApproveItem icon="info_circle" title="Lý do" content={shown.record.checkinNote} isBorder />
        )
      )}
    </ApprovalCard>
  )
}

function Total({ record, clocked, draft }: LoadedRecord & { draft: Draft }) {
  const isApproved = record.status === EApproveStatus.approve
  const hours = isApproved ? (record.approvedWorkingHours ?? 0) : clocked.minutesOf(draft) / 60
  const outside = getOutSideTime(clocked, isApproved ? clocked.approvedOut : clocked.spanOf(draft).end, hours)
  const part = (text: string) => <Text preset="App/Caption/12 - Regular" color={colors.text.tertiary} text={text} />
  return (
    <ApproveItem
      icon="clock"
      title="Tổng giờ công duyệt"
      content={doubleToHoursText(hours)}
      isBorder
      extraData={
        <View style={[commonStyle.rowCenter, { flexWrap: 'wrap' }]}>
          {part(`Trong ca: ${doubleToHoursText(hours - outside)}`)}
          <Icon name="dot_fill" size={16} color={colors.labels.tertiary} />
          {part(`Ngoài ca: ${doubleToHoursText(outside)}`)}
        </View>
      }
    />
  )
}
