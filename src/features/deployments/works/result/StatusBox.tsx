/*
 * Draws a coloured box with what became of a result, when, by whom and with which remark. The
 * status picks the look and the log entry that supplies time and name; a status without a look
 * draws nothing, the children included.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors } from '@/kit/tokens'
import {
  type DeploymentTask,
  EDeployStoreApproveType as EApprove,
  EDeployDetailStoreStatus as EStatus,
} from '@/services/tasks/deployments/records'
import { resultLook } from '@/services/tasks/deployments/resultStatus'
import { Name, type ResultLogs } from '../../shared/CompletionSentence'
import { formatDateTime } from '../../shared/periods'

type StatusBoxProps = { record: DeploymentTask; logs: ResultLogs; children?: ReactNode }

/** What became of a result. The button that changes it stands inside. */
export function StatusBox({ record, logs, children }: StatusBoxProps) {
  const { status, approvers, noteCompleted, reason, storeApproveType } = record
  const look = resultLook(status)?.box
  if (!look) return null
  const isWaiting = status === EStatus.WaitingApprove
  const step = status === EStatus.Reject ? logs.returned : logs.completed
  // While a result waits, the line names the approvers, joined by commas, and gives no time.
  // Otherwise it names whoever made the log entry.
  const by = isWaiting ? approvers?.map(({ fullName }) => fullName).join(', ') : step?.createdByName
  // A completed result whose approval is optional gets its own words instead of the look's text.
  const isUnapproved = status === EStatus.Completed && storeApproveType === EApprove.Optional
  // Label and text form a pair, and the box tests the second part, so a missing reason or note
  // leaves no label standing alone.
  const remark = isWaiting ? undefined : status === EStatus.Reject ? ['Lý do: ', reason] : ['Ghi chú: ', noteCompleted]
  return (
    <View style={[styles.box, { backgroundColor: look.background }]}>
      <Text color={colors.text.secondary}>
        <Text color={look.color} style={styles.status} text={isUnapproved ? 'Đã hoàn thành' : look.text} />
        {!isWaiting && step && (
          <>
            {' lúc '}
            <Text text={formatDateTime(step.createdAt, true, false)} />
          </>
        )}
        {!!by && (
          <>
            {' bởi '}
            <Name>{by}</Name>
          </>
        )}
      </Text>
      {remark?.[1] && (
        <Text color={colors.text.secondary}>
          {remark[0]}
          <Text text={remark[1]} />
        </Text>
      )}
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  box: { gap: 8, padding: 12, borderRadius: borderRadius.element },
  status: { fontWeight: '500' },
})
