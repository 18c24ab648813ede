import { isSameId } from '@/core/isSameId'
import { showAlert } from '@/core/messages/alert'
import { finish, open } from '@/navigation/navigate'
import { placesOf } from '@/services/files/attachment'
import type { CheckList } from '@/services/tasks/servicePoints/checkList'
import { isCriterion } from '@/services/tasks/servicePoints/criterionRules'
import { store } from '@/store'
import type { DraftKeeper } from './draft'
import type { Scoring } from './scoring'

const resultsIn = ({ items }: Pick<CheckList, 'items'>) =>
  JSON.stringify(
    items?.filter(isCriterion).map(({ code, isCheck, actualPointSetting, description, attachments }) => {
      return [code, isCheck, actualPointSetting?.stt, description || '', placesOf(attachments)]
    }),
  )

/**
 * Whether a check-list still waits for these marks. Otherwise it has them already, where only the answer of an earlier
 * try got lost, or somebody else has scored it since.
 */
export function standingOf(scoring: Scoring, now: CheckList) {
  if ((now.completedDate ?? '') === (scoring.dataDetail.completedDate ?? '')) return 'open'
  const { assignToId } = now
  const isOwn = !assignToId || isSameId(assignToId, store.getState().app.colleague?.zeniId)
  return isOwn && resultsIn(now) === resultsIn(scoring) ? 'sent' : 'overtaken'
}

/** Or the draft's check-list has been given to somebody else. */
export type Standing = ReturnType<typeof standingOf> | 'handedOver'

/** The marks on this device can't be sent any more. They stay until the user has seen what stands there now. */
export const sayOvertaken = (checkList: CheckList, keeper: DraftKeeper, standing: Standing = 'overtaken') => {
  const isHandedOver = standing === 'handedOver'
  const what = isHandedOver ? 'giao cho người khác chấm' : 'chấm xong trong lúc bạn chấm dở'
  showAlert(`Phiếu này đã được ${what}, nên kết quả của bạn không gửi được nữa.`, [
    { text: 'Đóng' },
    {
      text: isHandedOver ? 'Xem phiếu' : 'Xem kết quả',
      onPress() {
        keeper.drop()
        finish()
        open('DetailPoint', { data: checkList })
      },
    },
  ])
}
