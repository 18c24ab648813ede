import { EIssueStatus } from '@/services/tasks/servicePoints/codes'
import type { IssueLogEntry, ServicePointIssue } from '@/services/tasks/servicePoints/issue'

/** Without the changes of deadline, handler and approver that stand between them. */
const stepsIn = (logs: IssueLogEntry[]) => logs.filter(({ action }) => !action)

/** The results that were sent back, the latest first. */
export const rejectionsIn = (logs: IssueLogEntry[]) =>
  stepsIn(logs).filter(({ statusUpdate }) => statusUpdate === EIssueStatus.Reject)

/** Which attempt the current result is. Nobody counts before the first rejection. */
export function attemptOf(logs: IssueLogEntry[]) {
  const rejected = rejectionsIn(logs).length
  if (!rejected) return undefined
  const latest = stepsIn(logs)[0]?.statusUpdate
  // An approval leaves the result what it was.
  const isNewer = latest === EIssueStatus.WaitingForApproval || latest === EIssueStatus.Complete
  return isNewer ? rejected + 1 : rejected
}

/** The step that brought the current result: the handler's own, if they still are the handler. */
export function submissionOf(logs: IssueLogEntry[], { assignTo }: ServicePointIssue) {
  const sent = stepsIn(logs).filter(({ statusUpdate }) => statusUpdate === EIssueStatus.WaitingForApproval)
  return sent.find(({ createdBy }) => String(createdBy) === String(assignTo)) ?? sent[0]
}

/** When a rejected result had been sent, if the log says so right before the rejection. */
export function handleTimeComplete(logs: IssueLogEntry[], rejection: IssueLogEntry) {
  const before = logs[logs.indexOf(rejection) + 1]
  return before?.statusUpdate === EIssueStatus.WaitingForApproval ? before.createdAt : undefined
}
