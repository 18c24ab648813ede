/* Each `id` is the value that the service is sent. */

export const listTimeKeeping = [
  { id: 0, name: 'Tất cả' },
  { id: 1, name: 'Đầy đủ ca' },
  { id: 2, name: 'Lớn hơn nửa ca' },
  { id: 3, name: 'Bé hơn nửa ca' },
]
/**
 * The ids don't follow the order shown, so look entries up by id, not by position.
 */
export const listIPStatus = [
  { id: 0, name: 'Tất cả' },
  { id: 2, name: 'Hợp lệ' },
  { id: 1, name: 'Không hợp lệ' },
]
export const listNoteStatus = [
  { id: 0, name: 'Tất cả' },
  { id: 2, name: 'Có ghi chú' },
  { id: 1, name: 'Không có ghi chú' },
]

/**
 * Named because the screen and useQuickJob compare with it to tell rejection from approval.
 */
export const rejectType = 2
/**
 * Rejection comes last, though its id is 2.
 */
export const listApproveType = [
  { id: 0, name: 'Nguyên ngày', icon: 'icon_calendar_alt' },
  { id: 1, name: 'Nửa ngày', icon: 'icon_calendar_half' },
  { id: 3, name: 'Như đã chấm', icon: 'icon_calendar_time' },
  { id: rejectType, name: 'Từ chối', icon: 'icon_calendar_slash' },
] as const
