import { useState } from 'react'
import { dataOf } from '@/core/load/result'
import { useAction } from '@/core/load/useAction'
import type { Load } from '@/core/load/useLoad'
import { dayjs } from '@/core/time/day'
import { VelmoraTask } from '@/services/tasks'
import { EIssueStatus } from '@/services/tasks/servicePoints/codes'
import type { IssueDetail, IssueProcess, IssueViolator } from '@/services/tasks/servicePoints/issue'
import { boundActions } from '@/store'

/** What was changed here since the issue was loaded. */
type Change = { deadline?: string; handler?: IssueViolator; isMoved?: true }

const failure = 'Lỗi hệ thống, vui lòng thử lại !'

/** The lists of issues follow. */
export const tellIssueLists = () => boundActions.task.setRmReloadTab(true)

/** Approving, rejecting, and changes of deadline and handler. */
export function useIssueSteps({ value: detail, reload }: Load<IssueDetail>) {
  // It goes when the issue has come again, and stays when that fails.
  const [change, setChange] = useState<Change & { of?: IssueDetail }>({})
  const shown: Change = change.of === detail ? change : {}
  const show = (part: Change) => setChange({ ...shown, ...part, of: detail })
  const id = detail?.issue.id ?? 0
  const reloadMoved = () => {
    show({ isMoved: true })
    return reload()
  }

  const process = async (body: IssueProcess) => ({ data: dataOf(await VelmoraTask.proessingStatus(body)) })
  const putProcess = useAction(
    (isCheckNotMinusPoint: boolean) => process({ id, status: EIssueStatus.Complete, isCheckNotMinusPoint }),
    {
      success: 'Phiếu đã chuyển trạng thái thành hoàn tất',
      failure,
      onSaved: tellIssueLists,
      onDone: reloadMoved,
    },
  )
  const handleRejected = useAction(
    (rejectReason: string) =>
      process({ duration: dayjs.utc().toISOString(), id, rejectReason, status: EIssueStatus.Reject }),
    {
      success: 'Phiếu đã chuyển trạng thái thành bị từ chối',
      failure,
      onSaved: tellIssueLists,
      onDone: reloadMoved,
    },
  )
  const updateEndDate = useAction((endDate: string) => VelmoraTask.updateEndDate({ endDate, id }), {
    success: 'Thay đổi thời hạn xử lý thành công.',
    failure: 'Thay đổi thời hạn xử lý thất bại.',
    onSaved: tellIssueLists,
    onDone: reload,
  })
  const assignTo = useAction(
    (zeniId: IssueViolator['zeniId']) => VelmoraTask.updateAssigner({ assignTo: zeniId, id }),
    {
      success: 'Thay đổi người xử lý thành công.',
      failure: 'Thay đổi người xử lý thất bại.',
      onSaved: tellIssueLists,
      onDone: reload,
    },
  )

  return {
    shown,
    isBusy: putProcess.isBusy || handleRejected.isBusy || updateEndDate.isBusy || assignTo.isBusy,
    putProcess,
    handleRejected,
    /** The new one stands there at once, and the old one again if the service refuses. */
    async changeDeadline(deadline: string) {
      show({ deadline })
      if (!(await updateEndDate(deadline))) show({ deadline: undefined })
    },
    async changeHandler(handler: IssueViolator) {
      show({ handler })
      if (!(await assignTo(handler.zeniId))) show({ handler: undefined })
    },
    reloadMoved,
  }
}
