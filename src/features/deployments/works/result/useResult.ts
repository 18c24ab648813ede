import { useEffect, useRef, useState } from 'react'
import { dataOf, failureText } from '@/core/load/result'
import { stillAs } from '@/core/load/stillAs'
import { useAction } from '@/core/load/useAction'
import { showAlert } from '@/core/messages/alert'
import type { MediaItem } from '@/kit/media/mediaItem'
import { placesOf } from '@/services/files/attachment'
import { isNew, uploadOrFail } from '@/services/files/upload'
import { VelmoraTask } from '@/services/tasks'
import {
  type DeploymentTask,
  EDeployStoreApproveType as EApprove,
  EDeployDetailStoreStatus as EStatus,
} from '@/services/tasks/deployments/records'
import { boundActions } from '@/store'
import { resultIn } from '../../shared/resultIn'
import type { ShownWork } from '../loadWork'

/** Every open screen of the programme loads again, this one too. */
const tellScreens = () => boundActions.task.resetDetailDeployment(true)

/** The result that the user is putting together, and the steps that one can take. */
export function useResult(record: DeploymentTask, rule: ShownWork, reloaded: () => Promise<unknown> | undefined) {
  // Both belong to the result that stood there when they began: a colleague's newer one ends them.
  const standing = JSON.stringify(resultIn(record))
  const [edited, setEdited] = useState<string>()
  const [confirmed, setConfirmed] = useState<string>()
  const isEditing = edited === standing
  const [files, setFiles] = useState<MediaItem[]>([])
  const id = record.id!
  const unchanged = () => stillAs(record, VelmoraTask.get_detail_stage(id), resultIn)
  const isWaiting = record.status === EStatus.WaitingApprove

  const stop = () => {
    setEdited(undefined)
    setFiles([])
  }
  // Also when the answer got lost: what stands in the record is no longer to be sent.
  const sent = useRef('')
  useEffect(() => {
    if (!sent.current || sent.current !== placesOf(record.attachments).join()) return
    sent.current = ''
    stop()
  }, [record])
  const edit = () => {
    // Those that were picked before a colleague's result came join it.
    setFiles([...(record.attachments ?? []), ...files.filter(isNew)])
    setEdited(standing)
  }
  // The old result stays in sight until the new one is there, so that nobody sends it again.
  const afterwards = async () => {
    await reloaded()
    stop()
  }

  const post = useAction(
    async (description: string) => {
      const attachment = await uploadOrFail(files)
      sent.current = placesOf(attachment).join()
      const result = {
        id,
        description: description.trim(),
        status: isEditing ? EStatus.Update : EStatus.Completed,
        attachment,
      }
      await unchanged()
      return record.storeApproveType === EApprove.Optional
        ? VelmoraTask.deploymentTaskUpdate(result, isWaiting && rule.isAllow)
        : VelmoraTask.deploymentTaskUpdateWaitingApprove(result)
    },
    {
      success: 'Đã gửi kết quả',
      onSaved: tellScreens,
      onDone: afterwards,
      // What was picked and written stays, beside the result that stands there now.
      onRefusedOrLost: tellScreens,
    },
  )

  /** Somebody may have decided on a waiting result meanwhile: then `title` says what isn't possible any more. */
  const ifStillWaiting = useAction(
    async (_title: string, _go: () => void) => ({ data: dataOf(await VelmoraTask.get_detail_stage(id)) }),
    {
      onFailed: (caught, title) => showAlert(failureText(caught), undefined, title),
      onDone({ data }, title, go) {
        if (data.status === EStatus.WaitingApprove) return go()
        showAlert('Kết quả này không còn chờ duyệt.', undefined, title)
        stop()
        tellScreens()
      },
    },
  )
  const confirm = () => setConfirmed(standing)

  return {
    isEditing,
    files,
    setFiles,
    stop,
    beginEdit: () => (isWaiting ? ifStillWaiting('Không thể chỉnh sửa', edit) : edit()),
    isConfirming: confirmed === standing,
    closeConfirm: () => setConfirmed(undefined),
    confirm,
    confirmEdit: () => (isWaiting ? ifStillWaiting('Cập nhật không thành công', confirm) : confirm()),
    isChecking: ifStillWaiting.isBusy,
    post,
    remove: useAction(() => unchanged().then(() => VelmoraTask.deploymentRemoveResult(id)), {
      success: 'Đã xóa kết quả',
      failure: 'Có lỗi xảy ra.',
      onRefusedOrLost: tellScreens,
      onSaved: tellScreens,
      onDone: afterwards,
    }),
    giveBack: useAction(
      (reason: string) => unchanged().then(() => VelmoraTask.deployment_reject({ id, reason: reason.trim() })),
      {
        success: 'Cập nhật trạng thái công việc thành công',
        onRefusedOrLost: tellScreens,
        onSaved: tellScreens,
        onDone: afterwards,
      },
    ),
  }
}
export type Result = ReturnType<typeof useResult>
