/*
 * Serves a fixed list of reasons for checking in or out and one setting on whether a check-in note
 * is required.
 */
import { type CheckInReason, checkInReasonOperations } from '../../../src/services/hr/attendance/reason.ts'
import { onFresh } from '../../collection.ts'
import { answer } from '../../service.ts'

/**
 * Reason 5 has its flag for check-in alone and reason 6 for check-out alone; the others have both.
 */
const reasons: CheckInReason[] = [
  { id: 1, name: 'Đi gặp khách hàng', isShowCheckInIp: true, isShowCheckOutIp: true },
  { id: 2, name: 'Đi công tác', isShowCheckInIp: true, isShowCheckOutIp: true },
  { id: 3, name: 'Hỗ trợ cửa hàng khác', isShowCheckInIp: true, isShowCheckOutIp: true },
  { id: 4, name: 'Mạng của cửa hàng bị lỗi', isShowCheckInIp: true, isShowCheckOutIp: true },
  { id: 5, name: 'Làm việc tại nhà', isShowCheckInIp: true, isShowCheckOutIp: false },
  { id: 6, name: 'Giao hàng cuối ca', isShowCheckInIp: false, isShowCheckOutIp: true },
]

/**
 * The reset below changes this object in place, so the answer and importers keep sharing one
 * object. Replacing it would cut them apart.
 */
export const configReason = { isCheckinNoteRequired: false }
onFresh(() => {
  configReason.isCheckinNoteRequired = false
})

answer(checkInReasonOperations.callApiGetReason)(() => ({ data: reasons }))
answer(checkInReasonOperations.callApiGetConfigReason)(() => ({ data: configReason }))
