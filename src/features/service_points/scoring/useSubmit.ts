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
import { isOutdated, type Scoring, submissionOf } from './scoring'

/** The page can't send these marks any more. They stay on the device. */
class Refused extends ServiceFailure {}

class OldIssuesLeft extends Error {}

/** What goes out. How long a deadline lasts is reckoned anew with each press. */
const contentOf = (scoring: Scoring) =>
  JSON.stringify(submissionOf(scoring), (name, value) => (name === 'duration' ? undefined : value))

/** `tried`: what the last press has sent, whose answer may have got lost. */
async function send(wanted: Scoring, tried: { current?: Scoring }) {
  const { id, departmentId } = wanted.dataDetail
  const now = dataOf(await VelmoraTask.getDetailCheckPoint(id))
  // What has arrived is settled first, whatever was changed on the page since.
  const arrived = tried.current && standingOf(tried.current, now) === 'sent' ? tried.current : undefined
  const scoring = arrived ?? wanted
  const standing = standingOf(scoring, now)
  if (standing === 'overtaken') throw new ServiceFailure(failureTexts.quicker, 409)
  if (standing === 'open' && isOutdated(scoring, now)) {
    throw new Refused('Phiếu vừa có thay đổi về tiêu chí. Vui lòng mở lại phiếu để chấm tiếp.')
  }
  const lacksChanges = !!arrived && contentOf(arrived) !== contentOf(wanted)
  const isEarlier = standing === 'sent' && !arrived
  if (standing === 'open') tried.current = scoring
  const { items, issues, settled } = submissionOf(scoring)
  const result =
    standing === 'sent'
      ? { data: now }
      : await VelmoraTask.updateCheckPointAndIssues(id, departmentId, items, issues, scoring.isEdit)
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
  const tried = useRef<Scoring>(undefined)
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
