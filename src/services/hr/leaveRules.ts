import { type DateValue, dayjs } from '../../core/time/day.ts'
import { formatCommonStringDate } from '../../core/time/shortDate.ts'

type Id = number | string

/** What is left of a leave type in half days. A type without a balance is unlimited. */
export const getUseableLeaveById = (
  leaveTypeId: Id | null | undefined,
  balances: { leaveTypeId: Id; usable: number }[] | null | undefined,
  preferredLeaveTypeId?: Id | null,
) => {
  const id = preferredLeaveTypeId || leaveTypeId
  if (!id || !balances?.length) return ''
  const balance = balances.find(row => row.leaveTypeId === id)
  return balance ? Math.floor(balance.usable * 2) / 2 : 'Không giới hạn'
}

export const ETypeTimeLeave = { FULL: 0, MORNING: 2, AFTERNOON: 3 } as const

/** By the kind of time that a leave carries; 1 is a leave by the hour. */
const TYPE_TIME_LEAVES = ['Nghỉ 1 ngày', 'Nghỉ theo giờ', 'Nghỉ ca sáng', 'Nghỉ ca chiều']

export const checkTypeTimeLeave = (kind: number = ETypeTimeLeave.FULL) =>
  kind === ETypeTimeLeave.MORNING || kind === ETypeTimeLeave.AFTERNOON
    ? { type: TYPE_TIME_LEAVES[kind]!, time: '4 giờ' }
    : { type: TYPE_TIME_LEAVES[ETypeTimeLeave.FULL]!, time: '8 giờ' }

/** The length of a leave in words; `typeTimeLeave` is -1 when it has no kind. */
export const getTypeTimeLeave = (leave: { actualLeavingTime: number; typeTimeLeave: number }) => {
  const days = leave.actualLeavingTime
  if (days > 1) return `Nghỉ ${days} ngày`
  if (!(days > 0)) return ''
  return TYPE_TIME_LEAVES[leave.typeTimeLeave] ?? (days > 0.5 ? TYPE_TIME_LEAVES[0]! : 'Nghỉ nửa ngày')
}

/** "08:00 3 thg 1 - 17:00 4 thg 1 ", within a day of this year "08:00 - 17:00 3 thg 1". */
export const checkDateTimeLeave = (from: DateValue, to: DateValue) => {
  const [start, end] = [dayjs(from), dayjs(to)]
  const isThisYear = start.isSame(dayjs(), 'year') && end.isSame(dayjs(), 'year')
  if (isThisYear && start.isSame(end, 'day')) return `${start.format('HH:mm')} - ${formatCommonStringDate(to)}`
  return `${formatCommonStringDate(from)} - ${formatCommonStringDate(to)}${isThisYear ? ' ' : ''}`
}
