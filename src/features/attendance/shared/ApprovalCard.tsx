/*
 * Draws the part of an approval page where a manager sets or reads the working times. `clocked`
 * brings the status and the stored moments, `draft` brings the values being edited, and the status
 * decides which times are shown. The card keeps no state of its own: each change goes up through
 * `onEdit` and shows once the caller passes a new `draft`.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { TimeField } from '@/kit/dates/TimeField'
import { Input } from '@/kit/fields/Input'
import { Toggles } from '@/kit/fields/Toggles'
import { Icon } from '@/kit/icons/Icon'
import { Card } from '@/kit/page/Cards'
import { Line } from '@/kit/page/Line'
import { colors, commonStyle } from '@/kit/tokens'
import { EApproveStatus } from '@/services/hr/attendance/approval'
import { ApproveItem } from './ApproveItem'
import { type Clocked, shownText } from './approvalTimes'
import type { Draft, Edits } from './draft'

/**
 * Feeds both forms of the card. The start must stay first, because the approved form takes the
 * entries by position. `time` and `flag` are keys of the draft, so one loop can read and write the
 * right fields.
 */
const ends = [
  { time: 'timeIn', title: 'Vào ca', icon: 'arrow_circle_right', flag: 'isLate', flagTitle: 'Đi trễ' },
  { time: 'timeOut', title: 'Kết thúc ca', icon: 'arrow_circle_left', flag: 'isEarly', flagTitle: 'Về sớm' },
] as const

type ApprovalCardProps = {
  clocked: Clocked
  draft: Draft
  /**
   * Gets only the field that changed, such as `{ timeOut: '17:30' }`, so the receiver has to merge
   * it into the edits it holds.
   */
  onEdit: (more: Partial<Edits>) => void
  /** Between the times and the note: the total, the reason. */
  children: ReactNode
}

/** The times, marks and note of an approval: to edit, or to read once it is approved. */
export function ApprovalCard({ clocked, draft, onEdit, children }: ApprovalCardProps) {
  // Only this status locks the card; any other leaves the fields editable. The times come from the
  // stored approval, while marks and note still come from `draft`. A missing time appears as "-".
  if (clocked.status === EApproveStatus.approve) {
    const [start, end] = ends
    return (
      <Card title="Duyệt công">
        <ApproveItem {...start} content={shownText(clocked.approvedIn)} isLateStatus={draft.isLate} isBorder />
        <ApproveItem {...end} content={shownText(clocked.approvedOut)} isEarlyStatus={draft.isEarly} isBorder />
        {children}
        {!!draft.note && <ApproveItem icon="align_left" title="Ghi chú" content={draft.note} />}
      </Card>
    )
  }
  return (
    <Card title="Duyệt công">
      {ends.map(({ time, title, icon, flag, flagTitle }) => (
        <View key={time} style={styles.end}>
          <TimeField
            label={title}
            value={draft[time]}
            onChange={value => onEdit({ [time]: value })}
            renderRow={open => (
              <ApproveItem icon={icon} title={title} content={draft[time]} iconRight="chevron_right" onPress={open} />
            )}
          />
          <Line
            value={flagTitle}
            style={styles.flag}
            rightView={
              <Toggles aria-label={flagTitle} active={draft[flag]} onChange={isOn => onEdit({ [flag]: isOn })} />
            }
          />
        </View>
      ))}
      {children}
      <NoteInput label="Ghi chú" value={draft.note} onChange={note => onEdit({ note })} />
    </Card>
  )
}

type NoteInputProps = { label: string; value: string; onChange: (note: string) => void }

export const NoteInput = ({ label, value, onChange }: NoteInputProps) => (
  <View style={styles.note}>
    <Icon name="align_left" size={22} color={colors.labels.tertiary} />
    <Input
      aria-label={label}
      placeholder={label}
      maxLength={200}
      value={value}
      onChangeText={onChange}
      style={styles.input}
    />
  </View>
)

const styles = StyleSheet.create({
  end: { borderBottomWidth: 1, borderBottomColor: '#E8EAED' },
  flag: { marginLeft: 34, minHeight: 48, borderTopWidth: 1, borderTopColor: '#E8EAED' },
  note: { ...commonStyle.rowCenter, gap: 12 },
  input: { flex: 1, minHeight: 52, fontSize: 16 },
})
