import { showAlert } from '@/core/messages/alert'
import { finish, open } from '@/navigation/navigate'
import type { CheckList } from '@/services/tasks/servicePoints/checkList'
import type { DraftKeeper } from './draft'

/** By this `stillAs` tells whether somebody else has scored a check-list meanwhile. */
export const scoredAt = ({ completedDate }: CheckList) => [completedDate]

/** The marks on this device are too late. They stay until the user has seen what stands there now. */
export const sayOvertaken = (checkList: CheckList, keeper: DraftKeeper) =>
  showAlert('Phiếu này đã được chấm xong trong lúc bạn chấm dở, nên kết quả của bạn không gửi được nữa.', [
    { text: 'Đóng' },
    {
      text: 'Xem kết quả',
      onPress() {
        keeper.drop()
        finish()
        open('DetailPoint', { data: checkList })
      },
    },
  ])
