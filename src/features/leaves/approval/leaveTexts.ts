import { formatLocalTime, formatTime, formatWeekDay } from '@/core/time/formatTime'
import { ELeaveStatus, type Leave } from '@/services/hr/leave/leave'
import { ELeaveUnit } from '@/services/hr/leave/terms'

const modes = ['Nghỉ nguyên ngày', 'Nghỉ theo giờ', 'Nghỉ buổi sáng', 'Nghỉ buổi chiều']
export const getAboutTime = (mode: unknown) => (typeof mode === 'number' && modes[mode]) || 'Chưa xác định'

export function checkStatus(status: number, isRequestLeave?: boolean) {
  if (status === ELeaveStatus.PENDING) return { label: 'Chưa duyệt', color: '#FF9500' }
  if (status === ELeaveStatus.DENIED) return { label: 'Từ chối', color: '#FF3B30' }
  if (status !== ELeaveStatus.APPROVED) return undefined
  return isRequestLeave ? { label: 'Đề nghị huỷ', color: '#FF9500' } : { label: 'Đã duyệt', color: '#4CD964' }
}

export const amountText = ({ actualLeavingTime, leaveTypeUnit }: Leave) =>
  `${actualLeavingTime}\u00a0${leaveTypeUnit === ELeaveUnit.months ? 'tháng' : 'ngày'}`

/** "18/06 – 19/06", "Thứ Sáu, 19/06", and for a part of a day "13:00 – 17:00, 19/06". */
export function whenText({ from, to, typeTimeLeave }: Leave) {
  const [first, last] = [formatTime(from, 'DD/MM'), formatLocalTime(to, 'DD/MM')]
  if (typeTimeLeave) return `${formatTime(from, 'HH:mm')} – ${formatLocalTime(to, 'HH:mm')}, ${first}`
  return first === last ? `${formatWeekDay(from)}, ${first}` : `${first} – ${last}`
}
