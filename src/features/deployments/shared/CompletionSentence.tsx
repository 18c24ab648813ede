/*
 * Tells in one sentence who did a work and when, with their note below it. `newestLogs` first
 * reduces a history to one entry per kind, and `CompletionSentence` then picks from those which
 * entry to tell. `Name` and `LogNote` are shared with the longer history list.
 */
import type { ReactNode } from 'react'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import type { DeploymentLog } from '@/services/tasks/deployments/records'
import { resultLook } from '@/services/tasks/deployments/resultStatus'
import { checkTime } from './periods'

/** The newest entry of each kind in the history of a result. */
export type ResultLogs = Partial<Record<'completed' | 'waiting' | 'returned', DeploymentLog>>

export function newestLogs(logs: DeploymentLog[] | null): ResultLogs {
  // `find` stops at the first match, so the logs must come newest first. Null logs, or a kind that
  // never happened, leave undefined.
  const newest = (step: keyof ResultLogs) => logs?.find(({ status }) => resultLook(status)?.step === step)
  return { completed: newest('completed'), waiting: newest('waiting'), returned: newest('returned') }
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
  // With both entries present the waiting one gives the time, name and note. A returned entry
  // alone doesn't count as sent, so nothing is drawn for it.
  const sent = waiting ?? completed
  if (!sent) return null
  return (
    <>
      <Text>
        {waiting || returned ? (
          'Công việc đã được thực hiện vào '
        ) : (
          <>
            Công việc đã được <Text {...resultLook(sent.status)?.log} /> vào{' '}
          </>
        )}
        {checkTime(sent.createdAt, ' trước')} bởi <Name>{sent.createdByName}</Name>
      </Text>
      <LogNote text={sent.description} />
    </>
  )
}
