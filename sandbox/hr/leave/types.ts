/*
 * Defines the leave types with their allowances and gives each company its own ids for them.
 * `type` fills in the defaults, and `leaveTypesOf` and `leaveTypeBy` translate between the two
 * ranges of ids.
 */
import { ELeavePay } from '../../../src/services/hr/attendance/ownTime.ts'
import { ELeaveUnit, type LeaveType } from '../../../src/services/hr/leave/terms.ts'
import type { Person } from '../../company.ts'

/** `allowance` is what each employee may take of it; without one there is no limit. */
export type KeptLeaveType = LeaveType & { code: string; payType: number; unit: number; allowance?: number }

/**
 * `more` comes last and overrides the defaults, which describe a paid type counted in days.
 */
const type = (id: number, code: string, name: string, more: Partial<KeptLeaveType>): KeptLeaveType => ({
  id,
  code,
  name,
  type: 0,
  numOfLeaveDefault: 0,
  isAnualLeave: false,
  isHourly: false,
  payType: ELeavePay.paid,
  unit: ELeaveUnit.days,
  ...more,
})
/**
 * Keeps the allowance and the default number shown for it equal.
 */
const regime = (allowance: number, payType: number) => ({ allowance, numOfLeaveDefault: allowance, payType })

export const annualLeave = type(1, 'PN', 'Phép năm', { type: 1, isAnualLeave: true, ...regime(12, ELeavePay.paid) })
export const unpaidLeave = type(2, 'KL', 'Nghỉ không lương', { payType: ELeavePay.unpaid })
/**
 * The allowance is in days, even here: 2 days are 16 hours, as an hour costs an eighth of a day.
 */
export const hourlyLeave = type(3, 'NB', 'Nghỉ bù theo giờ', { type: 1, isHourly: true, allowance: 2 })
export const sickLeave = type(4, 'OM', 'Nghỉ ốm', regime(30, ELeavePay.socialInsurance))
export const leaveTypes = [
  annualLeave,
  unpaidLeave,
  hourlyLeave,
  sickLeave,
  type(5, 'KH', 'Nghỉ kết hôn', regime(3, ELeavePay.paid)),
  type(6, 'TS', 'Nghỉ thai sản', { ...regime(6, ELeavePay.socialInsurance), type: 2, unit: ELeaveUnit.months }),
]

/**
 * Must stay above the highest id in `leaveTypes`, or the remainder in `leaveTypeBy` would no
 * longer find the type.
 */
const factoryIds = 60
/** The food company has the same types under other ids. */
export const leaveTypesOf = ({ selectedCompany }: Person) =>
  selectedCompany === 12 ? leaveTypes.map(one => ({ ...one, id: one.id + factoryIds })) : leaveTypes
/**
 * Id 62 gives 62 % 60 = 2, the unpaid type. It is returned under 62 again, because `balanceOf`
 * compares it with the ids stored in the leaves.
 */
export const leaveTypeBy = (id: number) => {
  const found = leaveTypes.find(one => one.id === id % factoryIds)
  return found && { ...found, id }
}

export const sickTypes = ['Cúm mùa', 'Sốt xuất huyết', 'Bệnh tiêu hoá', 'Chấn thương', 'Bệnh khác'].map((name, i) => ({
  id: i + 1,
  name,
}))
