import { ToastShow } from '@/core/messages/toast'
import { VelmoraHr } from '@/services/hr'
import { EApproveStatus, type WorkMember } from '@/services/hr/attendance/approval'
import { boundActions, store } from '@/store'
import { convertParamsOverTimeApprove, overTimeAfter, recorded, type WorkChange } from './decisions'

async function decide(entry: WorkMember, status: number, typeTimeApprove?: number): Promise<WorkChange> {
  const { id } = entry
  if (!entry.overTimeCheckIn) {
    await recorded(VelmoraHr.postApprovedWorks(id, { Status: status, isQuickApprove: true }, typeTimeApprove))
    return { id, status }
  }
  const body = convertParamsOverTimeApprove(status, entry, store.getState().app.colleague?.id)
  await recorded(VelmoraHr.postApproveOverTime(body))
  return { id, status, newDataItem: overTimeAfter(entry, body) }
}

/** Sends all at once, says one thing about them, and gives the changes that the service took. */
export async function decideMany(entries: WorkMember[], status: number, typeTimeApprove?: number) {
  const results = await Promise.allSettled(entries.map(entry => decide(entry, status, typeTimeApprove)))
  const changes = results.flatMap(result => (result.status === 'fulfilled' ? [result.value] : []))
  const count = changes.length
  if (!count) ToastShow('error', 'Có lỗi xảy ra. Vui lòng thử lại sau.')
  else if (status === EApproveStatus.reject) ToastShow('success', `Đã từ chối duyệt công của ${count} nhân viên.`)
  else ToastShow('success', `Đã duyệt công cho ${count} nhân viên.`)
  // Also without a success: an answer may have been lost after the service had saved.
  boundActions.approvedWork.getUploadWorkListStatus(true)
  return changes
}
