import { useRef } from 'react'
import { dataOf, failedOf, failureText, failureTexts, isLost, noRecord, ServiceFailure } from '@/core/load/result'
import { useAction } from '@/core/load/useAction'
import { showAlert } from '@/core/messages/alert'
import { ToastShow } from '@/core/messages/toast'
import { finish, open } from '@/navigation/navigate'
import type { Routes } from '@/navigation/routes'
import { VelmoraTask } from '@/services/tasks'
import { EStatusExpired, EStatusPoint } from '@/services/tasks/servicePoints/codes'
import { boundActions } from '@/store'
import type { DraftKeeper } from './draft'
import { sayOvertaken, standingOf } from './overtaken'
import { lacksCriteria, type Scoring, submissionOf } from './scoring'

/** The page can't send these marks any more. They stay on the device. */
class Refused extends ServiceFailure {}

class OldIssuesLeft extends Error {}

/** How long a deadline lasts is reckoned anew with each press. */
const contentOf = (submission: object) =>
  JSON.stringify(submission, (name, value) => (name === 'duration' ? undefined : value))

/** `tried`: what the last press has sent, whose answer may have got lost. */
async function send(scoring: Scoring, tried: { current?: string }) {
  const { dataDetail, isEdit } = scoring
  const submission = submissionOf(scoring)
  const { items, issues, settled } = submission
  const content = contentOf(submission)
  const { id, departmentId } = dataDetail
  const now = dataOf(await VelmoraTask.getDetailCheckPoint(id))
  const standing = standingOf(scoring, now)
  if (standing === 'overtaken') throw new ServiceFailure(failureTexts.quicker, 409)
  if (standing === 'open' && lacksCriteria(scoring, now)) {
    throw new Refused('Phiếu vừa có thêm tiêu chí. Vui lòng mở lại phiếu để chấm tiếp.')
  }
  // The check-list doesn't tell every part of an issue: a deadline, for example, may be another by now.
  const lacksChanges = standing === 'sent' && !!tried.current && tried.current !== content
  const isEarlier = standing === 'sent' && !tried.current
  if (standing === 'open') tried.current = content
  const result =
    standing === 'sent'
      ? { data: now }
      : await VelmoraTask.updateCheckPointAndIssues(id, departmentId, items, issues, isEdit)
  if (!result) return result
  if (result.error) {
    if (result.message && result.message !== noRecord.message) throw new Refused(result.message)
    return result
  }
  if (!result.data) return false
  const left = settled.length ? await failedOf([settled], VelmoraTask.deleteIssueAll) : []
  // The marks have arrived, so the next press, or the draft on the home page, deletes and nothing else.
  if (left.length) throw new OldIssuesLeft()
  return { ...result, lacksChanges, isEarlier }
}

/** Sends a scoring. Until the service has it, the draft stays on the device. */
export function useSubmit(keeper: DraftKeeper, { homePage, isItem, resetData }: Routes['DetailCheckPoint']) {
  const tried = useRef<string>(undefined)
  return useAction((scoring: Scoring) => send(scoring, tried), {
    onSaved({ data, lacksChanges, isEarlier }, { isEdit }) {
      if (lacksChanges) ToastShow('error', failureTexts.onlyEarlier)
      else if (isEarlier) ToastShow('success', 'Kết quả gửi lần trước đã được lưu. Vui lòng xem lại.')
      else ToastShow('success', isEdit ? 'Cập nhật phiếu chấm điểm thành công' : 'Hoàn tất phiếu chấm điểm thành công')
      keeper.drop()
      boundActions.task.goBackDetailAcceptPoint({ id: data.id, reloadTab: !isEdit, reloadRetail: isEdit })
    },
    onDone({ data }) {
      finish()
      if (homePage) {
        const state = { statusExpired: EStatusExpired.notExpired, statusPoint: EStatusPoint.scored }
        open('DetailPoint', { data, ...state, isCheckPoint: false, isFinishCheck: true })
        // A list has heard the signal, and needs nothing more.
      } else if (!isItem) resetData?.(data)
    },
    onFailed(caught, { dataDetail }) {
      // It may have arrived after all, or somebody else has scored: the pages beneath show what holds by now.
      boundActions.task.goBackDetailAcceptPoint({ id: dataDetail.id, reloadTab: true })
      if (caught instanceof Refused) return showAlert(caught.message, [{ text: 'Đóng', onPress: finish }])
      if (caught instanceof ServiceFailure && caught.status === 409) return sayOvertaken(dataDetail, keeper)
      if (caught instanceof OldIssuesLeft) {
        return ToastShow('error', 'Đã lưu kết quả chấm, nhưng phiếu không đạt cũ chưa xoá được. Vui lòng gửi lại.')
      }
      const text = failureText(caught, 'Lỗi hệ thống, vui lòng thử lại !')
      ToastShow('error', isLost(caught) ? `${text} Kết quả đã chấm vẫn còn trên máy.` : text)
    },
  })
}
