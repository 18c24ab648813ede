/*
 * Works out what a reader may do with an issue from who they are, the issue's status and its
 * deadline, without changing anything.
 */
import { isSameId } from '@/core/isSameId'
import type { DateValue } from '@/core/time/day'
import type { Colleague } from '@/services/hr/employee'
import { EIssueStatus, ETypeApplyTo } from '@/services/tasks/servicePoints/codes'
import { CheckIssueIsLate } from '@/services/tasks/servicePoints/issueRules'
import { isServicePointAdmin } from '@/services/tasks/servicePoints/storeScope'
import type { OpenIssue } from './loadIssue'

type Reader = Pick<Colleague, 'zeniId' | 'mainPosition' | 'actingPositions'> | null | undefined

/** What this person may do with an issue as it stands. */
export function checkInfoMe(
  { issue, jobtitles, isApprover, isCheckPermApprove }: OpenIssue,
  me: Reader,
  role: string[] | string | undefined,
  now: DateValue = new Date(),
) {
  const { status, duration, assignTo, createdBy, isNotNeedApprovalIssue } = issue
  const isOfStore = issue.typeApplyTo !== ETypeApplyTo.Employee
  const positions = [me?.mainPosition, ...(me?.actingPositions ?? [])]
  // A store issue may be handled by its assignee and by anyone whose main or acting position is
  // among its `jobtitles`; an employee issue by the assignee alone.
  const isHandler =
    isSameId(me?.zeniId, assignTo) ||
    (isOfStore && positions.some(own => jobtitles?.some(({ jobtitleId }) => isSameId(own?.jobtitleId, jobtitleId))))
  // The admin role counts for store issues; the two approval flags count for both kinds.
  const isInspector = (isOfStore && isServicePointAdmin(role)) || isApprover || isCheckPermApprove
  const needsHandling = !isNotNeedApprovalIssue && status !== EIssueStatus.Complete
  // A result that waits for approval is the inspector's to move, so the handler has nothing to do
  // unless it is rejected.
  const isTodo = needsHandling && status !== EIssueStatus.WaitingForApproval
  const isOpen = !CheckIssueIsLate(duration, null, status, now)
  // Whoever judges the result also says until when and by whom.
  const canChange = needsHandling && (isInspector || isSameId(me?.zeniId, createdBy))
  // `canHandle` and `isTooLate` differ just in `isOpen`, so they exclude each other. Approving
  // doesn't look at the deadline.
  return {
    canHandle: isHandler && isTodo && isOpen,
    /** Would handle it, had the time not run out. */
    isTooLate: isHandler && isTodo && !isOpen,
    canApprove: needsHandling && isInspector && status === EIssueStatus.WaitingForApproval,
    canChangeDeadline: canChange,
    canChangeHandler: canChange,
  }
}

export type Rights = ReturnType<typeof checkInfoMe>
