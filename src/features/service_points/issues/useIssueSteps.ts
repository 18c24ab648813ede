import { useState } from 'react'
import { isSameId } from '@/core/isSameId'
import { type ApiResult, dataOf } from '@/core/load/result'
import { useAction } from '@/core/load/useAction'
import { dayjs } from '@/core/time/day'
import { formatLocalTime } from '@/core/time/formatTime'
import { VelmoraTask } from '@/services/tasks'
import { EIssueStatus } from '@/services/tasks/servicePoints/codes'
import type { IssueProcess, IssueViolator, ServicePointIssue } from '@/services/tasks/servicePoints/issue'
import { boundActions } from '@/store'
import { handlingOf, issueStillAs, type OpenIssue } from './loadIssue'

/** What was changed here since the issue was loaded. */
type Change = { deadline?: string; handler?: IssueViolator; isMoved?: true }

/** The lists of issues and an open issue load again. */
export const tellIssueScreens = () => boundActions.task.setRmReloadTab(true)

/** An answer without data changed nothing. */
const changed = async <Data>(asked: Promise<ApiResult<{ data: Data }>>) => ({ data: dataOf(await asked) })

const dueOf = ({ duration }: ServicePointIssue) => [formatLocalTime(duration, 'DD/MM/YYYY HH:mm', true)]
const handlerOf = ({ assignTo }: ServicePointIssue) => [String(assignTo)]

/** Approving, rejecting, and changes of deadline and handler. */
export function useIssueSteps(detail: OpenIssue | undefined) {
  // It goes when the issue has come again, and stays when that fails.
  const [change, setChange] = useState<Change & { of?: OpenIssue }>({})
  const shown: Change = change.of === detail ? change : {}
  const show = (part: Change) => setChange({ ...shown, ...part, of: detail })
  /** No further step is offered until the issue has come as it stands then. */
  const waitForIssue = () => show({ isMoved: true })

  const id = detail?.issue.id ?? 0
  const told = { onRefusedOrLost: tellIssueScreens, onSaved: tellIssueScreens }
  const move = { ...told, failure: 'Lỗi hệ thống, vui lòng thử lại !', onDone: waitForIssue }
  /** Only what the user has seen is changed. That includes their own changes, though the issue may not have come since. */
  const unchanged = async (part: (issue: ServicePointIssue) => unknown[]) => {
    const { deadline: duration, handler } = shown
    const own = { ...(duration && { duration }), ...(handler && { assignTo: handler.zeniId }) }
    return detail && issueStillAs({ ...detail.issue, ...own }, part)
  }
  const decide = (process: IssueProcess) =>
    unchanged(issue => [...handlingOf(issue), ...dueOf(issue), ...handlerOf(issue), issue.description]).then(() =>
      changed(VelmoraTask.proessingStatus(process)),
    )
  const putProcess = useAction(
    (isCheckNotMinusPoint: boolean) => decide({ id, status: EIssueStatus.Complete, isCheckNotMinusPoint }),
    { ...move, success: 'Phiếu đã chuyển trạng thái thành hoàn tất' },
  )
  const handleRejected = useAction(
    (rejectReason: string) => {
      const duration = new Date().toISOString()
      return decide({ duration, id, rejectReason, status: EIssueStatus.Reject })
    },
    { ...move, success: 'Phiếu đã chuyển trạng thái thành bị từ chối' },
  )
  const updateEndDate = useAction(
    (endDate: string) => unchanged(dueOf).then(() => changed(VelmoraTask.updateEndDate({ endDate, id }))),
    {
      success: 'Thay đổi thời hạn xử lý thành công.',
      failure: 'Thay đổi thời hạn xử lý thất bại.',
      ...told,
    },
  )
  const assignTo = useAction(
    ({ zeniId }: IssueViolator) =>
      unchanged(handlerOf).then(() => changed(VelmoraTask.updateAssigner({ assignTo: zeniId, id }))),
    {
      success: 'Thay đổi người xử lý thành công.',
      failure: 'Thay đổi người xử lý thất bại.',
      ...told,
    },
  )

  return {
    shown,
    isBusy: [putProcess, handleRejected, updateEndDate, assignTo].some(step => step.isBusy),
    putProcess,
    handleRejected,
    /** The new one stands there at once, and the old one again if the service refuses. */
    async changeDeadline(deadline: string) {
      const earlier = shown.deadline ?? detail?.issue.duration
      if (earlier && dayjs(deadline).isSame(earlier, 'minute')) return
      show({ deadline })
      if (!(await updateEndDate(deadline))) show({ deadline: undefined })
    },
    async changeHandler(handler: IssueViolator) {
      if (isSameId(handler.zeniId, shown.handler?.zeniId ?? detail?.issue.assignTo)) return
      show({ handler })
      if (!(await assignTo(handler))) show({ handler: undefined })
    },
    waitForIssue,
  }
}
