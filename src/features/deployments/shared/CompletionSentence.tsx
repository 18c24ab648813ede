import type { ReactNode } from 'react'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { STATUS_COLOR_LOG, STATUS_LOG } from '@/services/tasks/deployments/badges'
import { type DeploymentLog, EDeployDetailStoreStatus } from '@/services/tasks/deployments/records'
import { checkTime } from './periods'

/** The newest entry of each kind in the history of a result. */
export type ResultLogs = Partial<Record<'completed' | 'waiting' | 'returned', DeploymentLog>>

const { Completed, Update, CompletedOnTime, CompletedLate, WaitingApprove, Reject } = EDeployDetailStoreStatus

export function newestLogs(logs: DeploymentLog[] | null): ResultLogs {
  const newest = (...wanted: number[]) => logs?.find(({ status }) => wanted.includes(status))
  return {
    completed: newest(Completed, Update, CompletedOnTime, CompletedLate),
    waiting: newest(WaitingApprove),
    returned: newest(Reject),
  }
}

export const Name = ({ children }: { children: ReactNode }) => <Text color={colors.text.accent}>{children}</Text>

/** What somebody added to a step. */
export const LogNote = ({ text }: { text: string | null | undefined }) =>
  text ? (
    <Text color={colors.text.secondary}>
      <Text color={colors.text.secondary} style={{ fontStyle: 'italic' }} text="Ghi chú: " />
      {text}
    </Text>
  ) : null

/** Who did the work, and when. Nothing as long as nobody has. */
export function CompletionSentence({ logs: { completed, waiting, returned } }: { logs: ResultLogs }) {
  const sent = waiting ?? completed
  if (!sent) return null
  return (
    <>
      <Text>
        {waiting || returned ? (
          'Công việc đã được thực hiện vào '
        ) : (
          <>
            Công việc đã được <Text color={STATUS_COLOR_LOG[sent.status]} text={STATUS_LOG[sent.status]} /> vào{' '}
          </>
        )}
        {checkTime(sent.createdAt, ' trước')} bởi <Name>{sent.createdByName}</Name>
      </Text>
      <LogNote text={sent.description} />
    </>
  )
}
