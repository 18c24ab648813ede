/*
 * Sends a leave in stages, each starting the next. `leave` stops at the first fault in the record,
 * then the cost is fetched and held against the balance. An amount within the balance is sent at
 * once. A new leave beyond it needs the user's consent and a check of the salary lock before it
 * goes out split, while an edited one is refused.
 */
import { dataIfAny } from '@/core/load/result'
import { stillAs } from '@/core/load/stillAs'
import { useAction } from '@/core/load/useAction'
import { showAlert } from '@/core/messages/alert'
import { ToastShow } from '@/core/messages/toast'
import { isoDay } from '@/core/time/day'
import { returnTo } from '@/navigation/navigate'
import { VelmoraHr } from '@/services/hr'
import type { Id } from '@/services/hr/employee'
import type { Leave, LeaveBody } from '@/services/hr/leave/leave'
import { boundActions } from '@/store'
import { bodyOf, costOf, faultOf, getUpdateLeaveInfo } from './leaveRecord'
import { getUnitByLeaveTypeId, usableOf } from './leaveTypes'
import type { ActualLeave } from './useGetActualLeave'
import type { LeaveFormState } from './useLeaveForm'

const loadHistory = () => boundActions.leaves.loadHistoryLeaves(true)

/** Checks the record, holds it against the balance, and sends it. */
export function useSendLeave(leaveId: Id | undefined, form: LeaveFormState, actual: ActualLeave) {
  const { record, terms, loadBalances } = form
  const isNew = leaveId === undefined

  const send = useAction(
    async (body: LeaveBody, isSplit: boolean) => {
      if (isNew) return VelmoraHr.createLeave(body, isSplit)
      const written = (leave: Leave) => {
        // Followers are reduced to their ids, so their names, titles and photos stay out of the
        // comparison.
        const { follower, ...record } = getUpdateLeaveInfo(leave, terms)
        return [leave.status, record, follower.map(({ id }) => id)]
      }
      // Comes before the update, so that the leave loaded into the form is held against the one
      // stored now.
      await stillAs(terms.leave!, VelmoraHr.meLeaveDetail(leaveId), written)
      return VelmoraHr.updateLeave(leaveId, body, false)
    },
    {
      success: isNew ? 'Gửi phiếu nghỉ phép thành công' : 'Cập nhật phiếu nghỉ phép thành công',
      onSaved: loadHistory,
      // A new leave needs only fresh balances; an edited one is loaded again as a whole.
      onRefused() {
        loadHistory()
        if (isNew) loadBalances()
        else form.load.reload()
      },
      onLost: isNew ? loadHistory : undefined,
      onDone: (_, { from }) => returnTo('HistoryLeaves', { day: isoDay(from) }),
    },
  )

  const notUsable = useAction(
    async (body: LeaveBody) => ({ lock: await dataIfAny(VelmoraHr.checkLockSalary(isoDay(body.from))) }),
    ({ lock }, body) => {
      // Only an answer that says the salary isn't locked lets the split leave through. No answer
      // at all ends in the general alert.
      if (lock && !lock.isLock) return send(body, true)
      if (lock?.messges) ToastShow('error', lock.messges)
      else showAlert('Xảy ra lỗi tạo phép, vui lòng thử lại')
    },
  )

  const weigh = useAction(
    async () => ({ amount: await actual.get() }),
    ({ amount }) => {
      // Without an amount neither the balance check nor the body is possible, so the user may have
      // it computed again.
      if (amount === undefined) {
        return showAlert('Chưa tính được tổng thời gian nghỉ phép nên phiếu chưa được gửi.', [
          { text: 'Đóng' },
          { text: 'Tính lại', onPress: actual.retry },
        ])
      }
      // The body is fixed here, so agreeing to the split later sends exactly the record and amount
      // that were weighed.
      const body = bodyOf(record, amount)
      // A type without a limit has no cost and passes.
      if (!costOf(record, amount, terms)?.isTooMuch) return send(body, false)
      if (!isNew) return ToastShow('error', 'Số phép tồn không đủ để nghỉ phép')
      showAlert(
        `Bạn chỉ có thể tạo tối đa ${usableOf(record.leaveTypeId, terms)} ${getUnitByLeaveTypeId(record.leaveTypeId, terms)} phép với loại phép này. Khoảng thời gian còn lại, hệ thống sẽ tự động tách thành một phiếu nghỉ phép không lương.`,
        [{ text: 'Đóng' }, { text: 'Đồng ý', onPress: () => notUsable(body) }],
      )
    },
  )

  function leave() {
    const fault = faultOf(record, terms)
    if (fault) showAlert(fault)
    else weigh()
  }
  return { leave, isBusy: weigh.isBusy || notUsable.isBusy }
}
