/*
 * Defines what pay consists of: a list of formulas, each with a count and a rate computed from the
 * facts of a day. The ledger calls them for every day or once in a period, and multiplies the two.
 * Formulas hold no state, and other code compares them by reference, so the objects in the list
 * are to be passed on rather than copied.
 */
import { serviceOrigin } from '../../../src/core/hosts.ts'
import { ETypeBonus, type IncomeGroup, type SalaryBonusKind } from '../../../src/services/hr/salary.ts'
import { isWithin, type Person } from '../../company.ts'

/**
 * Pages show the groups in this order.
 */
export const formulaGroups: { id: number; name: string; kind: IncomeGroup['kind'] }[] = [
  { id: 1, name: 'Lương theo công', kind: 'pay' },
  { id: 2, name: 'Phụ cấp', kind: 'pay' },
  { id: 3, name: 'Thưởng bán hàng', kind: 'bonus' },
  { id: 4, name: 'Khấu trừ', kind: 'deduction' },
]

/** Of one day, as the managers have approved it. */
export type Approved = { hours: number; eveningHours: number; overtimeHours: number; leaveDays: number }
/** `luck` is a whole number from 0 to 99, always the same for one person, formula and day. */
type Facts = Approved & { base: number; luck: number; workDays: number }

/** Each comes to a count times a rate: day by day, or once in a period. */
export type Formula = {
  /**
   * More than a key: it is a seed of luck, so a new id changes the made-up figures. The salary
   * operations also find worked days by the id 11.
   */
  id: number
  groupId: number
  name: string
  description: string
  /**
   * Without this the formula is counted once, and the ledger scales its rate by the share of the
   * period that has passed.
   */
  isDaily?: true
  /** Follows what was approved, also on a Sunday. */
  isRecorded?: true
  /** Only for those who work in the sales division. */
  isForSales?: true
  counted: string
  /**
   * A count of 0 leaves no entry at all.
   */
  count: (facts: Facts) => number
  /**
   * The ledger rounds the result to whole đồng before multiplying.
   */
  rate: (facts: Facts) => number
  bonus?: Pick<SalaryBonusKind, 'code' | 'icon'>
}

const insurance = (id: number, name: string, percent: number): Formula => ({
  id,
  groupId: 4,
  name,
  description: `Phần người lao động đóng: ${percent}% lương đóng bảo hiểm.`,
  counted: 'Tháng đóng',
  count: () => 1,
  // Negative, so that plain sums deduct it: 1.5% of a base of 10,000,000 gives -150,000.
  rate: ({ base }) => (-base * percent) / 100,
})

/**
 * workDays covers the whole period, not just the days so far, so the rate stays the same while the
 * period runs. A base of 10,400,000 over 26 days gives 400,000 a day and 50,000 an hour.
 */
const hourlyPay = ({ base, workDays }: Facts) => base / workDays / 8

export const formulas: Formula[] = [
  {
    id: 11,
    groupId: 1,
    name: 'Lương giờ công',
    description: 'Lương cơ bản chia cho số giờ công chuẩn của kỳ, trả cho mỗi giờ công đã duyệt.',
    isDaily: true,
    isRecorded: true,
    counted: 'Giờ công',
    count: ({ hours }) => hours,
    rate: hourlyPay,
  },
  {
    id: 13,
    groupId: 1,
    name: 'Lương làm thêm giờ',
    description: 'Mỗi giờ làm thêm đã duyệt được trả 150% lương giờ.',
    isDaily: true,
    isRecorded: true,
    counted: 'Giờ làm thêm',
    count: ({ overtimeHours }) => overtimeHours,
    rate: facts => hourlyPay(facts) * 1.5,
  },
  {
    id: 14,
    groupId: 1,
    name: 'Lương ngày phép',
    description: 'Ngày nghỉ phép có lương được trả như tám giờ công.',
    isDaily: true,
    isRecorded: true,
    counted: 'Ngày phép',
    count: ({ leaveDays }) => leaveDays,
    // With 50,000 an hour, a day of leave pays 400,000 and half a day 200,000.
    rate: facts => hourlyPay(facts) * 8,
  },
  {
    id: 12,
    groupId: 1,
    name: 'Phụ trội ca tối',
    description: 'Trả thêm cho mỗi giờ làm sau 20:00.',
    isDaily: true,
    isRecorded: true,
    isForSales: true,
    counted: 'Giờ ca tối',
    // These hours are also in the approved hours, so this comes on top of the hourly pay.
    count: ({ eveningHours }) => eveningHours,
    rate: () => 12_000,
  },
  {
    id: 21,
    groupId: 2,
    name: 'Phụ cấp ăn trưa',
    description: 'Một suất cho mỗi ngày đi làm.',
    isDaily: true,
    isRecorded: true,
    counted: 'Suất ăn',
    // One meal for a day with approved hours, however few; days of leave or overtime alone give
    // none.
    count: ({ hours }) => (hours ? 1 : 0),
    rate: () => 28_000,
  },
  {
    id: 22,
    groupId: 2,
    name: 'Phụ cấp đi lại',
    description: 'Hỗ trợ xăng xe và gửi xe hằng tháng.',
    counted: 'Tháng hưởng',
    count: () => 1,
    // The amount for a full period. After 15 of 30 days the ledger pays 200,000.
    rate: () => 400_000,
  },
  {
    id: 31,
    groupId: 3,
    name: 'Thưởng doanh số',
    description: 'Thưởng cho mỗi đơn hàng bạn bán và khách đã thanh toán. Đơn bị trả lại không được tính.',
    isDaily: true,
    isForSales: true,
    counted: 'Đơn hàng',
    // From 5 to 20 orders: a luck of 37 leaves 5, which makes 10 orders and 60,000. It must be a
    // whole number, because the detail page lists that many orders.
    count: ({ luck }) => 5 + (luck % 16),
    rate: () => 6_000,
    bonus: { code: 'sales', icon: 'trophy' },
  },
  {
    id: 32,
    groupId: 3,
    name: 'Sản phẩm trọng tâm',
    description: 'Thưởng thêm cho mỗi sản phẩm thuộc danh sách trọng tâm của tháng.',
    isDaily: true,
    isForSales: true,
    counted: 'Sản phẩm',
    // From 0 to 3, so days whose luck is a multiple of 4 have no entry.
    count: ({ luck }) => luck % 4,
    rate: () => 15_000,
    bonus: { code: 'focus', icon: 'star' },
  },
  {
    id: 33,
    groupId: 3,
    name: 'Khách hàng mới',
    description: 'Thưởng cho mỗi khách mở thẻ thành viên và mua đơn đầu tiên cùng bạn.',
    isDaily: true,
    isForSales: true,
    counted: 'Thẻ mới',
    // Luck from 40 up gives nothing, so many days are without new customers. Below that it is 1 or
    // 2: 36 gives 1 and 37 gives 2.
    count: ({ luck }) => (luck < 40 ? 1 + (luck % 2) : 0),
    rate: () => 10_000,
    bonus: { code: 'members', icon: 'metal' },
  },
  {
    id: 34,
    groupId: 3,
    name: 'Thi đua cửa hàng',
    description: 'Mỗi tuần cửa hàng vượt chỉ tiêu, mọi nhân viên của cửa hàng đều được thưởng.',
    isForSales: true,
    counted: 'Tuần vượt chỉ tiêu',
    count: ({ luck }) => luck % 5,
    rate: () => 250_000,
    bonus: { code: 'contest', icon: 'gameStructure' },
  },
  {
    id: 35,
    groupId: 3,
    name: 'Hoàn thành mục tiêu',
    description: 'Thưởng cho mỗi mục tiêu của tháng mà quản lý xác nhận bạn đã hoàn thành.',
    counted: 'Mục tiêu đạt',
    // From 1 to 4, so this bonus is never missing from a period with counted days.
    count: ({ luck }) => 1 + (luck % 4),
    rate: ({ base }) => base * 0.04,
    bonus: { code: 'goals', icon: 'award' },
  },
  {
    id: 36,
    groupId: 3,
    name: 'Chuyên cần',
    description: 'Thưởng cho tháng đi làm đủ và đúng giờ.',
    counted: 'Tháng đạt',
    // Luck from 0 to 79 earns it, 80 to 99 doesn't.
    count: ({ luck }) => (luck < 80 ? 1 : 0),
    rate: () => 300_000,
    bonus: { code: 'diligence', icon: 'awardAlt' },
  },
  insurance(41, 'Bảo hiểm xã hội', 8),
  insurance(42, 'Bảo hiểm y tế', 1.5),
  insurance(43, 'Bảo hiểm thất nghiệp', 1),
]

export const formulasOf = (me: Person) => {
  // Both are required: the selected company is 11 and the main position lies within department
  // 200. The same person can thus lose the sales formulas by switching company.
  const sells = me.selectedCompany === 11 && isWithin(me.mainPosition?.departmentId, 200)
  return formulas.filter(({ isForSales }) => sells || !isForSales)
}

/**
 * Only for formulas that have a bonus. Without one, the spread adds nothing and the code and icon
 * would be absent, so callers filter first.
 */
export const bonusKindOf = ({ bonus, name, description, isDaily }: Formula): SalaryBonusKind => ({
  ...bonus!,
  name,
  description,
  link: isDaily ? `${serviceOrigin('www')}/bonus-rules` : '',
  type: isDaily ? ETypeBonus.day : ETypeBonus.month,
})
