import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { OpenLinkBrowser } from '@/core/openLinkBrowser'
import { formatDate } from '@/core/time/formatTime'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon, type IconName } from '@/kit/icons/Icon'
import { Card } from '@/kit/page/Cards'
import { showPerson } from '@/kit/people/PersonRow'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { useColleague } from '@/services/hr/useColleague'
import type { CampaignTicket } from '@/services/tasks/campaignTicket'
import { TIME_PATTERN } from './looks'

type ProcessRowProps = {
  label: string
  text?: string
  missing?: string
  onPress?: () => void
  /** Shows that a press changes the value. */
  icon?: IconName
  /** In place of the text. */
  children?: ReactNode
}

/** A value at the right of its label, blue where it can be pressed. */
export function ProcessRow({ label, text, missing = '-', onPress, icon, children }: ProcessRowProps) {
  const Box = onPress ? Pressable : View
  const color = text ? (onPress ? colors.text.accent : undefined) : colors.text.tertiary
  return (
    <Box {...(onPress && { onPress, 'aria-label': `${label}: ${text || missing}` })} style={styles.row}>
      {/* The space keeps label and value two words for voice control. */}
      <Text color={colors.text.tertiary} style={styles.label} text={`${label || '-'} `} />
      <View style={styles.value}>{children ?? <Text color={color} style={styles.text} text={text || missing} />}</View>
      {onPress && icon && <Icon name={icon} size={16} color={colors.text.tertiary} />}
    </Box>
  )
}

type InfoCreateProps = {
  data: CampaignTicket
  /** Without them the rows are only read. */
  pickHandler?: () => void
  showPicker?: () => void
  /** Further `ProcessRow`s. */
  children?: ReactNode
}

/** Who handles a ticket, and by when. */
export function InfoCreate({ data: { assignTo, plan_End_At }, pickHandler, showPicker, children }: InfoCreateProps) {
  const person = useColleague(assignTo?.id)
  const phone = person?.phone ?? assignTo?.phone
  const { departmentName, jobtitleName } = person?.mainPosition ?? assignTo ?? {}
  return (
    <Card title="Thông tin xử lý">
      <ProcessRow
        label="Người phụ trách"
        text={person?.fullName ?? assignTo?.name}
        missing={pickHandler && 'Vui lòng chọn'}
        icon={pickHandler && 'chevron_down'}
        onPress={pickHandler ?? (assignTo ? () => showPerson(assignTo.id) : undefined)}
      />
      {!!assignTo && (
        <>
          <ProcessRow
            label="Số điện thoại"
            text={phone}
            onPress={phone ? () => OpenLinkBrowser.phoneCallHandler(phone) : undefined}
          />
          <ProcessRow label="Đơn vị" text={departmentName} />
          <ProcessRow label="Vị trí công việc" text={jobtitleName} />
        </>
      )}
      <ProcessRow
        label="Hạn xử lý"
        text={plan_End_At ? formatDate(plan_End_At, TIME_PATTERN) : undefined}
        missing={showPicker && 'Vui lòng chọn'}
        icon="chevron_down"
        onPress={showPicker}
      />
      {children}
    </Card>
  )
}

const styles = StyleSheet.create({
  row: { ...commonStyle.rowCenter, gap: 8, minHeight: 44, paddingVertical: 4 },
  label: { maxWidth: '45%' },
  value: { flex: 1, alignItems: 'flex-end' },
  text: { textAlign: 'right', fontWeight: '500' },
})
