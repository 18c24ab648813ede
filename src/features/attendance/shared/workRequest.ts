import { useAction } from '@/core/load/useAction'
import { dayjs } from '@/core/time/day'
import { getTimeCheckIn } from '@/core/time/shiftHours'
import { type Span, spanOn } from '@/core/time/workTime'
import { finish } from '@/navigation/navigate'
import { VelmoraHr } from '@/services/hr'
import {
  EMPLOYEE_REQUEST_STATUS_CREATE,
  EMPLOYEE_REQUEST_TYPE_CREATE_TIMEKEEPING,
  type SentEmployeeRequest,
} from '@/services/hr/employeeRequest'

/* Asking for a missing work record. Companies that arrange their shifts in the application have a form of their own. */

/** All "HH:mm": what is asked for, and the shift's frame on that day where there is one. */
export type AskedTimes = Partial<Record<'checkin' | 'checkout' | 'checkinTime' | 'checkoutTime', string>>

/** After midnight a night frame is on the next date; the check-out is the first such time from the check-in on. */
export function askedSpan(day: string, { checkin = '', checkout, checkinTime = '', checkoutTime = '' }: AskedTimes) {
  return spanOn(dayjs(getTimeCheckIn(checkin, false, day, checkinTime, checkoutTime)), checkin, checkout)
}

type Asked = { requesterId: number; day: string; note: string; subject: object; span: Span }

/** The manager's approval makes the record out of `subject` and `span`, which travel in local time. */
export const workRequest = ({ requesterId, day, note, subject, span }: Asked) => ({
  dataId: null,
  requestData: JSON.stringify({
    ...subject,
    checkin: span.start.format('YYYY-MM-DD HH:mm'),
    checkout: span.end.format('YYYY-MM-DD HH:mm'),
  }),
  requestApproveDate: day,
  requestNote: note,
  requesterId,
  status: EMPLOYEE_REQUEST_STATUS_CREATE,
  type: EMPLOYEE_REQUEST_TYPE_CREATE_TIMEKEEPING,
})

async function send(request: SentEmployeeRequest) {
  const result = await VelmoraHr.suggestRemoveLeave(request)
  if (!result || (!result.error && result.data)) return result
  return { ...result, error: true, message: result.message || 'Lỗi hệ thống vui lòng thử lại sau!' } as const
}

/** Sends the request and closes its form. */
export const useSendWorkRequest = (onSaved?: () => void) =>
  useAction(send, { success: 'Gửi yêu cầu tạo công thành công', onSaved, onDone: finish, onLost: () => onSaved?.() })
