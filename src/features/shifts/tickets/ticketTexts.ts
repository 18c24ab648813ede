import { dayjs } from '@/core/time/day'
import type { TicketShift } from '@/services/hr/shifts/shiftTicket'
import { type ShiftChangeTicket, EShiftTicketStatus as Status } from '@/services/hr/shifts/shiftTicket'

/** "Thứ 2 03/06/2024 08:00 - 17:00"; the form puts a comma after the weekday. */
export function shiftText({ startDate, endDate }: TicketShift, afterWeekday = '') {
  const start = dayjs(startDate)
  const weekday = start.day() ? `Thứ ${start.day() + 1}` : 'CN'
  return `${weekday}${afterWeekday} ${start.format('DD/MM/YYYY HH:mm')} - ${dayjs(endDate).format('HH:mm')}`
}

export const sourceText = ({ shift }: ShiftChangeTicket) => (shift ? shiftText(shift) : '-')
export const targetText = ({ shiftIsChanged }: ShiftChangeTicket) =>
  shiftIsChanged ? shiftText(shiftIsChanged) : 'Không chọn ca được đổi'

/** The last step and the creation, the latest first. */
export function getStatusHistory({ status, user, userIsChanged, empUpdatedBy, ...ticket }: ShiftChangeTicket) {
  const last = {
    [Status.ACCEPTED]: { who: userIsChanged, text: 'đã chấp nhận phiếu' },
    [Status.REFUSED]: { who: empUpdatedBy ?? userIsChanged, text: 'đã từ chối phiếu' },
    [Status.EXPIRED]: { who: user, text: 'Đã hết hạn' },
    [Status.CANCELLED]: { who: user, text: 'đã hủy phiếu' },
    [Status.CHANGED]: { who: empUpdatedBy, text: 'đã duyệt phiếu' },
  }[status]
  return [
    ...(last
      ? [{ ...last, time: ticket.updatedAt, reason: status === Status.REFUSED ? ticket.rejectReason : '' }]
      : []),
    { who: user, text: 'đã tạo phiếu', time: ticket.createdAt, reason: '' },
  ].map(({ who, text, ...rest }) => ({ title: `${who?.fullName ?? ''} ${text}`.trim(), ...rest }))
}

export type StepName = 'accept' | 'reject' | 'delete' | 'approve' | 'refuse'
type Step = { status: number; title: string; text: string; confirmText: string; success: string }

/** What each step asks, sends and says. The last two are the approver's. */
export const stepsOf = ({ user }: ShiftChangeTicket): Record<StepName, Step> => ({
  accept: {
    status: Status.ACCEPTED,
    title: 'Chấp nhận đổi ca',
    text: `Bạn chắc chắn muốn đổi ca với ${user?.fullName || 'đồng nghiệp'}?`,
    confirmText: 'Chấp nhận',
    success: 'Chấp nhận đổi ca thành công.',
  },
  reject: {
    status: Status.REFUSED,
    title: 'Từ chối đổi ca',
    text: `Bạn chắc chắn muốn từ chối đổi ca với ${user?.fullName || 'đồng nghiệp'}?`,
    confirmText: 'Từ chối',
    success: 'Từ chối phiếu thành công.',
  },
  delete: {
    status: Status.CANCELLED,
    title: 'Xác nhận hủy phiếu đổi ca',
    text: 'Phiếu đổi ca sẽ bị xóa hoàn toàn khỏi hệ thống và không thể khôi phục lại.',
    confirmText: 'Xác nhận',
    success: 'Hủy phiếu đổi ca thành công.',
  },
  approve: {
    status: Status.CHANGED,
    title: 'Xác nhận duyệt yêu cầu đổi ca',
    text: 'Ca của 2 bạn nhân viên sẽ được đổi tương ứng trên hệ thống?',
    confirmText: 'Duyệt',
    success: 'Duyệt đổi ca thành công.',
  },
  refuse: {
    status: Status.REFUSED,
    title: 'Từ chối yêu cầu đổi ca',
    text: 'Bạn chắc chắn muốn từ chối yêu cầu đổi ca này?',
    confirmText: 'Từ chối',
    success: 'Từ chối phiếu thành công.',
  },
})
