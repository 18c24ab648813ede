/*
 * Turns one entry of a form's process log into a summary: who acted, when, a Vietnamese label, an
 * icon and a colour. The status alone picks the case, and missing confirmation info leaves person
 * and time undefined instead of throwing.
 */
import type { IconName } from '@/kit/icons/Icon'
import { colors } from '@/kit/tokens'
import { EActionStatus } from '@/services/tavro/enums'
import type { ProcessLogEntry } from '@/services/tavro/handling'

/** Without `by` it was the system; without `at` nothing has happened yet. */
type HandlingSummary = { by?: number; at?: string; action: string; noteLabel?: string; icon: IconName; color: string }

const good = { icon: 'check', color: colors.green70 } as const
const bad = { icon: 'x_close', color: colors.red70 } as const

export function summaryOf({ actionStatus, confirmationInfo: info }: ProcessLogEntry): HandlingSummary {
  switch (actionStatus) {
    case EActionStatus.rejected:
      return { ...bad, by: info?.rejectedBy, at: info?.rejectedAt, action: 'Đã từ chối', noteLabel: 'Lý do từ chối' }
    case EActionStatus.confirmed:
      return { ...good, by: info?.confirmedBy, at: info?.confirmedAt, action: 'Đã xác nhận', noteLabel: 'Ghi chú' }
    // The linked form's outcome borrows the confirmation time but leaves out `by`, so it counts as
    // the system's doing.
    case EActionStatus.actionFlowSuccess:
      return { ...good, at: info?.confirmedAt, action: 'Đã tạo phiếu liên kết' }
    case EActionStatus.actionFlowFail:
      return { ...bad, at: info?.confirmedAt, action: 'Tạo phiếu liên kết không thành công' }
    case EActionStatus.responseError:
      // The icon must follow the spread: it replaces `x_close` while the red stays.
      return { ...bad, icon: 'alert_triangle', action: 'Có lỗi khi tiến hành' }
    case EActionStatus.valid:
    case EActionStatus.waitingResponse:
      return { icon: 'clock', color: colors.blue60, action: 'Đang chờ tiến hành' }
    // A status without its own case ends here, in neutral gray.
    default:
      return { icon: 'minus', color: colors.gray60, action: 'Không xử lý' }
  }
}
