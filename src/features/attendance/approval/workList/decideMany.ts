/*
 * Decides on several entries at once, each by itself, so that one refusal doesn't hold up the
 * others. `decide` first compares an entry with its present state, then posts the decision and
 * returns the change for the list. `decideMany` sorts the outcomes, sums them up in one toast and
 * rereads the refused entries, whose state reaches the list through the store.
 */
import { failureText, ServiceFailure } from '@/core/load/result'
import { stillAs } from '@/core/load/stillAs'
import { ToastShow } from '@/core/messages/toast'
import { VelmoraHr } from '@/services/hr'
import { EApproveStatus, type WorkMember } from '@/services/hr/attendance/approval'
import { boundActions, store } from '@/store'
import {
  changeNow,
  convertParamsOverTimeApprove,
  overTimeAfter,
  overTimeNow,
  recorded,
  refusalOfOverTime,
  seenOfOverTime,
  seenOfWork,
  timeToRead,
  type WorkChange,
} from './decisions'

async function decide(entry: WorkMember, status: number, typeTimeApprove?: number): Promise<WorkChange> {
  const { id } = entry
  if (!entry.overTimeCheckIn) {
    // Has to come before the post: if the record has changed since it was listed, nothing is sent.
    await stillAs(entry, VelmoraHr.getApprovedDetail(id), seenOfWork)
    await recorded(VelmoraHr.postApprovedWorks(id, { Status: status, isQuickApprove: true }, typeTimeApprove))
    return { id, status }
  }
  const refusal = refusalOfOverTime(entry)
  // Thrown before any request, and shown like a refusal by the service.
  if (refusal) throw new ServiceFailure(refusal)
  await stillAs(entry.overTimeCheckIn, overTimeNow(entry), seenOfOverTime)
  const body = convertParamsOverTimeApprove(status, entry, store.getState().app.colleague?.id)
  await recorded(VelmoraHr.postApproveOverTime(body))
  return { id, status, newDataItem: overTimeAfter(entry, body) }
}

/** Sends all at once, says one thing about them, and gives the changes that the service took. */
export async function decideMany(entries: WorkMember[], status: number, typeTimeApprove?: number) {
  // The results keep the order of `entries`, by which the loop below finds the refused ones.
  const results = await Promise.allSettled(entries.map(entry => decide(entry, status, typeTimeApprove)))
  const changes = results.flatMap(result => (result.status === 'fulfilled' ? [result.value] : []))
  const reasons = results.flatMap(result => (result.status === 'rejected' ? [failureText(result.reason)] : []))
  const isReject = status === EApproveStatus.reject
  const done = `${isReject ? 'Đã từ chối duyệt công của' : 'Đã duyệt công cho'} ${changes.length} nhân viên.`
  // With 2 taken and 1 refused, the toast gives both counts, but only the first reason.
  if (!reasons.length) ToastShow('success', done)
  else if (!changes.length) ToastShow('error', reasons[0])
  else ToastShow('error', `${done} Không thành công ${reasons.length} phiếu: ${reasons[0]}`, undefined, timeToRead)
  // Also without a success: an answer may have been lost after the service had saved.
  boundActions.approvedWork.getUploadWorkListStatus(true)
  // What a colleague has decided comes after it. Nobody waits for that.
  for (const entry of entries.filter((_, index) => results[index]?.status === 'rejected')) {
    // If the rereading fails as well, the row simply stays as it is.
    changeNow(entry).then(boundActions.approvedWork.changeDataWorkList, () => {})
  }
  return changes
}
