import { get, gives } from '../../transport/operation.ts'

/** Why somebody checks in or out away from the company. Its `name` is what is sent. */
export type CheckInReason = { id: number; name: string; isShowCheckInIp?: boolean; isShowCheckOutIp?: boolean }
/** With the flag, every check-in needs a reason. */
export type ConfigReason = { isCheckinNoteRequired?: boolean }

export const checkInReasonOperations = {
  callApiGetReason: get('hr', '/checkinReason/callApiGetReason', () => ({}), gives<{ data: CheckInReason[] }>),
  callApiGetConfigReason: get('hr', '/setting/callApiGetConfigReason', () => ({}), gives<{ data: ConfigReason }>),
}
