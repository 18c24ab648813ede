import type { LeaveFull } from '../attendance/ownTime.ts'
import { ELeaveUnit } from './terms.ts'

const hoursOfLeaveDay = 8
const byTheHour = 1
/** Without the tail that binary fractions grow. */
export const short = (amount: number) => Number(amount.toFixed(2))

export const unitName = (unit: number | undefined) => (unit === ELeaveUnit.months ? 'tháng' : 'ngày')
export const hoursText = (days: number) => `(${short(days * hoursOfLeaveDay)} giờ)`

type Amount = Pick<LeaveFull, 'leaveTypeUnit' | 'typeTimeLeave'> & { actualLeavingTime?: number | null }

/** "2 ngày", "1 tháng", by the hour "0.19 ngày (1.5 giờ)". Nothing where the service names no amount. */
export function leaveAmountText({ actualLeavingTime, leaveTypeUnit, typeTimeLeave }: Amount) {
  if (typeof actualLeavingTime !== 'number') return undefined
  const text = `${short(actualLeavingTime)}\u00a0${unitName(leaveTypeUnit)}`
  return typeTimeLeave === byTheHour ? `${text} ${hoursText(actualLeavingTime)}` : text
}
